import { hasCode } from "../../base/host/reply";
import type { MeshPropertyReport } from "../../base/notice/messages";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { UserStore } from "../../base/store/UserStore";
import { attempt } from "../../base/util/Outcome";
import { openVoiceSkill } from "../../kit/gateway/openVoiceSkill";
import { hasWifi, keepWifi } from "../../kit/wifi/lastWifi";
import { BINDING_STATUS, type BindingStatus, ENDINGS, WIFI_SEND_RESULT } from "../constant";
import { log } from "../log";
import { MeshConnectDeviceStore } from "../mesh/MeshConnectDeviceStore";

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
  private endWifi?: (status: BindingStatus) => void;

  protected override async finish(): Promise<BindingStatus | void> {
    const { deviceName, globalProductId, iotId, wifiInfo } = this;
    // the device works without the voice assistant, so the user hears of no failure
    if (UserStore.UserExtrasInfo.isOwner) void attempt(() => openVoiceSkill(globalProductId, iotId));
    if (!hasWifi(wifiInfo)) return;
    this.setBindingStatus(sendWifiPassword);
    MeshPlugin.sendWiFiPasswordToDevice(deviceName, wifiInfo.ssid, wifiInfo.password);
    return new Promise((end) => {
      this.endWifi = end;
      this.startCountDown(WIFI_TIME_LIMIT, () => end(deviceVerifyWifiPwdFailure));
    });
  }

  /** The hub passes on only what this device reports; of that, only a success ends the wait. */
  onMeshPropertiesNotice({ result }: MeshPropertyReport): void {
    if (this.bindingStatus !== sendWifiPassword) return;
    log("setNetStatus", result?.setNetStatus);
    if (!hasCode({ code: result?.setNetStatus }, CONNECT_SUCCESS, CONNECT_SUCCESS_WEEK)) return;
    keepWifi(this.wifiInfo, this.deviceBindStore!.stay);
    this.endWifi?.(deviceVerifyWifiPwdSuccess);
  }
}
