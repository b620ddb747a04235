/*
 * Shows a batch of devices being added, then its outcome, on a single page. The store's leftCount
 * decides between the two, while the lists of succeeded and failed devices stand below in both
 * phases. Presses on the devices' buttons and on the common retry pass through whenFree, which
 * asks the store first.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { PillButton } from "../../base/widget/button/PillButton";
import type { ScannedDevice } from "../product";
import { colors, dimens, images, scale, strings } from "../resource";
import { AddingPage } from "../road/AddingPage";
import { BottomButtons } from "../road/BottomButtons";
import { Verdict, Progress } from "../road/Headlines";
import { DeviceView } from "./DeviceView";
import type { BatchStore } from "./MultiBindDeviceStore";
import type { MultiConnectDeviceStore } from "./MultiConnectDeviceStore";

const texts = strings.multiBind;
const { addingDevice, addSuccess, adFail } = strings.connectDevicePage;

/** How far the batch is, and what has come of each device. */
export class MultiConnectDevicePage extends AddingPage<MultiConnectDeviceStore, BatchStore> {
  protected override readonly pageTitle = strings.searchAndCategoryPage.multiAddDevices;

  /**
   * Turns false once no device is left; a retry that raises leftCount leads back to the progress
   * view.
   */
  protected override get isAdding(): boolean {
    return this.store.leftCount > 0;
  }

  protected override renderStep(): React.ReactNode {
    const { succeededDeviceList, failedDeviceList } = this.store;
    const retryAll = this.whenFree(() => this.store.multiBindDevices());
    // The key changes with the phase, so React mounts a new PageScroll and the outcome starts at
    // the top instead of where the user had scrolled to. The finish button exists only in the
    // outcome.
    return (
      <PageScroll
        key={this.isAdding ? "progress" : "outcome"}
        contentContainerStyle={styles.content}
        button={
          !this.isAdding && (
            <BottomButtons
              buttons={[{ text: texts.finish, onPress: () => this.props.navigation.closeBundle(), look: "filled" }]}
            />
          )
        }
      >
        {this.isAdding ? this.renderProgress() : this.renderOutcome()}
        {this.renderDevices(texts.bindResultSuccessTip, succeededDeviceList)}
        {this.renderDevices(
          texts.bindResultFailTip,
          failedDeviceList,
          <PillButton
            isDebounced
            title={texts.multiRestart}
            onPress={retryAll}
            style={!this.isAdding && styles.retryAll}
            textStyle={styles.retryAllText}
          />,
        )}
      </PageScroll>
    );
  }

  /**
   * Blinking devices are added by fast bind, so the text is general and the tip counts what is
   * left. Any other device is named, with the first tip of its own connecting store.
   */
  private renderProgress() {
    const { bindingDevices, connectStore, leftCount } = this.store;
    // The list may be empty for a moment; then the second branch shows the text without name or
    // picture.
    const [device] = bindingDevices;
    return device?.isBlink ? (
      <Progress picture={device.image} text={texts.fastAdding} tip={texts.leftDevices(leftCount)} />
    ) : (
      <Progress picture={device?.image} text={addingDevice + (device?.name ?? "")} tip={connectStore?.tips[0]} />
    );
  }

  private renderOutcome() {
    const { succeededDeviceList, failedDeviceList } = this.store;
    // One success is enough for the good headline: with three added and two failed it reads as
    // success, with a tip that counts 2. Only when nothing succeeded does it tell of failure.
    if (succeededDeviceList.length === 0) return <Verdict picture={images.scanFail()} text={adFail} />;
    const tip = failedDeviceList.length > 0 ? texts.failedDevices(failedDeviceList.length) : undefined;
    return <Verdict picture={images.scanSuccess()} text={addSuccess} tip={tip} />;
  }

  private renderDevices(caption: string, devices: ScannedDevice[], button?: React.ReactNode) {
    const { store } = this;
    // An empty list shows neither caption nor button, so the common retry appears only when some
    // device has failed.
    if (devices.length === 0) return null;
    return (
      <View style={styles.devices}>
        <View style={styles.caption}>
          <Text accessibilityRole="header" style={styles.captionText}>
            {caption}
          </Text>
          {button}
        </View>
        {devices.map((device) => (
          <DeviceView
            key={device.devicename}
            detail={device}
            onSearch={this.whenFree(() => void store.search(device))}
            onSetPurpose={this.whenFree(() => store.setPurpose(device))}
            onRebind={this.whenFree(() => store.retryBindDevice(device))}
          />
        ))}
      </View>
    );
  }

  /**
   * The question is asked at the press, not while drawing, because the store may have become busy
   * since. A press that comes at a busy time is dropped, not kept for later.
   */
  private whenFree(work: () => void) {
    return () => {
      if (this.store.checkIsFree()) work();
    };
  }
}

const styles = StyleSheet.create({
  content: {
    alignItems: "center",
    paddingTop: scale(32),
    paddingHorizontal: dimens.outEdgeDistance,
    paddingBottom: scale(24),
  },
  devices: {
    alignSelf: "stretch",
    marginTop: scale(24),
    paddingHorizontal: scale(14),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBackground,
  },
  caption: { minHeight: scale(52), flexDirection: "row", alignItems: "center" },
  captionText: { flex: 1, fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  retryAll: { backgroundColor: colors.colorTheme },
  retryAllText: { color: colors.white },
});
