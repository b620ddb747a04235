/*
 * Lets the user move a device to another gateway. Opening the page gives the store the route's
 * parameters and loads the gateways; a tap on one sets the store's selection, which the tick and
 * the title's colour both follow. The right-hand text has the store make the change, and the store
 * is also given the caller's callback.
 */
import type * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../resource/colors";
import { strings } from "../../resource/strings";
import type { ChangeGatewayStore } from "../../store/ChangeGatewayStore";
import { DeviceChoice } from "../../widget/list/DeviceChoice";
import { GroupDeviceList } from "../../widget/list/GroupDeviceList";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { LoadView } from "../../widget/state/LoadView";
import { BasePage } from "../BasePage";

interface Stores {
  common: { ChangeGatewayStore: typeof ChangeGatewayStore };
}

/**
 * Handed whole to the store's initData, so these names are part of what the store reads.
 */
interface Params {
  iotId: string;
  /** The gateway that carries the device now; empty when none does. */
  gatewayId: string;
  changeGatewayCallback?: (gateway: { iotId: string; nickName: string }) => void;
}

/** "更换网关" of a device. The page stays open after a change. */
export class ChangeGatewayPage extends BasePage<Stores, Params> {
  private readonly store = this.props.common.ChangeGatewayStore;

  /**
   * The selection decides the colour alone: onRightPress calls the store whether or not a gateway
   * is selected.
   */
  override navigationOptions(): NavigationBarProps {
    return {
      title: strings.changeGateway.title,
      rightText: strings.changeGateway.change,
      rightTextStyle: this.store.selectGateWay.iotId ? styles.change : styles.off,
    };
  }

  override onOpen(): void {
    // The order counts: initData puts the device and its present gateway into the store before the
    // list is requested.
    this.holdStore(this.store, () => {
      this.store.initData(this.props.route.params);
      void this.store.getGateWayList();
    });
  }

  /**
   * The page doesn't wait for the result and doesn't navigate; the callback may be undefined, as
   * the parameter is optional.
   */
  override onRightPress(): void {
    void this.store.changeGateWay(this.props.route.params.changeGatewayCallback);
  }

  override renderContent(): React.ReactNode {
    return <LoadView of={this.store.gateWayList}>{() => this.renderGateways()}</LoadView>;
  }

  /**
   * A gateway is ticked by comparing iotId, not the object, so the tick holds even if the list is
   * loaded anew with fresh objects.
   */
  private renderGateways(): React.ReactNode {
    const { store } = this;
    return (
      <GroupDeviceList
        deviceList={store.gateWayList.value}
        showBottom={false}
        contentInsetBottom={0}
        customDeviceItem={(gateway, width) => (
          <DeviceChoice
            width={width}
            picture={gateway.iconUrl}
            name={gateway.nickName}
            room={gateway.roomName}
            isChosen={gateway.iotId === store.selectGateWay.iotId}
            onChoose={() => store.setSelectGateWay(gateway)}
          />
        )}
      />
    );
  }
}

const styles = StyleSheet.create({
  change: { color: colors.colorTheme },
  off: { color: colors.colorFontRemark },
});
