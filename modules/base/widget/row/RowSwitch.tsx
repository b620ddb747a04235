/*
 * Ends a row with a switch; both parts read the same props.
 */
import * as React from "react";
import { SwitchEnd, type SwitchEndProps } from "./rightEnds";
import { RowBase, type RowBaseProps } from "./RowBase";

export function RowSwitch(props: RowBaseProps & SwitchEndProps) {
  return (
    <RowBase {...props}>
      <SwitchEnd {...props} />
    </RowBase>
  );
}
