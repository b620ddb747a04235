import type * as React from "react";
import { Keyboard, StyleSheet } from "react-native";
import type { InitProps } from "../../base/page/BasePage";
import { BigButton } from "../../base/widget/button/BigButton";
import { AboveKeyboard } from "../../base/widget/layout/AboveKeyboard";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { WifiForm } from "../../kit/wifi/WifiForm";
import { LockPage } from "../core/LockPage";
import { WithLock } from "../core/WithLock";
import { colors, dimens, strings as common } from "../resource";
import type { ConnectSetSource } from "./ConnectSetStore";
import { strings } from "./strings";

/** "确认Wi-Fi" */
export class ConnectSetPage extends LockPage<{ ConnectSetStore: ConnectSetSource }> {
  private readonly store = this.props.DozeZiduStore.ConnectSetStore;

  override navigationOptions(): NavigationBarProps {
    return { title: strings.title };
  }

  override getInitProps(): InitProps {
    return { SafeAreaViewBackgroundColor: colors.white };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData());
  }

  private readonly send = async () => {
    Keyboard.dismiss();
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

const styles = StyleSheet.create({ next: { marginVertical: dimens.scale(16) } });
