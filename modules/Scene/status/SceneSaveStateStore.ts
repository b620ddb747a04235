import { action, observable } from "mobx";
import type { SceneSinkingDevice, SinkingOutcome } from "../../base/cloud/api/scene";
import { createStore } from "../../base/store/Store";
import { CONFIG_STATUS, PushStatus } from "../../kit/scene/PushStatus";
import { strings } from "../resource";

const isDone = (answer: SinkingOutcome | null) => Number(answer?.configStatus ?? NaN) === CONFIG_STATUS.DONE;

/** The push of a scene that the editor has saved. Its rows take one request at a time. */
export class SaveStateStore extends PushStatus {
  /** The device whose row says that it is being pushed to again. */
  @observable private accessor retried: string | undefined = undefined;
  private isCanClick = true;

  get devices(): SceneSinkingDevice[] {
    const pushing = { configStatus: CONFIG_STATUS.SINKING, title: strings.pushing };
    const isRetried = ({ iotId }: SceneSinkingDevice) => this.retried !== undefined && iotId === this.retried;
    return this.status.value.devices.map((device) => (isRetried(device) ? { ...device, ...pushing } : device));
  }

  oneAgineDevices({ iotId }: SceneSinkingDevice): Promise<void> {
    return this.alone(iotId, async () => {
      const { ok, value } = await this.retryDevice(
        iotId,
        { success: ({ result }) => (isDone(result) ? undefined : result?.failureReason) },
        () => false,
      );
      // the row stays marked until the new status is there
      if (ok && isDone(value.result)) await this.load(this.sceneId);
    });
  }

  delDeviceItem({ iotId }: SceneSinkingDevice): Promise<void> {
    return this.alone(undefined, () => this.dropDevice(iotId));
  }

  private async alone(retried: string | undefined, request: () => Promise<unknown>): Promise<void> {
    if (!this.isCanClick) return;
    const { visit } = this;
    this.setRows(false, retried);
    await request();
    if (!visit.over) this.setRows(true);
  }

  @action private setRows(isCanClick: boolean, retried?: string): void {
    this.isCanClick = isCanClick;
    this.retried = retried;
  }
}

export const SceneSaveStateStore = createStore(SaveStateStore);
