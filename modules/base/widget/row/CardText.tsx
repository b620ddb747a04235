/*
 * Ends a card with an arrow and an optional red point; the arrow is `scale(16)` wide and high.
 */
import * as React from "react";
import { scale } from "../../resource/dimens";
import { CardBase, type CardBaseProps } from "./CardBase";
import { ArrowEnd, type ArrowEndProps } from "./rightEnds";

export class CardText extends CardBase<CardBaseProps & ArrowEndProps> {
  override customComponent() {
    return <ArrowEnd {...this.props} size={scale(16)} />;
  }
}
