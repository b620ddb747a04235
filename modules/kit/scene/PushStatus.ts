import { action } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import {
  forceDeleteDevice,
  getSinkStatus,
  reSinkDevice,
  reSinkScene,
  type SceneSinkingDevice,
  type SinkingOutcome,
} from "../../base/cloud/api/scene";
import type { ApiResult } from "../../base/cloud/HttpHelper";
import type { Id } from "../../base/cloud/records";
import { type ActionOptions, runAction } from "../../base/dialog/runAction";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import type { Outcome } from "../../base/util/Outcome";

/** Of the whole scene. `ONLINE`: it runs only in the cloud. `LOCAL`: the devices hold it themselves. */
export const SINKING_STATUS = { SAVING: 0, ONLINE: 1, SINKING: 2, LOCAL: 3, FAILED: 4 } as const;
/** Of one device; any other value is a failure. */
export const CONFIG_STATUS = { SINKING: -1, DONE: 0 } as const;

const POLL_MS = 5000;

export interface Push {
  state?: number;
  canBeRetry: boolean;
  devices: SceneSinkingDevice[];
}

/** Indicator and toasts of one request: each page has its own words. */
type Wording<Result = unknown> = Pick<ActionOptions<ApiResult<Result>>, "loading" | "success" | "failure">;

async function readPush(sceneId: Id): Promise<Push> {
  const { sinkingStatus, canBeRetry, pcSceneSinkingDevices } = recordOf((await getSinkStatus(sceneId)).result);
  return { state: Number(sinkingStatus ?? NaN), canBeRetry: !!canBeRetry, devices: listOf(pcSceneSinkingDevices) };
}

/**
 * How far a saved scene has got to its devices. It asks again while the push is under way, until a read fails or the
 * store is cleared. A request that succeeds is followed by a new read.
 */
export class PushStatus extends Store {
  readonly status = new Loadable<Push>({ canBeRetry: false, devices: [] });
  protected sceneId: Id = "";
  private stopWaiting?: () => void;

  @action load(sceneId: Id): Promise<Outcome<Push>> {
    this.sceneId = sceneId;
    this.stopWaiting?.();
    return this.status.load(() => readPush(sceneId), {
      onLoaded: ({ state }) => {
        this.stopWaiting?.();
        if (state === SINKING_STATUS.SINKING) this.stopWaiting = this.visit.after(POLL_MS, () => this.load(sceneId));
      },
    });
  }

  retryAll(wording: Wording = {}) {
    return this.ask("all", wording, reSinkScene);
  }

  /** The cloud answers how the device has taken it. `readsAfter` may spare the new read. */
  retryDevice(
    iotId: string,
    wording: Wording<SinkingOutcome | null> = {},
    readsAfter?: (answer: SinkingOutcome | null) => boolean,
  ) {
    return this.ask(iotId, wording, (sceneId) => reSinkDevice(sceneId, iotId), readsAfter);
  }

  /** The push goes on without that device. */
  dropDevice(iotId: string, wording: Wording = {}) {
    return this.ask(iotId, wording, (sceneId) => forceDeleteDevice(sceneId, iotId));
  }

  private async ask<Result>(
    target: string,
    wording: Wording<Result>,
    request: (sceneId: Id) => Promise<ApiResult<Result>>,
    readsAfter = (_answer: Result) => true,
  ): Promise<Outcome<ApiResult<Result>>> {
    const { sceneId, visit } = this;
    const outcome = await runAction({ ...wording, visit, key: `push ${sceneId} ${target}` }, () => request(sceneId));
    if (outcome.ok && readsAfter(outcome.value.result)) void this.load(sceneId);
    return outcome;
  }
}
