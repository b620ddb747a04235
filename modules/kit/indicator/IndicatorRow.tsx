/*
 * Draws the switch for a device's indicator light. As a MobX observer it follows the store: a
 * press only asks for the opposite value, and `switchValue` changes once the store has it
 * confirmed.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardSwitch } from "../../base/widget/row/CardSwitch";
import type { IndicatorStore } from "./IndicatorStore";

/**
 * Any store with these three members fits; it needn't extend `IndicatorStore`.
 */
type Indicator = Pick<IndicatorStore, "isVisitor" | "indicatorLight" | "changeIndicatorLight">;

/** The switch of the indicator light, for "更多设置". A visitor has none. */
export const IndicatorRow = observer(function IndicatorRow({ store }: { store: Indicator }) {
  if (store.isVisitor()) return null;
  return (
    <CardGroup>
      <CardSwitch
        leftTitle="指示灯管理"
        switchValue={store.indicatorLight !== 0}
        switchOnPressEvent={() => void store.changeIndicatorLight(store.indicatorLight ? 0 : 1)}
      />
    </CardGroup>
  );
});
