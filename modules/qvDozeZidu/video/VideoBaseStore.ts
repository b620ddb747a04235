import { action, actionBound, computed, observable } from "mobx";
import { VIDEO_STATUS, type VideoStatus } from "../../base/constant/video";
import { platform } from "../../base/phone/platform";
import { withLoading } from "../../base/dialog/withLoading";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Store } from "../../base/store/Store";
import { Visit } from "../../base/store/Visit";
import { attempt } from "../../base/util/Outcome";
import type { QvVideoPlayer } from "../../base/widget/video/QvVideoPlayer";
import { Waker } from "../core/Waker";
import { getVoicePermission, isConnectWifi } from "../util/permissions";
import { strings } from "./strings";

const { CONNECTING, CONNECTFAIL, CONNECTSUCCESS, FAIL, STOP, VOICECONNECT, VOICEFAIL } = VIDEO_STATUS;

export const VOICEMODE = { NORMALVOICE: 0, VIDEOVOICE: 1 } as const;

const TICK_MS = 100;
/** The indicator waits no longer for the talk; one that is ready later still counts. */
const TALK_WAIT_MS = 6000;
const BURST_MS = 500;

/** The page's video view, while it has one. */
export interface PlayerRef {
  readonly current: QvVideoPlayer | null;
}

/**
 * Runs the stream of a lock's camera and the talk beside it, for the live view and for the call. Nothing starts, and no
 * report counts, outside an attempt: from a start to the next stop.
 */
export class VideoBaseStore extends Store {
  iotId = "";
  @observable accessor videoStatus: VideoStatus = CONNECTING;
  @observable accessor voiceStatus: VideoStatus = VOICEFAIL;
  /** Percent. It only counts the time of waiting. */
  @observable accessor progress = 0;
  /** The key of the video view: a new number ends the view, and on Android its stream with it. */
  @observable accessor viewNumber = 0;

  private view?: PlayerRef;
  private readonly waker = new Waker();
  private running?: Visit;
  private ticker?: ReturnType<typeof setInterval>;
  /** `startFYDevice` has gone out since the last stop; `isTalkStarted` likewise. */
  private isStreamStarted = false;
  private isTalkStarted = false;
  /** The number of the last view that has got a stream. */
  private streamedView?: number;
  /** Closes the indicator of the talk. */
  private endTalkWait?: () => void;
  private lastRequests = { video: -Infinity, voice: -Infinity };

  @computed get videoSuccess(): boolean {
    return this.videoStatus === CONNECTSUCCESS;
  }

  @computed get isTalking(): boolean {
    return this.voiceStatus === VOICECONNECT;
  }

  protected get player(): QvVideoPlayer | undefined {
    return this.view?.current ?? undefined;
  }

  protected get isStopped(): boolean {
    return !this.running;
  }

  /** The page shows that a talk is under way, and a button that ends it. */
  protected get showsTalk(): boolean {
    return this.isTalking;
  }

  /** Whether the video view must outlive a stop. */
  protected get needsView(): boolean {
    return false;
  }

  /** The lock is awake, and `startFYDevice` follows at once. */
  protected beforeStream(): void {}

  initData(iotId: string, view: PlayerRef): void {
    this.iotId = iotId;
    this.view = view;
  }

  @actionBound playVideoWithDebounce(): void {
    if (this.isFirstOfBurst("video") && !this.videoSuccess) void this.startVideoPlay();
  }

  @actionBound playVoiceWithDebounce(): void {
    if (this.isFirstOfBurst("voice") && this.videoSuccess && !this.endTalkWait) this.startVideoVoice();
  }

  /** The button changes when the view reports the end. */
  @actionBound stopVideoVoice(): void {
    this.player?.stopIntercom();
  }

  @action stopVideoPlay(): void {
    this.endAttempt();
    this.endTalk();
    if (platform === "ios") this.player?.stop();
    else if (this.streamedView === this.viewNumber && !this.needsView) this.viewNumber += 1;
    this.isStreamStarted = false;
    this.videoStatus = STOP;
    // a page that returns at once is no second tap
    this.lastRequests.video = -Infinity;
  }

  @actionBound handleVideoState(status: VideoStatus): void {
    if (!this.isStreamStarted || (status === STOP && platform !== "ios")) return;
    this.setVideoStatus(status);
    // the host may keep the microphone open when the picture fails
    const hasFailed = status === CONNECTFAIL || status === FAIL || status === STOP;
    if (hasFailed && this.isTalkStarted && !this.showsTalk) this.endTalk();
  }

  @actionBound handleVoiceState(status: VideoStatus): void {
    if (!this.isTalkStarted) return;
    if (status === VOICECONNECT) this.endTalkWait?.();
    this.voiceStatus = status;
  }

  @action override clearData(): void {
    if (this.running) this.stopVideoPlay();
    super.clearData();
  }

  @action private async startVideoPlay(): Promise<void> {
    const { iotId } = this;
    this.endAttempt();
    const running = (this.running = new Visit());
    if (!iotId) return this.setVideoStatus(CONNECTFAIL);
    this.setVideoStatus(CONNECTING);
    this.progress = 0;
    this.ticker = setInterval(this.tick, TICK_MS);

    const isOnWifi = await isConnectWifi();
    if (running.over) return;
    if (!isOnWifi) CommonModal.showShort(strings.liveNetTip1);
    await this.waker.wakeUPWithLoop({ iotId });
    if (running.over) return;
    this.isStreamStarted = true;
    this.streamedView = this.viewNumber;
    const { ok } = await attempt(() => {
      this.beforeStream();
      this.player?.startFYDevice(iotId);
    });
    if (!ok && !running.over) this.setVideoStatus(CONNECTFAIL);
  }

  private startVideoVoice(): void {
    const { running, iotId } = this;
    if (!running) return;
    let close = () => {};
    void withLoading(strings.startingTalk, () => new Promise<void>((resolve) => (close = resolve)));
    const stopCap = running.after(TALK_WAIT_MS, () => end());
    const end = (this.endTalkWait = () => {
      stopCap();
      close();
      if (this.endTalkWait === end) this.endTalkWait = undefined;
    });
    void getVoicePermission().then((isGranted) => {
      if (!isGranted || running.over || !this.videoSuccess) return end();
      this.isTalkStarted = true;
      this.player?.startFYIntercom(iotId, VOICEMODE.NORMALVOICE);
    });
  }

  private endTalk(): void {
    this.endTalkWait?.();
    if (this.isTalkStarted) this.stopVideoVoice();
    this.isTalkStarted = false;
    this.voiceStatus = VOICEFAIL;
  }

  private endAttempt(): void {
    this.running?.next();
    this.running = undefined;
    this.waker.clearWakeUp();
    this.endTalkWait?.();
    clearInterval(this.ticker);
  }

  @action private setVideoStatus(status: VideoStatus): void {
    this.videoStatus = status;
    if (status !== CONNECTING) clearInterval(this.ticker);
  }

  @actionBound private tick(): void {
    if (++this.progress === 99) clearInterval(this.ticker);
  }

  /** A dropped request prolongs the burst. */
  private isFirstOfBurst(kind: "video" | "voice"): boolean {
    const last = this.lastRequests[kind];
    this.lastRequests[kind] = Date.now();
    return Date.now() - last >= BURST_MS;
  }
}
