import { action, actionBound, observable, runInAction } from "mobx";
import { runAction } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import { APPStateNotice } from "../../base/notice/AppNotices";
import { platform } from "../../base/phone/platform";
import { CommonModal } from "../../base/plugin/CommonModal";
import { createStore } from "../../base/store/Store";
import { once } from "../../base/util/once";
import { attempt } from "../../base/util/Outcome";
import type { Option } from "../constant/options";
import { LockDetailStore } from "../core/LockDetailStore";
import { writeOverCloud } from "../core/overCloud";
import { strings as common } from "../resource";
import { getRecordPermission } from "../util/permissions";
import { strings } from "./strings";
import { VideoBaseStore } from "./VideoBaseStore";

const THUMBNAIL_MS = 3000;
/** Every stream begins in the quality that comes soonest. */
const FLUENT = 0;

/** The live view: the stream, and what the user can keep of it. */
export class DozeZiduLiveVideoSource extends VideoBaseStore {
  @observable accessor isMute = false;
  /** It goes on while the page is covered. */
  @observable accessor isRecord = false;
  /** The path of the last snapshot, while its thumbnail is shown. */
  @observable accessor snapshotImageSource: string | undefined = undefined;
  /** The recording belongs to the view from the moment it is asked for. */
  private isRecordAsked = false;
  private keepThumbnail?: () => void;
  private mutedView = 0;

  protected override get needsView(): boolean {
    return this.isRecord || this.isRecordAsked;
  }

  protected override beforeStream(): void {
    void attempt(() => writeOverCloud(this, { StreamVideoQuality: FLUENT }));
    // a new view doesn't know that the user has silenced the one before it
    if (this.isMute && this.mutedView !== this.viewNumber) this.player?.mute(true);
  }

  @actionBound toggleMute(): void {
    if (!this.videoSuccess) return;
    this.isMute = !this.isMute;
    this.mutedView = this.viewNumber;
    this.player?.mute(this.isMute);
  }

  @actionBound async setQuality({ value: StreamVideoQuality }: Option): Promise<void> {
    const { lock } = LockDetailStore;
    if (!this.videoSuccess || lock.iotId !== this.iotId) return;
    const { ok } = await runAction(
      { key: `quality ${lock.iotId}`, failure: () => common.setError, visit: lock.visit },
      () => writeOverCloud(lock, { StreamVideoQuality }),
    );
    if (ok) LockDetailStore.setProperties(lock, { StreamVideoQuality });
  }

  @actionBound async startRecord(): Promise<void> {
    const { visit } = this;
    if (!(await this.mayKeep()) || this.needsView) return;
    this.isRecordAsked = true;
    const { viewNumber } = this;
    const { value } = await attempt(() => this.player?.startRecordVideo());
    if (visit.over || viewNumber !== this.viewNumber) return;
    this.isRecordAsked = false;
    runInAction(() => (this.isRecord = value?.code === 200));
    // a stop meanwhile has spared the view, and on Android its stream, for a recording that hasn't begun
    if (this.isStopped && !this.isRecord) this.stopVideoPlay();
  }

  /** A stop that the view doesn't answer leaves the recording running. */
  @actionBound async stopRecord(): Promise<void> {
    const { visit, player, viewNumber } = this;
    if (!this.needsView || !player) return;
    const key = `stopRecord ${this.iotId} ${viewNumber}`;
    const answer = (await once(key, () => attempt(() => player.stopRecordVideo())))?.value;
    if (!answer) return;
    CommonModal.showShort(answer.code === 200 ? strings.live_save_video : strings.live_save_video_faile);
    if (visit.over || viewNumber !== this.viewNumber) return;
    runInAction(() => (this.isRecord = false));
    // a page above has spared the view for the recording, and on Android its stream
    if (this.isStopped && platform !== "ios") this.stopVideoPlay();
  }

  @actionBound async takePic(): Promise<void> {
    const { visit } = this;
    this.keepThumbnail?.();
    if (!(await this.mayKeep())) return;
    const { value } = await attempt(() => this.player?.videoSnapshot());
    if (visit.over || !isSuccess(value)) return;
    CommonModal.showShort(strings.live_save_image);
    this.setSnapshotImageSource(value?.result);
    this.keepThumbnail?.();
    this.keepThumbnail = visit.after(THUMBNAIL_MS, () => this.setSnapshotImageSource(undefined));
  }

  /** Android ends a stream only with its view: a recording that went on would keep the lock's camera on. */
  @action onAppBackground(): void {
    if (platform === "ios" || !this.needsView) return;
    void this.stopRecord();
    this.isRecord = this.isRecordAsked = false;
    this.stopVideoPlay();
  }

  /** The view saves a recording only when it is stopped. */
  @action override clearData(): void {
    void this.stopRecord();
    super.clearData();
  }

  /** The picture plays, before and after the album's permission is asked for. */
  private async mayKeep(): Promise<boolean> {
    const { visit } = this;
    return this.videoSuccess && (await getRecordPermission()) && !visit.over && this.videoSuccess;
  }

  @action private setSnapshotImageSource(path: string | undefined): void {
    this.snapshotImageSource = path;
  }
}

export const DozeZiduLiveVideoStore = createStore(DozeZiduLiveVideoSource);
APPStateNotice.addStoreNotice(DozeZiduLiveVideoStore);
