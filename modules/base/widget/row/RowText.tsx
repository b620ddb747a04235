/*
 * Ends a row with an arrow of `scale(20)` and, on demand, a red point.
 */
import * as React from "react";
import { scale } from "../../resource/dimens";
import { ArrowEnd, type ArrowEndProps } from "./rightEnds";
import { RowBase, type RowBaseProps } from "./RowBase";

export function RowText(props: RowBaseProps & ArrowEndProps) {
  return (
    <RowBase {...props}>
      <ArrowEnd {...props} size={scale(20)} />
    </RowBase>
  );
}
