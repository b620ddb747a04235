/*
 * Connects the Wi-Fi form and its button to `ConfirmWifiStore`. The form works on the store's
 * `wifi`, a press runs the store's `connect`, and the page leaves only if that returns true.
 * Messages about the outcome come from the store.
 */
import type * as React from "react";
import { Keyboard, StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { BigButton } from "../../base/widget/button/BigButton";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import { WifiForm } from "../wifi/WifiForm";
import { strings } from "./resource/strings";
import type { GatewayStores } from "./stores";

/** Brings a gateway onto the Wi-Fi that the phone is on. After a failure all that was typed is still there. */
export class DeviceSetWIFIPage extends BasePage<GatewayStores> {
  protected override readonly pageTitle = strings.wifi.title;
  protected override readonly pageColor = colors.white;

  private readonly store = this.props.bundleModal.ConfirmWifiStore;

  override onOpen(): void {
    // `initData` subscribes to network changes until the store's visit ends, so it belongs to the
    // opening of the page, not to rendering.
    this.holdStore(this.store, () => this.store.initData());
  }

  private async connect(): Promise<void> {
    Keyboard.dismiss();
    // False covers a missing permission, a refused frequency, a failed link and the 60 seconds
    // running out: in each case the page stays for another try.
    if (await this.store.connect()) this.goBackOnce();
  }

  override renderContent(): React.ReactNode {
    const { wifi } = this.store;
    return (
      <AboveKeyboard>
        <WifiForm wifi={wifi} />
        <BigButton
          title={strings.wifi.link}
          isCanClick={!!wifi.ssid}
          viewStyle={styles.button}
          onPressEvent={() => void this.connect()}
        />
      </AboveKeyboard>
    );
  }
}

const styles = StyleSheet.create({ button: { marginVertical: scale(16) } });
