/*
 * Puts a switch at the right end of a card, configured by the card's own props.
 */
import * as React from "react";
import { CardBase, type CardBaseProps } from "./CardBase";
import { SwitchEnd, type SwitchEndProps } from "./rightEnds";

export class CardSwitch extends CardBase<CardBaseProps & SwitchEndProps> {
  override customComponent() {
    return <SwitchEnd {...this.props} />;
  }
}
