/*
 * Connects a list of rooms with a Selection: the list asks whether a room is chosen, and ticks go
 * straight to the selection, which alone keeps the state. The selection's rules also decide the
 * shape of a row. An entry without members is a single tick; one with members becomes a panel,
 * with its own tick as the title and one inset tick for each member.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { View } from "react-native";
import type { RoomOfDevices } from "../../base/store/withAllRooms";
import { strings } from "../../base/resource/strings";
import { DeviceChoice } from "../../base/widget/list/DeviceChoice";
import { ExpandPanel } from "../../base/widget/list/ExpandPanel";
import { GroupDeviceList, type GroupDeviceListProps } from "../../base/widget/list/GroupDeviceList";
import type { Selection } from "../../base/store/Selection";

/** What the row of an entry shows. */
export interface EntryLook {
  picture?: string;
  name?: string;
  room?: string;
  /** Without it the row has no "查找". */
  onFind?: () => void;
}

interface RowProps<Entry> {
  selection: Selection<Entry>;
  /**
   * `isMember` is true for a row inside a panel and undefined for others.
   */
  lookOf: (entry: Entry, isMember?: boolean) => EntryLook;
  /** Entries with members show them only on demand. */
  startsFolded?: boolean;
  /** An entry with members may have "查找" too. */
  findsWhole?: boolean;
}

/**
 * The list's properties are spread last and would replace those set here; these three are left out
 * so that a caller can't cut the list off from the selection.
 */
type ListProps<Entry> = Omit<Partial<GroupDeviceListProps<Entry>>, "deviceList" | "isSelectAll" | "selectAll">;

/** Chooses devices room by room, for a page that saves the choice at the end. Further properties are the list's. */
export function SelectionList<Entry extends object>({
  rooms,
  selection,
  lookOf,
  startsFolded,
  findsWhole,
  ...list
}: RowProps<Entry> & ListProps<Entry> & { rooms: readonly RoomOfDevices<Entry>[] }) {
  // An id that no room has gives an empty list. `selectAll` sets the opposite of the state it is
  // told, so a room that counts as chosen is cleared.
  const entriesOf = (roomId?: number) => rooms.find((room) => room.roomId === roomId)?.roomDevices ?? [];
  return (
    <GroupDeviceList<Entry>
      deviceList={rooms}
      isSelectAll={(roomId) => selection.areChosen(entriesOf(roomId))}
      selectAll={(areChosen, roomId) => selection.set(entriesOf(roomId), !areChosen)}
      customDeviceItem={(entry, width) => {
        const row = { selection, lookOf, findsWhole, width };
        // Only a missing list makes a plain row: an entry with an empty one still gets a panel,
        // with nothing inside.
        const members = selection.rules.membersOf?.(entry);
        if (!members) return <Tick {...row} entry={entry} />;
        return (
          <ExpandPanel show={!startsFolded} borderBottom titlePanel={() => <Tick {...row} entry={entry} isTitle />}>
            <View>
              {members.map((member) => (
                <Tick key={selection.rules.keyOf(member)} {...row} entry={member} isMember />
              ))}
            </View>
          </ExpandPanel>
        );
      }}
      {...list}
    />
  );
}

interface TickProps<Entry> extends RowProps<Entry> {
  entry: Entry;
  width: number;
  isTitle?: boolean;
  isMember?: boolean;
}

/**
 * As an observer of its own, each row tracks what it reads from the selection, apart from the list
 * around it.
 */
const Tick = observer(function Tick<Entry>(props: TickProps<Entry>) {
  const { selection, lookOf, findsWhole, entry, width, isTitle, isMember } = props;
  // `onFind` is taken out because the button has another name for it. A title with `onFind` but
  // without `findsWhole` shows no button, while its members do.
  const { onFind, ...look } = lookOf(entry, isMember);
  return (
    <DeviceChoice
      {...look}
      width={width}
      isChosen={selection.isChosen(entry)}
      isLocked={selection.isLocked(entry)}
      isInset={isMember}
      borderBottom={!isTitle && !isMember}
      onChoose={() => selection.toggle(entry)}
      buttonText={onFind && (findsWhole || !isTitle) ? strings.search : undefined}
      onButton={onFind}
    />
  );
});
