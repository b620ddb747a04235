import type { SceneSinkingDevice, SinkingOutcome } from "../../../base/cloud/api/scene";
import type { Id } from "../../../base/cloud/records";
import { createStore, Store } from "../../../base/store/Store";
import { CONFIG_STATUS, PushStatus } from "../../scene/PushStatus";
import { strings } from "./strings";

const retry = { loading: strings.retrying, failure: strings.retryFailed };

/** The cloud accepts a retry also when the device then refuses it. */
function verdictOn(answer: SinkingOutcome | null): string {
  const status = Number(answer?.configStatus ?? NaN);
  const isGood = status === CONFIG_STATUS.DONE || status === CONFIG_STATUS.SINKING;
  return answer?.failureReason || (isGood ? strings.retried : strings.retryFailed);
}

/** The push of a scheme that was saved as a scene. Every outcome is toasted. */
export class LightBoxConfigResultSource extends Store {
  private readonly push = new PushStatus();
  sceneId: Id = "";

  /** What the cloud has last told of the push. */
  get sinkingStatus() {
    return this.push.status;
  }

  initData({ sceneId }: { sceneId: Id }): void {
    this.sceneId = sceneId;
  }

  async getSinkStatus(): Promise<void> {
    await this.push.load(this.sceneId);
  }

  async retryScene(): Promise<void> {
    await this.push.retryAll({ ...retry, success: ({ message }) => message || strings.retried });
  }

  async retryDevice({ iotId }: SceneSinkingDevice): Promise<void> {
    await this.push.retryDevice(iotId, { ...retry, success: ({ result }) => verdictOn(result) });
  }

  async forceDeleteDevice({ iotId }: SceneSinkingDevice): Promise<void> {
    await this.push.dropDevice(iotId, {
      success: ({ message }) => message || strings.dropped,
      failure: strings.dropFailed,
    });
  }
}

export const LightBoxConfigResultStore = createStore(LightBoxConfigResultSource);
