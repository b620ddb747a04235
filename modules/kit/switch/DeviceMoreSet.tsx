/*
 * Adds the indicator row to the panel's settings page; for a low-power switch the expression is
 * `false`, which React renders as nothing.
 */
import * as React from "react";
import { DeviceMoreSet as PanelMoreSet } from "../../base/page/device/panelPages";
import { IndicatorRow } from "../indicator/IndicatorRow";
import type { SwitchStore } from "./SwitchStore";

export class DeviceMoreSet extends PanelMoreSet<SwitchStore> {
  override renderContentOne(): React.ReactNode {
    const store = this.initData();
    return !store.isLowPower && <IndicatorRow store={store} />;
  }
}
