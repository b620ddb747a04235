/*
 * Shows a gateway with its sub-devices as one big card, and keeps the banner from visitors even
 * where `GatewayPage` would show it.
 */
import type * as React from "react";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardText } from "../base/widget/row/CardText";
import { type Entry, GatewayPage } from "../kit/gateway/GatewayPage";

export class DeviceDetailPage extends GatewayPage {
  protected override showsBanner(): boolean {
    return super.showsBanner() && !this.initData().isVisitor();
  }

  protected override renderCards(subDevices: Entry): React.ReactNode {
    return (
      <CardGroup>
        <CardText size="big" {...subDevices} />
      </CardGroup>
    );
  }
}
