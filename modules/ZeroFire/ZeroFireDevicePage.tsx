/*
 * Loads a whole switch, draws its keys as a grid and opens the panel of the key that is tapped.
 * The data sits in `ZeroDeviceStore`, which the settings pages share and which can still carry the
 * switch opened before, so the page claims it on opening and asks `holds` before it shows a title
 * or ends the link. Each return to the page reloads the record.
 */
import type * as React from "react";
import { StyleSheet, Text } from "react-native";
import { BasePage } from "../base/page/BasePage";
import type { DeviceLaunchParams } from "../base/page/device/BaseDeviceDetail";
import type { NavigationBarProps } from "../base/widget/layout/NavigationBar";
import { PageScroll } from "../base/widget/layout/PageScroll";
import { BlutoothLink } from "../base/widget/state/BlutoothLink";
import { LoadView } from "../base/widget/state/LoadView";
import { KeyGrid } from "./KeyGrid";
import { colors, dimens, images, scale, strings } from "./resource";
import { Skills } from "./Skills";
import type { Stores } from "./stores";

/** The keys of a switch side by side; each leads to its own panel. While it is open, the phone's link is this page's. */
export class ZeroFireDevicePage extends BasePage<Stores, DeviceLaunchParams> {
  private readonly store = this.props.ZeroFire.ZeroDeviceStore;

  /**
   * The title stays empty until the store is this page's, or the name of the previous switch could
   * appear.
   */
  override navigationOptions(): NavigationBarProps {
    const { store } = this;
    return {
      title: this.holds(store) ? store.deviceNickName : "",
      rightImageSrc: store.isShowRedPoint ? images.rightMoreIconRedPoint() : images.rightMoreIcon(),
    };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getDeviceInfo(this.props.route.params.iotId));
  }

  /** The pages above may have changed names and gateway. */
  override onFocus(): void {
    // A load that is already running is left to finish, so a focus during the load from `onOpen`
    // adds no second one.
    if (!this.store.record.isLoading) void this.store.record.reload();
  }

  /**
   * The panels of the keys leave the link alone when opened from here, so this is where it ends.
   * Without the check, a page that has lost the store could cut the link of another switch.
   */
  override onClose(): void {
    if (this.holds(this.store)) this.store.link.disconnect();
  }

  override onLeftPress(): void {
    this.props.navigation.closeBundle();
  }

  /** Before the switch is loaded nobody knows the user's rights. */
  override onRightPress(): void {
    if (this.store.record.isLoaded) this.props.navigation.navigate("ZeroFireDeviceMorePage");
  }

  /**
   * Hands on the switch's own launch parameters and adds the key. `canBack` makes the panel return
   * here and keep the link.
   */
  private readonly goKeyDetailPage = (elementIdentifier: string): void => {
    const { iotId, productKey, globalProductId, isOwner, netType } = this.props.route.params;
    const launch = { iotId, productKey, globalProductId, isOwner, netType };
    this.props.navigation.navigate("ZeroFireDetailPage", { ...launch, elementIdentifier, canBack: true });
  };

  /**
   * The banner needs both conditions: a switch that is offline but linked can be controlled, and
   * shows none.
   */
  override renderContent(): React.ReactNode {
    const { store } = this;
    return (
      <LoadView of={store.record}>
        {() => (
          <PageScroll bounces={false} contentContainerStyle={styles.content}>
            {store.status !== "ONLINE" && !store.isLinked && (
              <BlutoothLink
                linkNormal={store.meshBlutoothLink}
                onPressEvent={() => void store.startLinkMeshBlutooth()}
                viewStyle={styles.banner}
              />
            )}
            <Text style={styles.caption}>{strings.chooseKey}</Text>
            <KeyGrid keys={store.keys} onKey={this.goKeyDetailPage} />
            <Skills />
          </PageScroll>
        )}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  banner: { position: "absolute", top: 0 },
  caption: { marginTop: scale(64), marginBottom: scale(32), fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
