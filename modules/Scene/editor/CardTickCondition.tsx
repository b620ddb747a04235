import * as React from "react";
import { CardBase, type CardBaseProps } from "../../base/widget/row/CardBase";
import { ArrowEnd, type ArrowEndProps } from "../../base/widget/row/rightEnds";
import { scale } from "../resource";
import { SummaryLines } from "./SummaryLines";

/** The card of a condition or of the effective time. It ends in an arrow, unless it is given another picture. */
export class CardTickCondition extends CardBase<CardBaseProps & ArrowEndProps & { lines?: string[] }> {
  override customComponent() {
    const { lines = [], rightIcon } = this.props;
    return (
      <>
        <SummaryLines lines={lines.filter(Boolean)} />
        <ArrowEnd {...this.props} size={scale(rightIcon ? 20 : 16)} />
      </>
    );
  }
}
