/*
 * Shows the devices that the store offers for one gateway and hands the tapped one back to that
 * store. Opening the page ties it to the store and asks for the list that belongs to the gateway
 * in the route; LoadView passes the loaded list on to the rows. A tap calls the store and does not
 * navigate, so what changes on the screen afterwards comes through the store's devices.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import type { AvailableDevice } from "../../cloud/api/gateway";
import { scale } from "../../resource/dimens";
import { strings } from "../../resource/strings";
import type { GatewayAddDeviceStore } from "../../store/GatewayAddDeviceStore";
import { PageList } from "../../widget/layout/PageScroll";
import { RowText } from "../../widget/row/RowText";
import { LoadView } from "../../widget/state/LoadView";
import { BasePage } from "../BasePage";
import type { FromLaunch } from "../routes";

interface Stores {
  common: { GatewayAddDeviceStore: typeof GatewayAddDeviceStore };
}

/** Devices that can move under a gateway: a tap moves one, and the page stays open for the next. */
export class GatewayAddSubDevice extends BasePage<Stores, FromLaunch<{ iotId: string }>> {
  protected override readonly pageTitle = strings.gatewayAddSubDevice.title;

  private readonly store = this.props.common.GatewayAddDeviceStore;

  override onOpen(): void {
    // This iotId is the gateway's; the one that a row sends on a tap is the device's own.
    this.holdStore(this.store, () => this.store.getDeviceList(this.props.route.params.iotId));
  }

  /**
   * An arrow field keeps its this when the list calls it without the page.
   */
  private readonly renderRow = ({ item }: { item: AvailableDevice }) => (
    <RowText
      leftIcon={{ uri: item.productImageUrl }}
      leftIconStyle={styles.picture}
      leftTitle={item.deviceNickName}
      leftTitleStyle={styles.name}
      leftRemarkText={item.overview}
      hiddenRightRowIcon
      onPressEvent={() => void this.store.addSubDevice(item.iotId)}
    />
  );

  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.store.devices}>
        {(devices) => <PageList data={devices} renderItem={this.renderRow} keyExtractor={({ iotId }) => iotId} />}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({
  picture: { width: scale(32), height: scale(32), marginRight: scale(12) },
  name: { fontWeight: "bold" },
});
