/*
 * Draws an entry of the lamp list and passes its taps to GroupAddDeviceStore, which does the work
 * and keeps the choice. The page holds no state of its own: a plain row's mark is the entry's
 * selected field, which the store changes after the group has really changed.
 */
import type * as React from "react";
import { DeviceChoice } from "../../../base/widget/list/DeviceChoice";
import { ExpandPanel } from "../../../base/widget/list/ExpandPanel";
import { ChoicePage } from "../../lampGroup/ChoicePage";
import type { BindLampEntry } from "../Api";
import { strings } from "../resource";
import type { LampStores } from "../stores";
import type { GroupAddDeviceStore } from "./GroupAddDeviceStore";

/** Adds lamps to the panel's light group, and takes them out. */
export class GroupAddDevicePage extends ChoicePage<LampStores, BindLampEntry> {
  protected override readonly pageTitle = strings.addMembers;

  override initData(): GroupAddDeviceStore {
    return this.props.lamp.GroupAddDeviceStore;
  }

  override drawEntry(entry: BindLampEntry, width: number): React.ReactElement {
    const toggle = (lamp: BindLampEntry) => void this.initData().toggle(lamp);
    const find = (lamp: BindLampEntry) => void this.initData().find(lamp);
    // A controller isn't a member itself, but its loops are, each chosen separately. The panel's
    // handlers therefore take the lamp as an argument, while the plain row below calls the same
    // two with its own entry.
    if (entry.kelvo) {
      const loops = { item: entry, selectName: "selected", onSelect: toggle, onTest: find };
      return <ExpandPanel IsBus {...loops} itemWidth={width} borderBottom />;
    }
    return (
      <DeviceChoice
        width={width}
        picture={entry.icon}
        name={entry.deviceNickName}
        room={entry.roomName}
        isChosen={entry.selected}
        onChoose={() => toggle(entry)}
        buttonText={strings.search}
        onButton={() => find(entry)}
      />
    );
  }
}
