/*
 * Asks for the Wi-Fi with a form and offers two ways on: the button below it and the skip in the
 * navigation bar. Both end in `gotoConnect`, which lets the store hand the Wi-Fi to the road and
 * then opens the next page. They differ in `wifiIgnore`, and only the button asks about missing
 * entries first.
 */
import * as React from "react";
import { confirm } from "../../base/dialog/confirm";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import type { WifiInfo } from "../../kit/wifi/lastWifi";
import { WifiForm } from "../../kit/wifi/WifiForm";
import { strings } from "../resource";
import { BottomButtons } from "../road/BottomButtons";
import type { Walk } from "../road/Road";
import { RoadPage } from "../road/RoadPage";
import type { BaseConfirmWifiStore } from "./BaseConfirmWifiStore";

const texts = strings.confirmWifiPage;

/** Which Wi-Fi the device is to join. */
export class BaseConfirmWifiPage extends RoadPage<BaseConfirmWifiStore, Walk> {
  protected override readonly role = "confirmWifiStore";

  /**
   * Without a road the skip is hidden and the store isn't asked.
   */
  override navigationOptions(): NavigationBarProps {
    return { title: texts.title, rightText: texts.skip, hiddenRight: !this.road || this.store.wifiIsRequired };
  }

  /**
   * What was typed goes along, but `wifiIgnore` marks it as not to be told to the device.
   */
  override onRightPress(): void {
    const { ssid, password } = this.store.wifi;
    void this.gotoConnect({ ssid, password, wifiIgnore: true });
  }

  /**
   * The wait matters: the page that follows must find the Wi-Fi already on the road. A scan guide,
   * if the road has one, comes before connecting.
   */
  private async gotoConnect(wifi: WifiInfo): Promise<void> {
    const { scanGuidePage, connectDevicePage } = this.road.pageConfig;
    await this.store.confirm(wifi);
    this.goOn(scanGuidePage ?? connectDevicePage);
  }

  /**
   * The two questions read in opposite ways. Without an `ssid`, "sure" opens the choice of Wi-Fi
   * and cancel goes on with an empty name. With an `ssid` but no password, "sure" goes on and
   * cancel stays on the page.
   */
  private async clickNext(): Promise<void> {
    const { wifi } = this.store;
    // the phone may find another network while a question is open
    const { ssid, password } = wifi;
    const question = { title: strings.notice, sure: strings.sure };
    if (!ssid) {
      if (await confirm({ ...question, message: texts.wifiNotEnable, cancel: texts.noWifiMode }))
        return wifi.selectWifi();
    } else if (!password && !(await confirm({ ...question, message: texts.wifiPasswordEmpty }))) return;
    await this.gotoConnect({ ssid, password, wifiIgnore: false });
  }

  protected override renderStep(): React.ReactNode {
    return (
      <AboveKeyboard>
        <WifiForm wifi={this.store.wifi} />
        <BottomButtons buttons={[{ text: strings.next, onPress: () => void this.clickNext(), look: "filled" }]} />
      </AboveKeyboard>
    );
  }
}
