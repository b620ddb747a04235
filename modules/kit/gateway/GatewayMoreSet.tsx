/*
 * Adds one card group to the common settings page: the bundle's own rows, then the network row.
 * Text and target of that row both depend on whether the gateway is online.
 */
import type * as React from "react";
import { BaseMore } from "../../base/page/device/BaseMore";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import type { GatewayStore } from "./GatewayStore";
import { strings } from "./resource/strings";
import { type GatewayStores, openWifiPage } from "./stores";

/** "更多设置" of a gateway. */
export class GatewayMoreSet<Gateway extends GatewayStore> extends BaseMore<GatewayStores<Gateway>, Gateway> {
  /**
   * Only hands out the store and loads nothing, so rendering and presses can call it repeatedly.
   */
  override initData(): Gateway {
    return this.props.bundleModal.DeviceDetailStore;
  }

  /** A bundle's own rows, each with a key, above "网络连接". A visitor sees none of them. */
  protected ownRows(): React.ReactNode[] {
    return [];
  }

  /**
   * Reads the status at the press, not at the last render: online leads to the network details,
   * offline to the Wi-Fi page.
   */
  private readonly openNetwork = (): void => {
    if (this.initData().isOnline) this.props.navigation.navigate("NetworkDetailsPage");
    else void openWifiPage(this.props);
  };

  override renderContentOne(): React.ReactNode {
    const { isVisitor, signalText } = this.initData();
    // Returns before `ownRows` is called, so an override needs no visitor check.
    if (isVisitor()) return null;
    return (
      <CardGroup>
        {this.ownRows()}
        <CardText leftTitle={strings.network.title} title={signalText} onPressEvent={this.openNetwork} />
      </CardGroup>
    );
  }
}
