import { hasCode } from "../../base/host/reply";
import type { MeshPropertyReport } from "../../base/notice/messages";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { UserStore } from "../../base/store/UserStore";
import { attempt } from "../../base/util/Outcome";
import { openVoiceSkill } from "../../kit/gateway/openVoiceSkill";
import type { BindAnswer } from "../cloud";
import { BIND_RESULT, BINDING_STATUS, type BindingStatus, WIFI_SEND_RESULT } from "../constant";
import { log } from "../log";
import { MeshConnectDeviceStore } from "../mesh/MeshConnectDeviceStore";
import { ENDINGS } from "../road/BaseConnectDeviceStore";
import { hasWifi, keepWifi } from "../../kit/wifi/lastWifi";

const { CONNECT_SUCCESS, CONNECT_SUCCESS_WEEK } = WIFI_SEND_RESULT;
const { sendWifiPassword, deviceVerifyWifiPwdSuccess, deviceVerifyWifiPwdFailure } = BINDING_STATUS;

/** Seconds that the device has to join the Wi-Fi. */
const WIFI_TIME_LIMIT = 10;

/** Tells a device the home Wi-Fi over the mesh once it is the user's. It stays added when it can't join. */
export class WifiMeshConnectDeviceStore extends MeshConnectDeviceStore {
  protected override readonly endings = {
    ...ENDINGS,
    deviceVerifyWifiPwdSuccess: "success",
    deviceVerifyWifiPwdFailure: "success",
  } as const;

  override bindCloudSuccess(answer: Partial<BindAnswer>): void {
    // the device works without the voice assistant, so the user hears of no failure
    if (UserStore.UserExtrasInfo.isOwner) void attempt(() => openVoiceSkill(this.globalProductId, this.iotId));
    if (hasWifi(this.wifiInfo)) this.setWifiToDevice();
    else super.bindCloudSuccess(answer);
  }

  private setWifiToDevice(): void {
    this.setBindingStatus(sendWifiPassword);
    this.startCountDown(WIFI_TIME_LIMIT, () => this.finish(deviceVerifyWifiPwdFailure));
    const { ssid = "", password = "" } = this.wifiInfo ?? {};
    MeshPlugin.sendWiFiPasswordToDevice(this.deviceName, ssid, password);
  }

  /** The hub passes on only what this device reports; of that, only a success ends the wait. */
  onMeshPropertiesNotice({ result }: MeshPropertyReport): void {
    if (this.bindingStatus !== sendWifiPassword) return;
    log("setNetStatus", result?.setNetStatus);
    if (!hasCode({ code: result?.setNetStatus }, CONNECT_SUCCESS, CONNECT_SUCCESS_WEEK)) return;
    if (this.wifiInfo) keepWifi(this.wifiInfo);
    this.finish(deviceVerifyWifiPwdSuccess);
  }

  private finish(status: BindingStatus): void {
    this.setBindingStatus(status);
    this.setBindResult(BIND_RESULT.BIND_SUCCESS);
  }
}
