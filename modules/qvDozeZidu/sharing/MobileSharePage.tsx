import type * as React from "react";
import { Keyboard, StyleSheet, Text } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { AreaPhoneInput } from "../../base/widget/input/AreaPhoneInput";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { LockPage } from "../core/LockPage";
import { WithLock } from "../core/WithLock";
import { colors, dimens, scale, strings as common } from "../resource";
import type { DeviceShareSource } from "./DeviceShareStore";
import { strings } from "./strings";

/** Shares the lock by a phone number. */
export class MobileSharePage extends LockPage<{ DeviceShareStore: DeviceShareSource }> {
  protected override readonly pageTitle = strings.title;
  private readonly store = this.props.DozeZiduStore.DeviceShareStore;

  override onOpen(): void {
    this.holdStore(this.store, () => {});
  }

  private readonly share = async () => {
    const { navigation } = this.props;
    Keyboard.dismiss();
    const outcome = await this.store.startShare();
    if (!navigation.isFocused()) return;
    if (outcome === "shared") navigation.replace("ShareManagementPage");
    if (outcome === "invited") navigation.navigate("ShareManagementPage");
  };

  override renderContent(): React.ReactNode {
    const { store } = this;
    return (
      <WithLock>
        {() => (
          <PageScroll contentContainerStyle={styles.content}>
            <Text style={styles.lead}>{strings.MobileNumShare.title}</Text>
            <AreaPhoneInput
              isCard
              areaCode={store.areaCodeNum}
              defaultValue={store.phoneNumber}
              onChangeAreaText={(areaCode) => store.setAreaCode(areaCode)}
              onChangeTelPhoneText={(phone) => store.setPhoneNumber(phone)}
            />
            <BigButton
              title={common.sure}
              isCanClick={store.isCanClick}
              viewStyle={styles.below}
              buttonStyle={!store.isCanClick && styles.waiting}
              onPressEvent={() => void this.share()}
            />
          </PageScroll>
        )}
      </WithLock>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  lead: { width: scale(311), marginVertical: scale(16), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  below: { marginTop: scale(32) },
  // its usual grey is that of the page
  waiting: { backgroundColor: colors.colorBorder },
});
