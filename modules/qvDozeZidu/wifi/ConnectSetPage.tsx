/*
 * Shows the Wi-Fi form for a lock and sends the entries at a tap on the button. The form works on
 * the wifi object of the store, so send has nothing to pass on. The store does the transfer and
 * answers whether the page may close.
 */
import type * as React from "react";
import { Keyboard, StyleSheet } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import { WifiForm } from "../../kit/wifi/WifiForm";
import { LockPage } from "../core/LockPage";
import { WithLock } from "../core/WithLock";
import { colors, scale, strings as common } from "../resource";
import type { ConnectSetSource } from "./ConnectSetStore";
import { strings } from "./strings";

/** "确认Wi-Fi" */
export class ConnectSetPage extends LockPage<{ ConnectSetStore: ConnectSetSource }> {
  protected override readonly pageTitle = strings.title;
  protected override readonly pageColor = colors.white;
  private readonly store = this.props.DozeZiduStore.ConnectSetStore;

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData());
  }

  private readonly send = async () => {
    Keyboard.dismiss();
    // After a failure the page stays open with the entries as they are, ready for another try.
    if (await this.store.startSendWifi()) this.goBackOnce();
  };

  override renderContent(): React.ReactNode {
    return (
      <WithLock>
        {() => (
          <AboveKeyboard>
            <WifiForm wifi={this.store.wifi} />
            <BigButton title={common.nextStep} viewStyle={styles.next} onPressEvent={() => void this.send()} />
          </AboveKeyboard>
        )}
      </WithLock>
    );
  }
}

const styles = StyleSheet.create({ next: { marginVertical: scale(16) } });
