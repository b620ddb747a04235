import { listOf } from "../../base/cloud/answers";
import type { SlotDevice, SlotDeviceRoom } from "../../base/cloud/api/lightBox";
import type { RoomOfDevices } from "../../base/store/withAllRooms";
import { findDevice } from "../lampGroup/findDevice";
import { elementKey, type SelectionRules } from "../../base/store/Selection";

/** A row of a picker. Only groups and controllers have `members`: a loop carries the same flag as its controller. */
export type SlotEntry = SlotDevice & { members?: SlotDevice[] };

const withMembers = (entry: SlotDevice): SlotEntry => ({ ...entry, members: listOf(entry.boxLightMembers) });

/** In each room the light groups, then the controllers, then single devices. */
export const slotRooms = (rooms?: readonly SlotDeviceRoom[] | null): RoomOfDevices<SlotEntry>[] =>
  listOf(rooms).map(({ roomName, roomId, lightGroups, kelvo, devices }) => ({
    roomName,
    roomId,
    roomDevices: [...[...listOf(lightGroups), ...listOf(kelvo)].map(withMembers), ...listOf(devices)],
  }));

/** Groups and controllers follow their members; one without any is locked. */
export const slotRules = (isLocked: (device: SlotDevice) => boolean): SelectionRules<SlotEntry> => ({
  keyOf: elementKey,
  membersOf: ({ members }) => (members?.length ? members : undefined),
  isLocked: (entry) => entry.members?.length === 0 || isLocked(entry),
});

/** Makes the device show itself. */
export function findSlotDevice(device: SlotDevice, isLinked: boolean): Promise<void> {
  const { searchProperty: search } = device;
  return findDevice({ isLinked }, device, search && { name: search.identifier, value: search.value });
}
