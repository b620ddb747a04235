/*
 * Shows the adding of one device in three views: under way, done and failed. The store decides
 * between them, since its `view` follows from the binding status, and the page keeps no state of
 * its own. A road changes a single view or hook by overriding it, as the QR code page does with
 * `renderBindingView`. The buttons lead out of the result: to the end of the road, to the page
 * that names the device, or back to the guide for another try.
 */
import * as React from "react";
import { ScrollView, StyleSheet, Text, View } from "react-native";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { BIND_RESULT, BINDING_STATUS } from "../constant";
import { colors, dimens, images, scale, strings } from "../resource";
import { AddingPage } from "./AddingPage";
import type { BaseConnectDeviceStore } from "./BaseConnectDeviceStore";
import { BottomButtons } from "./BottomButtons";
import { Verdict, Progress } from "./Headlines";

const texts = strings.connectDevicePage;

/** A device is being added, or what has come of it. */
export class BaseConnectDevicePage<
  Store extends BaseConnectDeviceStore = BaseConnectDeviceStore,
> extends AddingPage<Store> {
  /**
   * `onLeftPress` asks this to decide whether leaving needs a confirmation. It goes by the result
   * and not by the view, so after a failure the user leaves without being asked.
   */
  protected override get isAdding(): boolean {
    return this.store.bindResult === BIND_RESULT.BINDING;
  }

  override navigationOptions(): NavigationBarProps {
    // The road may not be there yet, hence the check before the store is read. Once the device is
    // added there is no way back, only the two buttons below.
    const isDone = this.road && this.store.bindingStatus === BINDING_STATUS.bindingDeviceSuccess;
    return { ...super.navigationOptions(), hiddenLeft: isDone };
  }

  protected override renderStep(): React.ReactNode {
    if (this.store.view === "success") return this.renderBindSuccessView();
    // A status that `endings` doesn't list gives the view "binding", so a new intermediate status
    // needs no change here.
    return this.store.view === "failure" ? this.renderBindFailView() : this.renderBindingView();
  }

  protected renderBindingView(): React.ReactNode {
    // Without a tip for the present status `tips[0]` is undefined, and the picture and text stand
    // alone.
    return (
      <View style={styles.result}>
        <Progress picture={this.road.categoryInfo.image} text={texts.addingDevice} tip={this.store.tips[0]} />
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
          <Verdict picture={images.scanSuccess()} text={texts.addSuccess} />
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
    // A retry starts at the device guide and not at this page, so the user can reset the device
    // and correct the Wi-Fi first.
    return (
      <>
        <ScrollView contentContainerStyle={styles.result}>
          <Verdict picture={images.scanFail()} text={texts.adFail} />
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

  protected renderBindFailTips(): React.ReactNode {
    // The text can serve as key because the store numbers the catalogue's tips: two equal ones
    // become "1.Reset" and "2.Reset". A `failTip` stands alone and has no number.
    return this.store.failTips.map((tip) => (
      <Text key={tip} style={styles.reason}>
        {tip}
      </Text>
    ));
  }
}

const styles = StyleSheet.create({
  result: { alignItems: "center", paddingTop: scale(72), paddingHorizontal: scale(32), paddingBottom: scale(24) },
  reason: {
    alignSelf: "stretch",
    marginTop: scale(16),
    fontSize: dimens.fontSize16,
    lineHeight: dimens.setSpText(24),
    color: colors.colorFontSubMain,
  },
});
