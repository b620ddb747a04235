/*
 * Shows one key of a wall switch: its power button and, unless the user is a visitor, rows for
 * timers, partner keys and a bound lamp. All of it is read from `ZeroFireDetailStore`, which
 * `initData` hands to the base page as well. A tap on the button writes through the store, while a
 * tap on a row opens another page if the key's state allows it. The route parameter `canBack`
 * decides whether this page or the grid below it owns the phone's link.
 */
import type * as React from "react";
import { Image, StyleSheet, TouchableOpacity } from "react-native";
import { BaseMeshDeviceDetail } from "../base/page/device/BaseMeshDeviceDetail";
import { CommonModal } from "../base/plugin/CommonModal";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardText } from "../base/widget/row/CardText";
import { mayBindLamp, mayLinkKeys } from "../kit/key/duties";
import { images, scale, scaleHeight, strings } from "./resource";
import type { Stores } from "./stores";
import type { ZeroFireDetailSource } from "./ZeroFireDetailStore";

/** The panel of one key: the bundle's first page, or with `canBack` above the grid. */
export class ZeroFireDetailPage extends BaseMeshDeviceDetail<Stores, ZeroFireDetailSource> {
  override initData(): ZeroFireDetailSource {
    return this.props.ZeroFire.ZeroFireDetailStore;
  }

  /** The link is the grid's then. */
  override keepsLink(): boolean {
    return Boolean(this.props.route.params.canBack);
  }

  /**
   * Above the grid only this page goes, and the grid stays with its link. As first page the base
   * class handles leaving, which closes the bundle.
   */
  override onLeftPress(): void {
    if (this.keepsLink()) this.goBackOnce();
    else super.onLeftPress();
  }

  override openMore(): void {
    this.props.navigation.navigate("ZeroFireMorePage");
  }

  /**
   * Timers need the cloud, so a link over the mesh isn't enough: an offline device gets a toast
   * and no page.
   */
  private readonly goTime = (): void => {
    const { iotId, elementId, isOnline } = this.initData().device;
    if (isOnline) this.props.navigation.navigate("TimingListPage", { iotId, elementId });
    else CommonModal.showShort(strings.offLine);
  };

  /**
   * A key with a lamp can't have partners, so the light group is what is checked here. The refusal
   * toast comes from `mayLinkKeys`.
   */
  private readonly goMultiPage = (): void => {
    const { groupInfo, key } = this.initData();
    if (mayLinkKeys(groupInfo.isExistLightGroup)) this.props.navigation.navigate("MultiControlPage", key);
  };

  /**
   * The same rule from the other side: existing partners rule out a lamp.
   */
  private readonly goBindLamp = (): void => {
    const { groupInfo, key } = this.initData();
    if (mayBindLamp(groupInfo.isExistMultiControl)) this.props.navigation.navigate("BindLampPage", key);
  };

  /**
   * A visitor loses just these rows. The power button is drawn by `onCustomizeView` and stays.
   */
  override renderMeshChildRenView(): React.ReactNode {
    const store = this.initData();
    if (store.isVisitor()) return null;
    return (
      <CardGroup>
        <CardText size="middle" leftIcon={images.timing()} leftTitle={strings.timing} onPressEvent={this.goTime} />
        <CardText
          size="middle"
          leftIcon={images.multiControl()}
          leftTitle={strings.multiControl}
          onPressEvent={this.goMultiPage}
        />
        <CardText
          size="middle"
          leftIcon={images.blinding()}
          leftTitle={strings.bindLamp}
          title={store.groupInfo.boundDeviceName ?? ""}
          onPressEvent={this.goBindLamp}
        />
      </CardGroup>
    );
  }

  /**
   * Nothing is drawn before the record is loaded, as there is no value to show yet. Then 0 is off
   * and sends 1; any other value counts as on and sends 0.
   */
  override onCustomizeView(): React.ReactNode {
    const store = this.initData();
    if (!store.record.isLoaded) return null;
    const isOn = store.PowerSwitchValue !== 0;
    return (
      <TouchableOpacity
        accessibilityRole="switch"
        accessibilityLabel={strings.power}
        aria-checked={isOn}
        activeOpacity={0.7}
        onPress={() => void store.sendPower(isOn ? 0 : 1)}
        style={styles.button}
      >
        <Image source={isOn ? images.switch() : images.switchOff()} style={styles.power} />
      </TouchableOpacity>
    );
  }
}

/** On a short screen the button gives way to the rows. */
const fit = (size: number) => Math.min(scale(size), scaleHeight(size));
const styles = StyleSheet.create({
  button: { alignSelf: "center", marginBottom: fit(4) },
  power: { width: fit(88), height: fit(88) },
});
