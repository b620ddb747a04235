import * as React from "react";
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text, View } from "react-native";
import { takeBackKey } from "../../base/page/backKey";
import { CommonModal } from "../../base/plugin/CommonModal";
import type { NavigationBarProps } from "../../base/widget/NavigationBar";
import { BIND_RESULT, BINDING_STATUS } from "../constant";
import { colors, dimens, images, strings } from "../resource";
import type { BaseConnectDeviceStore } from "./BaseConnectDeviceStore";
import { BottomButtons } from "./BottomButtons";
import { RoadPage } from "./RoadPage";
import { Scanning } from "./Scanning";

const texts = strings.connectDevicePage;

/** A device is being added, or what has come of it. */
export class BaseConnectDevicePage<
  Store extends BaseConnectDeviceStore = BaseConnectDeviceStore,
> extends RoadPage<Store> {
  protected override readonly role = "connectDeviceStore";
  private releaseBackKey?: () => void;

  override onOpen(): void {
    super.onOpen();
    this.releaseBackKey = takeBackKey(this.props.navigation, this.onLeftPress);
  }

  override onClose(): void {
    super.onClose();
    this.releaseBackKey?.();
  }

  override navigationOptions(): NavigationBarProps {
    const isDone = this.road && this.store.bindingStatus === BINDING_STATUS.bindingDeviceSuccess;
    return { ...super.navigationOptions(), hiddenLeft: isDone };
  }

  /** Leaving ends the adding, so the user is asked first. */
  override onLeftPress(): void {
    const leave = () => this.props.navigation.goBack();
    if (!this.road || this.store.bindResult !== BIND_RESULT.BINDING) return leave();
    CommonModal.showAlert(strings.notice, texts.deviceBindingExitWarning, [
      { text: strings.cancel },
      { text: strings.sure, onPress: leave },
    ]);
  }

  protected override renderStep(): React.ReactNode {
    if (this.store.view === "success") return this.renderBindSuccessView();
    return this.store.view === "failure" ? this.renderBindFailView() : this.renderBindingView();
  }

  protected renderBindingView(): React.ReactNode {
    return (
      <View style={styles.middle}>
        <Scanning picture={this.road.categoryInfo.image} />
        <Text accessibilityRole="header" style={styles.headline}>
          {texts.addingDevice}
        </Text>
        <Text aria-live="polite" style={styles.tip}>
          {this.store.tips[0]}
        </Text>
      </View>
    );
  }

  /** Hook: what else was added with the device. */
  protected renderBindSuccessContent(): React.ReactNode {
    return null;
  }

  protected renderBindSuccessView(): React.ReactNode {
    const { store, road } = this;
    return (
      <>
        <ScrollView contentContainerStyle={styles.result}>
          <Outcome picture={images.scanSuccess()} text={texts.addSuccess} />
          {this.renderBindSuccessContent()}
        </ScrollView>
        <BottomButtons
          buttons={[
            { text: texts.finish, onPress: () => store.onClickFinish() },
            { text: texts.toConfig, onPress: () => this.goOn(road.pageConfig.updateDevicePurposePage), look: "framed" },
          ]}
        />
      </>
    );
  }

  protected renderBindFailView(): React.ReactNode {
    return (
      <>
        <ScrollView contentContainerStyle={styles.result}>
          <Outcome picture={images.scanFail()} text={texts.adFail} />
          {this.renderBindFailTips()}
        </ScrollView>
        <BottomButtons
          buttons={[
            { text: texts.reconnect, onPress: () => this.goOn(this.road.pageConfig.deviceGuidePage), look: "filled" },
          ]}
        />
      </>
    );
  }

  /** Hook: why it failed, and what the user can do. */
  protected renderBindFailTips(): React.ReactNode {
    return this.store.tips.map((tip, i) => (
      <Text key={i} style={styles.reason}>
        {`${i + 1}.${tip}`}
      </Text>
    ));
  }
}

/** The large picture and word that say how it went; the batch ends with it too. */
export const Outcome = ({ picture, text }: { picture: ImageSourcePropType; text: string }) => (
  <>
    <Image source={picture} style={styles.picture} />
    <Text accessibilityRole="header" aria-live="polite" style={styles.headline}>
      {text}
    </Text>
  </>
);

const { scale } = dimens;
const styles = StyleSheet.create({
  middle: { alignItems: "center", paddingTop: scale(72), paddingHorizontal: scale(32) },
  result: { alignItems: "center", paddingTop: scale(72), paddingHorizontal: scale(32), paddingBottom: scale(24) },
  picture: { width: scale(120), height: scale(120) },
  headline: { marginTop: scale(28), fontSize: dimens.fontSize24, fontWeight: "bold", color: colors.colorFontMain },
  tip: {
    marginTop: scale(12),
    fontSize: dimens.fontSize16,
    lineHeight: scale(24),
    textAlign: "center",
    color: colors.colorFontSubMain,
  },
  reason: {
    alignSelf: "stretch",
    marginTop: scale(16),
    fontSize: dimens.fontSize16,
    lineHeight: scale(24),
    color: colors.colorFontSubMain,
  },
});
