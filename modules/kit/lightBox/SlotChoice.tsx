/*
 * Adapts the general `SelectionList` to devices that may go into a slot. It says how an entry is
 * drawn and when it can be searched for; rooms, selection and other list props pass through
 * untouched.
 */
import * as React from "react";
import type { RoomOfDevices } from "../../base/store/withAllRooms";
import type { GroupDeviceListProps } from "../../base/widget/list/GroupDeviceList";
import type { Selection } from "../../base/store/Selection";
import { type EntryLook, SelectionList } from "../lampGroup/SelectionList";
import type { SlotEntry } from "./slots";

interface SlotChoiceProps extends Omit<Partial<GroupDeviceListProps<SlotEntry>>, "deviceList"> {
  rooms: readonly RoomOfDevices<SlotEntry>[];
  selection: Selection<SlotEntry>;
  /** "查找" was tapped. */
  find: (device: SlotEntry) => unknown;
}

/** The devices that fit a slot, room by room. */
export function SlotChoice({ find, ...list }: SlotChoiceProps) {
  // A member can be searched for even without `hasSearchButton`; other entries need that flag, or
  // they get no handler.
  const lookOf = (entry: SlotEntry, isMember?: boolean): EntryLook => ({
    picture: entry.purposeImage,
    name: entry.nickName,
    room: entry.roomName,
    onFind: isMember || entry.hasSearchButton ? () => void find(entry) : undefined,
  });
  // `list` is spread last, so a caller's own value wins over these defaults.
  return <SelectionList lookOf={lookOf} startsFolded findsWhole {...list} />;
}
