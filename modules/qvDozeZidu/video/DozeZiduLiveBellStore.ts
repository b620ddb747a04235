import { action, actionBound, observable } from "mobx";
import { VIDEO_STATUS } from "../../base/constant/video";
import { createStore } from "../../base/store/Store";
import { Visit } from "../../base/store/Visit";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { CMD } from "../constant/commands";
import { runForLock, tellOfLock } from "../core/sight";
import { strings } from "./strings";
import { VideoBaseStore } from "./VideoBaseStore";

const RINGS_MS = 60_000;
/** An unlock without an answer has failed after this time, and the user may try again. */
const UNLOCK_MS = 15_000;

/** Whether the visitor who rang at `pushTime` has gone by now. Without a time he hasn't. */
export const isTimeOut = (pushTime: unknown): boolean => !!pushTime && Date.now() - Number(pushTime) > RINGS_MS;

/** The call from the door. It needs nothing of its lock but the id. */
export class DozeZiduLiveBellSource extends VideoBaseStore {
  /** The question whether to open the door. */
  @observable accessor isAsking = false;

  get hasButtons(): boolean {
    return this.videoStatus !== VIDEO_STATUS.CONNECTFAIL;
  }

  protected override get showsTalk(): boolean {
    return this.isTalking && this.hasButtons;
  }

  @action setIsAsking(isAsking: boolean): void {
    this.isAsking = isAsking;
  }

  /** Once, and at once: the stream keeps the lock awake. */
  @actionBound async openDoor(): Promise<void> {
    const { iotId } = this;
    this.isAsking = false;
    const { identifier, params } = CMD.Remoteunlock;
    const unlock = async () => {
      if ((await Api.invokeThingService(iotId, { identifier, args: params() }))?.code !== 200) refuse();
      // told here, so also of a door that opens after the time limit
      tellOfLock(iotId, strings.opened);
    };
    // without a visit: who hangs up at once still learns what became of his door
    await runForLock(iotId, { key: `${identifier} ${iotId}`, failure: () => strings.notSent }, async () => {
      const limit = new Visit();
      const timeUp = new Promise<void>((resolve) => limit.after(UNLOCK_MS, resolve)).then(() => refuse());
      await Promise.race([unlock(), timeUp]).finally(() => limit.next());
    });
  }

  @action override stopVideoPlay(): void {
    super.stopVideoPlay();
    this.isAsking = false;
  }
}

export const DozeZiduLiveBellStore = createStore(DozeZiduLiveBellSource);
