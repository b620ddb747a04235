import { action, computed, observable } from "mobx";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../constant/link";
import { MeshPlugin } from "../plugin/MeshPlugin";
import { strings } from "../resource/strings";
import { countdown } from "../util/countdown";
import { System } from "../util/System";
import { passRadioGate } from "./radioGate";
import { Store } from "./Store";

const { no_link, link_success, link_linking, link_error } = MESHBLUTOOTHLINKSTATUS;
const LINK_SECONDS = 30;

/** The links that stand or are being made. The phone has one connection, and they all share it. */
const inUse = new Set<MeshLink>();
/** A page wanted to drop the connection while another still used it: the last user drops it. */
let isDropDue = false;

/** For a page that closes: drops the phone's connection, but not from under a page that has opened since. */
export function leaveMesh(own?: MeshLink): void {
  isDropDue = [...inUse].some((link) => link !== own);
  if (!isDropDue) MeshPlugin.disConnectMeshDevice();
}

/**
 * The phone's link to the mesh, as a part of a store: permissions, Bluetooth, 30 seconds to connect. The store registers
 * with `MeshNotice` and hands the connect reports to `setStatus`.
 */
export class MeshLink extends Store {
  @observable accessor status: MeshLinkStatus = no_link;

  private stopTimer?: () => void;

  @computed get isLinked(): boolean {
    return this.status === link_success;
  }

  /** The phone's connection has gone, and no report says so. */
  static loseAll(): void {
    for (const link of inUse) link.setStatus(link_error);
  }

  /**
   * Asks for the link; `status` tells what becomes of it. A missing permission, or Bluetooth that is off, is offered in an
   * alert and fails the link at once. `waitsForAlert`: its buttons decide, "取消" for failed and "开启" for not linked.
   */
  async connect({ waitsForAlert = false } = {}): Promise<void> {
    const visit = (this.visit = this.visit.next());
    const { permissionAlert: texts } = strings;
    const { PermissionDialogCancelText: cancel, PermissionDialogConfirmText: confirm } = texts;
    const onAnswer = (opensSettings: boolean) => {
      if (waitsForAlert && !visit.over && !this.isLinked) this.setStatus(opensSettings ? no_link : link_error);
    };
    // a host that fails to tell the permissions must not leave the link waiting
    const isOpen = await passRadioGate({ ...texts, cancel, confirm, onAnswer }, visit).catch(() => undefined);
    if (visit.over || (isOpen === false && waitsForAlert)) return;
    if (!isOpen) return this.setStatus(link_error);
    MeshPlugin.connectMeshDevice();
    // a link that stands carries commands while the phone makes sure of it
    if (!this.isLinked) this.setStatus(link_linking);
    this.startCountdown();
  }

  /** Any state but "linking" ends the countdown. */
  @action setStatus(status: MeshLinkStatus): void {
    this.status = status;
    if (status !== link_linking) this.stopCountdown();
    if (status === link_linking || status === link_success) inUse.add(this);
    else inUse.delete(this);
  }

  startCountdown(): void {
    this.stopCountdown();
    this.stopTimer = countdown(
      LINK_SECONDS,
      (left) => System.SystemPrintf("BaseMeshDeviceDetailStore", "mesh 连接倒计时", left),
      () => this.setStatus(link_error),
    );
  }

  stopCountdown(): void {
    this.stopTimer?.();
    this.stopTimer = undefined;
  }

  /** Drops the phone's connection. While another store uses it, that waits until the last of them is cleared. */
  disconnect(): void {
    leaveMesh(this);
  }

  /** Forgets the link and ends a request; the phone's connection stays unless somebody has asked to drop it. */
  override clearData(): void {
    const wasInUse = inUse.has(this);
    this.setStatus(no_link);
    super.clearData();
    if (wasInUse && isDropDue) this.disconnect();
  }
}
