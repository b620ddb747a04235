import type * as React from "react";
import { StyleSheet, View } from "react-native";
import type { BaseMeshDeviceDetailStore } from "../../store/BaseMeshDeviceDetailStore";
import { BlutoothLink } from "../../widget/state/BlutoothLink";
import { BaseDeviceDetail } from "./BaseDeviceDetail";
import { BatteryBadge } from "./BatteryBadge";

/** The main page of a device that the phone can reach over its mesh. */
export abstract class BaseMeshDeviceDetail<
  Stores extends object = object,
  Store extends BaseMeshDeviceDetailStore = BaseMeshDeviceDetailStore,
  State = unknown,
> extends BaseDeviceDetail<Stores, Store, State> {
  /** The panel's own controls. */
  renderMeshChildRenView(): React.ReactNode {
    return null;
  }

  /** Drawn over the picture, below link banner and battery badge. */
  onMeshCustomizeView(): React.ReactNode {
    return null;
  }

  /** Override where the page lies above another one whose connection it shares. */
  keepsLink(): boolean {
    return false;
  }

  override onLeftPress(): void {
    this.leaveMesh();
    super.onLeftPress();
  }

  override onClose(): void {
    this.leaveMesh();
  }

  private leaveMesh(): void {
    const store = this.initData();
    if (this.holds(store) && !this.keepsLink()) store.link.disconnect();
  }

  readonly linkBlutoothEvent = (): void => void this.initData().startLinkMeshBlutooth();

  override onCustomizeDeviceDetailView(): React.ReactNode {
    const { isReached, meshBlutoothLink, electricalViewShow, electricalNumber } = this.initData();
    return (
      <View style={styles.overlay} pointerEvents="box-none">
        {!isReached && <BlutoothLink linkNormal={meshBlutoothLink} onPressEvent={this.linkBlutoothEvent} />}
        {electricalViewShow && <BatteryBadge percent={electricalNumber} />}
        {this.onMeshCustomizeView()}
      </View>
    );
  }

  override renderChildren(): React.ReactNode {
    return <View style={styles.children}>{this.renderMeshChildRenView()}</View>;
  }
}

const styles = StyleSheet.create({
  overlay: { position: "absolute", top: 0, left: 0, right: 0, alignItems: "center" },
  children: { flex: 1, alignSelf: "stretch", alignItems: "center" },
});
