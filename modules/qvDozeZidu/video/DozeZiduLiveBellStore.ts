import { action, actionBound, observable } from "mobx";
import { VIDEO_STATUS } from "../../base/constant/video";
import { runAction } from "../../base/dialog/runAction";
import { createStore } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { CMD } from "../constant/commands";
import { isOtherLockOnTop } from "../core/sight";
import { strings } from "./strings";
import { VideoBaseStore } from "./VideoBaseStore";

const RINGS_MS = 60_000;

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
    const { iotId, isAsking } = this;
    this.isAsking = false;
    if (!isAsking) return;
    const { identifier, params } = CMD.Remoteunlock;
    // who hangs up at once still learns what became of his door, but not over the page of another lock
    const text = (words: string) => () => (isOtherLockOnTop(iotId) ? undefined : words);
    await runAction(
      { key: `${identifier} ${iotId}`, success: text(strings.opened), failure: text(strings.notSent) },
      async () => {
        if ((await Api.invokeThingService(iotId, { identifier, args: params() }))?.code !== 200) refuse();
      },
    );
  }

  @action override stopVideoPlay(): void {
    super.stopVideoPlay();
    this.isAsking = false;
  }
}

export const DozeZiduLiveBellStore = createStore(DozeZiduLiveBellSource);
