import * as React from "react";
import { dimens } from "../../resource/dimens";
import { CardBase, type CardBaseProps } from "./CardBase";
import { ArrowEnd, type ArrowEndProps } from "./rightEnds";

export class CardText extends CardBase<CardBaseProps & ArrowEndProps> {
  override customComponent() {
    return <ArrowEnd {...this.props} size={dimens.scale(16)} />;
  }
}
