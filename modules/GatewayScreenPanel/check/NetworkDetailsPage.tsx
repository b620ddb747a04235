/*
 * Fills the check row of the shared network page with a card that opens the packet loss page, and
 * leaves the rest as inherited.
 */
import type * as React from "react";
import { CardText } from "../../base/widget/row/CardText";
import { NetworkDetailsPage as Shared } from "../../kit/gateway/NetworkDetailsPage";
import { strings } from "../resource/strings";

export class NetworkDetailsPage extends Shared {
  protected override renderCheckRow(): React.ReactNode {
    const open = () => this.props.navigation.navigate("PacketLossRatePage");
    return <CardText leftTitle={strings.check.title} title={strings.check.open} onPressEvent={open} />;
  }
}
