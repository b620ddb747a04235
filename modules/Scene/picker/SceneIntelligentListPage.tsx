import type * as React from "react";
import { CommonModal } from "../../base/plugin/CommonModal";
import { type ConditionParams, handOverConditions } from "../editor/handOver";
import { FLOWTYPE } from "../model/constants";
import { ValueSheets } from "../values/ValueSheets";
import type { Entry } from "./entries";
import { PickerPage } from "./PickerPage";
import { strings } from "./strings";

/** Chooses the one device that an automation waits for, and then its value. */
export class SceneIntelligentListPage extends PickerPage<ConditionParams> {
  protected override load(): void {
    this.store.getDeviceList(FLOWTYPE.CONDITION, this.props.route.params.sceneType);
  }

  protected override confirm(): void {
    const { lampList, SelectedDevices, values } = this.store;
    const [device] = SelectedDevices;
    if (device) values.editCondition(device, (conditions) => handOverConditions(this.props, conditions));
    else CommonModal.showShort(lampList.value.length === 0 ? strings.no_fill_device_str : strings.choose_device);
  }

  /** One tick in all: a lamp has it in its own row, not in those of its groups. */
  override isTicked(entry: Entry, isMember: boolean): boolean {
    const { store } = this;
    return !entry.members && store.selection.isChosen(entry) && !(isMember && store.standsAlone(entry));
  }

  override onSelect(entry: Entry): void {
    if (!entry.members) this.store.selectOnly(entry);
    else if (!this.store.isUnfolded(entry)) CommonModal.showShort(strings.onlyOne);
  }

  /** A sheet that is still on its way must not open over another page. */
  override onBlur(): void {
    this.store.values.clearData();
  }

  override onCustomizeView(): React.ReactNode {
    return this.holds(this.store) && <ValueSheets editor={this.store.values} />;
  }
}
