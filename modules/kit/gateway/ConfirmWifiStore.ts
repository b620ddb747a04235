import { runAction } from "../../base/dialog/runAction";
import { withLoading } from "../../base/dialog/withLoading";
import type { MeshPropertyReport } from "../../base/notice/messages";
import { CommonModal } from "../../base/plugin/CommonModal";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { Permission } from "../../base/plugin/Permission";
import { Store } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import { HomeWifi } from "../wifi/HomeWifi";
import { onWifiChange } from "../wifi/onWifiChange";
import type { GatewayStore } from "./GatewayStore";
import { strings } from "./resource/strings";

const texts = strings.wifi;

/** How long the gateway has to join, from the last sending. */
const CONNECTTIME = 60_000;
/** The values of `setNetStatus` for "joined" and "joined, with a weak signal". After any other it may still be trying. */
const JOINED: readonly unknown[] = [1, 2];

/** Gives a gateway the phone's Wi-Fi over the mesh. The password lives here alone, while its page is open. */
export class ConfirmWifiSource extends Store {
  readonly wifi = new HomeWifi();

  // Set only during an attempt: `MeshNotice` delivers connect reports by the first, property reports by the second.
  iotId = "";
  deviceName = "";

  /** What the page showed when the user pressed: the phone may change its network while it links. */
  private chosen = { ssid: "", password: "" };
  private endAttempt?: (hasJoined: boolean) => void;
  private stopTimer?: () => void;

  constructor(private readonly gateway: GatewayStore) {
    super();
  }

  /** Follows the phone's network until the store is cleared. */
  initData(): void {
    void this.wifi.getSSID();
    this.visit.onEnd(onWifiChange(() => void this.wifi.getSSID()));
  }

  /** Whether the phone may read its network's name and use the mesh. Says what is missing, and asks for nothing. */
  async checkPermission(): Promise<boolean> {
    let missing: string | undefined;
    if (!(await Permission.checkLocation().catch(() => false))) missing = texts.needsLocation;
    else if (!(await Permission.checkBle().catch(() => false))) missing = texts.needsBluetooth;
    if (missing) CommonModal.showShort(missing);
    return !missing;
  }

  /** True once the gateway has joined the network. */
  async connect(): Promise<boolean> {
    const { gateway, visit } = this;
    const { value: hasJoined = false } = await runAction<boolean>(
      {
        key: `setWifi ${gateway.iotId}`,
        success: (isDone) => (isDone ? texts.setSuccess : undefined),
        failure: () => texts.setFail,
        visit,
      },
      async () => {
        const { ssid, password } = this.wifi;
        this.chosen = { ssid, password };
        if (!(await this.checkPermission())) return false;
        const mayJoin = gateway.allows5G || (await this.wifi.check24G());
        if (visit.over) return false;
        if (!mayJoin) CommonModal.showShort(texts.wifiFrequencyError);
        return (await withLoading(texts.linking, () => this.attempt())) || refuse();
      },
    );
    return hasJoined;
  }

  private attempt(): Promise<boolean> {
    const { gateway } = this;
    return new Promise((resolve) => {
      this.iotId = gateway.iotId;
      this.deviceName = gateway.deviceName;
      this.endAttempt = resolve;
      if (gateway.isLinked) return this.sendWifiPwdToDevice();
      this.startTimeOut();
      void gateway.startLinkMeshBlutooth();
    });
  }

  private sendWifiPwdToDevice(): void {
    this.startTimeOut();
    try {
      MeshPlugin.sendWiFiPasswordToDevice(this.deviceName, this.chosen.ssid, this.chosen.password);
    } catch {
      this.finish(false);
    }
  }

  private startTimeOut(): void {
    this.stopTimer?.();
    this.stopTimer = this.visit.after(CONNECTTIME, () => this.finish(false));
  }

  private finish(hasJoined: boolean): void {
    this.iotId = this.deviceName = "";
    this.stopTimer?.();
    this.endAttempt?.(hasJoined);
  }

  onMeshConnectSuccessNotice(): void {
    this.sendWifiPwdToDevice();
  }

  onMeshConnectFailureNotice(): void {
    this.finish(false);
  }

  onMeshPropertiesNotice({ result }: MeshPropertyReport): void {
    if (JOINED.includes(result?.setNetStatus)) this.finish(true);
  }

  /** An attempt ends in silence, and its indicator with it. */
  override clearData(): void {
    this.finish(false);
    super.clearData();
  }
}
