import { observable } from "mobx";
import { clockSync } from "../base/cloud/api/device";
import type { Id } from "../base/cloud/records";
import { runAction } from "../base/dialog/runAction";
import { hasCode } from "../base/host/reply";
import type { MeshConnectReport } from "../base/notice/messages";
import { CommonModal } from "../base/plugin/CommonModal";
import { setByMesh } from "../base/plugin/meshCommands";
import { meshRefusal } from "../base/store/command";
import { createStore } from "../base/store/Store";
import { once } from "../base/util/once";
import { attempt, type Failure } from "../base/util/Outcome";
import { GatewayStore } from "../kit/gateway/GatewayStore";
import { strings as shared } from "../kit/gateway/resource/strings";
import { AdaptiveLight } from "./AdaptiveLight";
import * as Api from "./Api";
import { strings } from "./resource/strings";
import { Voice } from "./Voice";

/** The products that can join a 5 GHz network, and those with adaptive light. */
const ALLOW_5G = ["177"];
const ALLOW_ADAPT = ["177"];

function refusalOf(failure: Failure): string | undefined {
  if (hasCode(failure, 9201)) return shared.offline;
  return hasCode(failure, 403) ? strings.noPermission : undefined;
}

/** A gateway with a screen, keys and a microphone. */
export class ScreenGatewayStore extends GatewayStore {
  readonly voice: Voice = new Voice(this);
  readonly adaptiveLight = new AdaptiveLight();
  /** It arranges its screen by itself: the app only has the home's data sent to it. */
  @observable accessor isLargeScreen = false;
  private launchedProductId: Id | undefined = undefined;

  /** As its card says; a push opens the bundle without it. */
  get globalProductId(): string {
    return String(this.launchedProductId || (this.productInfo.globalProductId ?? ""));
  }

  override get allows5G(): boolean {
    return ALLOW_5G.includes(this.globalProductId);
  }

  get allowsAdaptLight(): boolean {
    return ALLOW_ADAPT.includes(this.globalProductId);
  }

  setGlobalProductId(id: Id | undefined): void {
    this.launchedProductId = id;
  }

  protected override dealApiSuccessData(record: Api.ScreenGatewayRecord): void {
    super.dealApiSuccessData(record);
    this.isLargeScreen = Boolean(record.largeScreen);
    this.voice.setVoiceAuthorization(Boolean(record.isAuthorized));
    void this.adaptiveLight.getAdaptLight(this.iotId);
  }

  override onMeshConnectSuccessNotice(report: MeshConnectReport): void {
    super.onMeshConnectSuccessNotice(report);
    void this.SyncTime();
  }

  /** Without Wi-Fi the gateway can't set its clock. It gets the cloud's time, never the phone's, and in silence. */
  private async SyncTime(): Promise<void> {
    const { iotId, deviceName, visit } = this.device;
    const { value: reply } = await attempt(() => clockSync(iotId));
    const seconds = Math.round(Number(reply?.result?.timestamp) / 1000);
    if (seconds > 0 && deviceName && !visit.over) await setByMesh(deviceName, { SyncTime: seconds });
  }

  /** Whether the gateway has reported a key, or its microphone, as on. */
  isOn(identifier: string): boolean {
    return Number(this.properties[identifier]) === 1;
  }

  /** Switches a key or the microphone, over the mesh only while the cloud can't. What is shown follows the report. */
  async toggle(identifier: string): Promise<void> {
    if (!this.isLinked && !this.checkOnline()) return;
    const device = { ...this.device, isLinked: !this.isOnline };
    await once(`toggle ${device.iotId} ${identifier}`, () =>
      this.write(
        { [identifier]: this.isOn(identifier) ? 0 : 1 },
        { device, toast: device.isLinked ? meshRefusal : refusalOf },
      ),
    );
  }

  async syncLargeScreenData(): Promise<void> {
    const { iotId, visit } = this.device;
    const { syncing, synced, failed } = strings.largeScreen;
    await runAction<{ message?: string }>(
      {
        key: `syncScreen ${iotId}`,
        success: ({ message }) => message || synced,
        failure: failed,
        visit,
      },
      () => {
        CommonModal.showShort(syncing);
        return Api.syncLargeScreenData(iotId);
      },
    );
  }

  /** Has the cloud test a device. No page offers it yet. */
  async testDevice(iotId: string): Promise<void> {
    const options = { key: `testDevice ${iotId}`, success: shared.sendSuccess, visit: this.visit };
    await runAction(options, () => Api.testDevice(iotId));
  }
}

export const DeviceDetailStore = createStore(ScreenGatewayStore);
