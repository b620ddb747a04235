/*
 * Draws one entry of the device chooser in one of three shapes and passes its ticks to the store's
 * selection. An entry with loops becomes a panel of loop rows without a tick of its own; one with
 * members becomes a panel whose title carries the tick; the rest are bare rows. `Tick` is an
 * observer, so a change of the selection redraws it without the panel around it.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { View } from "react-native";
import { DeviceChoice } from "../../base/widget/list/DeviceChoice";
import { ExpandPanel } from "../../base/widget/list/ExpandPanel";
import { elementKey } from "../../base/store/Selection";
import { findDevice } from "./findDevice";
import type { BindableDevice, Findable, Listed, WidgetDeviceEntry } from "./records";
import { loopsOf, type SelectDeviceSource } from "./SelectDeviceStore";
import { screenSetting } from "./strings";

interface DeviceEntryProps {
  store: SelectDeviceSource;
  entry: WidgetDeviceEntry;
  width: number;
}

/** A device; a light group, chosen as one, above its lamps; or the name of a bus controller above its loops. */
export function DeviceEntry(props: DeviceEntryProps) {
  const { store, entry, width } = props;
  const loops = loopsOf(entry);
  const members = entry.lightMembers ?? [];
  const panel = {
    show: entry.show,
    borderBottom: true,
    itemWidth: width,
    onExpand: () => store.onExpandPressed(entry, true),
    onShrink: () => store.onExpandPressed(entry, false),
  };
  if (loops.length > 0)
    return (
      <ExpandPanel {...panel} IsBus item={{ deviceNickName: entry.masterLoopNickName }}>
        <View>
          {loops.map((loop) => (
            <Tick key={elementKey(loop)} {...props} device={loop} isInPanel />
          ))}
        </View>
      </ExpandPanel>
    );
  // Loops were tested first, so an entry with both loops and members shows its loops.
  if (members.length === 0) return <Tick {...props} device={entry} />;
  return (
    <ExpandPanel<never, Listed & Findable>
      {...panel}
      IsGroup
      item={{ subDevices: members }}
      titlePanel={() => <Tick {...props} device={entry} isInPanel />}
      hidesFind={!canBeFound(entry)}
      onTest={findDevice}
    />
  );
}

/** Holds for its loops and members too. */
const canBeFound = ({ thingProperty }: WidgetDeviceEntry) => thingProperty !== null;

const Tick = observer(function Tick(props: DeviceEntryProps & { device: BindableDevice; isInPanel?: boolean }) {
  // `device` is what the row ticks, `entry` the record it belongs to; for a plain device or a
  // group's title they are the same object. The find button goes by the entry, so a loop with a
  // property of its own still has no button when the entry's `thingProperty` is null.
  const { store, entry, device, width, isInPanel } = props;
  return (
    <DeviceChoice
      width={width}
      picture={device.icon ?? undefined}
      name={device.nickName}
      room={device.roomName}
      isChosen={store.selection.isChosen(device)}
      isInset={device !== entry}
      borderBottom={!isInPanel}
      onChoose={() => store.selection.toggle(device)}
      buttonText={canBeFound(entry) ? screenSetting.find : undefined}
      onButton={() => findDevice(device)}
    />
  );
});
