import { when } from "mobx";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../constant/link";
import { ModalUtil } from "../dialog/ModalUtil";
import { withLoading } from "../dialog/withLoading";
import { MeshNotice } from "../notice/MeshNotice";
import { CommonModal } from "../plugin/CommonModal";
import { refuse } from "../util/Outcome";
import { MeshLink } from "./MeshLink";
import { createStore, Store } from "./Store";
import { Visit } from "./Visit";

const { link_success, link_linking, link_error } = MESHBLUTOOTHLINKSTATUS;
const texts = { linking: "正在连接", linked: "连接成功", failed: "连接失败" };

/** The phone's mesh link for pages that show no single device, such as those of lamp groups. */
class MeshConnectSource extends Store {
  readonly link = new MeshLink();
  /** True from `initData` to `clearData`. `MeshNotice` hands connect reports only to stores with a field of this name. */
  iotId = false;

  private request?: Visit;

  get meshBlutoothLink(): MeshLinkStatus {
    return this.link.status;
  }

  get linkSuccess(): boolean {
    return this.link.isLinked;
  }

  initData(): void {
    this.iotId = true;
  }

  /** For a page that was handed the state of the device page before it. */
  setBlutoothLinkStatus(status: MeshLinkStatus = MESHBLUTOOTHLINKSTATUS.no_link): void {
    this.link.setStatus(status);
  }

  /**
   * True once linked, false when the user has gone to the phone's settings; rejects when the link fails, times out or is
   * declined. A request that a newer one or `clearData` ends is never answered; its indicator closes.
   */
  async startLinkMeshBlutooth(showsLoading = true): Promise<boolean> {
    if (this.linkSuccess) return true;
    // a page in a bundle above may have cleared the store
    this.initData();
    this.clearMeshStatusListener();
    const request = (this.request = new Visit());
    const ask = () => this.ask(request);
    const status = await (showsLoading ? withLoading(texts.linking, ask) : ask());
    if (request.over) return new Promise(() => {});
    if (showsLoading) CommonModal.showShort(status === link_success ? texts.linked : texts.failed);
    return status === link_error ? refuse() : status === link_success;
  }

  /** Answers the first state after "linking", or nothing when the request ends before. */
  private ask(request: Visit): Promise<MeshLinkStatus | undefined> {
    const { link } = this;
    link.setStatus(link_linking);
    return new Promise((resolve) => {
      const stopWatching = when(
        () => link.status !== link_linking,
        () => resolve(link.status),
      );
      request.onEnd(() => {
        stopWatching();
        resolve(undefined);
      });
      void link.connect({ waitsForAlert: true });
    });
  }

  /** For a caller that links without the indicator of `startLinkMeshBlutooth`. */
  showLoading(): void {
    CommonModal.showLoading(texts.linking);
  }

  closeLoading(text?: string): void {
    ModalUtil.closeLoading(text);
  }

  clearMeshStatusListener(): void {
    this.request?.next();
  }

  startCountDownTimer(): void {
    this.link.startCountdown();
  }

  clearMeshLinkCountDown(): void {
    this.link.stopCountdown();
  }

  disConnectMesh(): void {
    this.link.disconnect();
  }

  onMeshConnectSuccessNotice(): void {
    this.link.setStatus(link_success);
  }

  onMeshConnectFailureNotice(): void {
    this.link.setStatus(link_error);
  }

  override clearData(): void {
    this.clearMeshStatusListener();
    super.clearData();
  }
}

export const MeshConnectStore = createStore(MeshConnectSource);
MeshNotice.addStoreNotice(MeshConnectStore);
