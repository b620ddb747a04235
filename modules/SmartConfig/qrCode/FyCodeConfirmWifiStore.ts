import { BaseConfirmWifiStore } from "../wifi/BaseConfirmWifiStore";

/** The device reads the Wi-Fi from the phone's screen, so it can't be skipped. */
export class FyCodeConfirmWifiStore extends BaseConfirmWifiStore {
  override readonly wifiIsRequired = true;

  protected override async warnOfBand(): Promise<void> {}
}
