import { action, actionBound, observable, observableRef, runInAction, when } from "mobx";
import { VIDEO_STATUS, type VideoStatus } from "../../base/constant/video";
import type { LivePlayerEvent } from "../../base/host/livePlayer";
import { kept, Store } from "../../base/store/Store";
import { attempt } from "../../base/util/Outcome";
import type { QvVideoPlayer } from "../../base/widget/video/QvVideoPlayer";
import { wholeNumber } from "../util/values";
import { saveClip, saveImageOrVideoToPhoto } from "./album";

const { CONNECTING, CONNECTFAIL, CONNECTSUCCESS, PAUSE, RESTORE, FAIL, CURRENTTIME, STOP } = VIDEO_STATUS;

/** The view comes with the window, and takes no command before that. */
const VIEW_MS = 100;

export interface Clip {
  vodUrl: string;
  /** Whole seconds. */
  duration: number;
  fileName: string;
  iotId: string;
}

/** What the window `MyVideo` shows: the clip of an event, or its picture. Each page that lists events makes its own. */
export class ClipPlayer extends Store {
  @observable accessor isVisible = false;
  @observableRef accessor clip: Clip | undefined = undefined;
  @observable accessor picture = "";
  @observable accessor status: VideoStatus = CONNECTING;
  @observable accessor isMuted = false;
  @observable accessor isEnlarged = false;
  @observable accessor nowSecond = 0;
  @observable accessor endSecond = 15;
  /** The view has been asked for the length. */
  @observable accessor showEnd = false;
  /** It comes and goes with the window, whatever that shows. */
  @kept readonly viewRef: { current: QvVideoPlayer | null } = { current: null };

  /** `isCovered`: something lies above the page, and the window would lie above that. It follows observables. */
  constructor(private readonly isCovered: () => boolean) {
    super();
  }

  private get view(): QvVideoPlayer | null {
    return this.viewRef.current;
  }

  @action startPlay(clip: Clip): void {
    this.open();
    this.clip = clip;
    this.endSecond = clip.duration;
    this.visit.after(VIEW_MS, () => this.status === CONNECTING && this.restart());
  }

  @action showPic(address: string): void {
    this.open();
    this.picture = address;
  }

  /** Leaves the rest as it is: the window is still seen while it fades. */
  @actionBound close(): void {
    if (!this.isVisible) return;
    this.visit = this.visit.next();
    this.isVisible = false;
    this.view?.stop();
  }

  /** The window stays, and offers the clip again. */
  @action stopPlay(): void {
    if (!this.isVisible) return;
    this.view?.stop();
    this.rewind(STOP);
  }

  @actionBound toggle(): void {
    if (this.status === CONNECTSUCCESS) this.view?.pause();
    else if (this.status === PAUSE) this.view?.restore();
    else this.restart();
  }

  @actionBound seek(seconds: number): void {
    this.view?.seekToDuration(seconds);
  }

  @actionBound toggleMute(): void {
    this.isMuted = !this.isMuted;
    this.view?.mute(this.isMuted);
  }

  @actionBound toggleSize(): void {
    this.isEnlarged = !this.isEnlarged;
  }

  @actionBound download(): void {
    const { clip, picture } = this;
    void (clip ? saveClip(clip.iotId, clip.fileName) : saveImageOrVideoToPhoto(picture, "png"));
  }

  @actionBound handleState(status: VideoStatus, { data }: LivePlayerEvent): void {
    if (!this.isVisible) return;
    if (status === CURRENTTIME) this.nowSecond = Math.min(wholeNumber(data) || 0, this.endSecond);
    else this.status = status === RESTORE ? CONNECTSUCCESS : status === FAIL ? CONNECTFAIL : status;
    if (status === STOP && this.nowSecond !== 0) this.nowSecond = this.endSecond;
    if (status === CONNECTSUCCESS) void this.askLength();
  }

  private open(): void {
    this.clearData();
    this.isVisible = true;
    this.visit.onEnd(when(this.isCovered, this.close));
  }

  private rewind(status: VideoStatus): void {
    if (this.isMuted) this.toggleMute();
    this.nowSecond = 0;
    this.status = status;
  }

  @action private restart(): void {
    this.rewind(CONNECTING);
    if (this.clip) this.view?.startVodWithHLSPath(this.clip.vodUrl, 0);
  }

  private async askLength(): Promise<void> {
    const { visit } = this;
    const { value } = await attempt(() => this.view?.getDuration());
    if (visit.over) return;
    runInAction(() => {
      this.endSecond = wholeNumber(value?.data) || this.endSecond;
      this.showEnd = true;
    });
  }
}
