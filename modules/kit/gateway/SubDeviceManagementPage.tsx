/*
 * Lists the devices behind a gateway from `subDeviceList` in the gateway's store. Each focus has
 * the store fetch the list again, `LoadView` turns the state of that load into a view, and
 * `renderRow` draws a swipeable card for each device. Deleting and finding are left to the store,
 * while adding and moving lead to other pages.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageList } from "../../base/widget/layout/PageScroll";
import { SwipeRow } from "../../base/widget/row/SwipeRow";
import { LoadView } from "../../base/widget/state/LoadView";
import type { GatewaySubDevice } from "./Api";
import { strings } from "./resource/strings";
import type { GatewayStores } from "./stores";
import { SubDeviceCard } from "./SubDeviceCard";

/** The devices that a gateway carries. A visitor can only look at them, and find them. */
export class SubDeviceManagementPage extends BasePage<GatewayStores> {
  private readonly store = this.props.bundleModal.DeviceDetailStore;

  override navigationOptions(): NavigationBarProps {
    const { title, addMore } = strings.subDevices;
    return { title, rightText: this.store.isVisitor() ? undefined : addMore, leftRightWidth: scale(88) };
  }

  /** The pages above add devices and move them away. */
  override onFocus(): void {
    // Not awaited: the outcome, good or bad, reaches the page through `subDeviceList`.
    void this.store.getSubDevices();
  }

  override onRightPress(): void {
    // A visitor gets no text on the right of the bar, yet the role is checked here too, so the
    // rule doesn't depend on how the bar treats a missing text.
    if (!this.store.isVisitor()) this.props.navigation.navigate("GatewayAddSubDevice", { iotId: this.store.iotId });
  }

  /**
   * An arrow function in a field, because the list is handed it bare: `this` stays bound, and the
   * function is the same on every render.
   */
  private readonly renderRow = ({ item }: { item: GatewaySubDevice }) => {
    const { store } = this;
    const { iotId, productImageUrl: uri } = item;
    // An undefined handler is what takes an action away. Deleting and moving hang on the user's
    // role, finding on the device's own `canLookUp`, so a visitor keeps it.
    const mayManage = !store.isVisitor();
    // `iotId` is the device that moves, `gatewayId` the gateway that it would leave.
    const move = () => this.props.navigation.navigate("ChangeGatewayPage", { iotId, gatewayId: store.iotId });
    return (
      <SwipeRow viewStyle={styles.row} onDelete={mayManage ? () => void store.deleteSubDevice(iotId) : undefined}>
        <SubDeviceCard
          size="big"
          leftIcon={uri ? { uri } : images.default()}
          leftIconStyle={styles.picture}
          leftTitle={item.nickName}
          leftTitleLines={2}
          leftRemarkText={item.overview}
          isOnline={item.status === "ONLINE"}
          onFind={item.canLookUp ? () => void store.lookUpDevice(iotId) : undefined}
          onPressEvent={mayManage ? move : undefined}
        />
      </SwipeRow>
    );
  };

  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.store.subDeviceList}>
        {(devices) => <PageList data={devices} renderItem={this.renderRow} keyExtractor={({ iotId }) => iotId} />}
      </LoadView>
    );
  }
}

const styles = StyleSheet.create({
  row: { alignSelf: "center", marginTop: dimens.upAndDownSpacing, borderRadius: dimens.borderRadius },
  picture: { width: scale(44), height: scale(44) },
});
