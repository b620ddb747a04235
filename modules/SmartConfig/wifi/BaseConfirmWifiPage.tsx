import * as React from "react";
import { CommonModal } from "../../base/plugin/CommonModal";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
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

  override navigationOptions(): NavigationBarProps {
    return { title: texts.title, rightText: texts.skip, hiddenRight: !this.road || this.store.wifiIsRequired };
  }

  override onRightPress(): void {
    void this.gotoConnect(true);
  }

  private async gotoConnect(wifiIgnore = false): Promise<void> {
    const { scanGuidePage, connectDevicePage } = this.road.pageConfig;
    await this.store.confirm(wifiIgnore);
    this.goOn(scanGuidePage ?? connectDevicePage);
  }

  private readonly clickNext = () => {
    const { wifi } = this.store;
    const goOn = () => void this.gotoConnect();
    if (!wifi.ssid) {
      CommonModal.showAlert(strings.notice, texts.wifiNotEnable, [
        { text: texts.noWifiMode, onPress: goOn },
        { text: strings.sure, onPress: () => wifi.selectWifi() },
      ]);
    } else if (!wifi.password) {
      CommonModal.showAlert(strings.notice, texts.wifiPasswordEmpty, [
        { text: strings.cancel },
        { text: strings.sure, onPress: goOn },
      ]);
    } else goOn();
  };

  protected override renderStep(): React.ReactNode {
    return (
      <AboveKeyboard>
        <WifiForm wifi={this.store.wifi} />
        <BottomButtons buttons={[{ text: strings.next, onPress: this.clickNext, look: "filled" }]} />
      </AboveKeyboard>
    );
  }
}
