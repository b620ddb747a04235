import { listOf } from "../../base/cloud/answers";
import type { ChooserRoom } from "../../base/widget/list/GroupDeviceList";
import { isWholeHome, type SceneDevice, type SceneDeviceRoom } from "../model/devices";
import { textOf } from "../model/items";

/** A row of the pickers. */
export interface Entry {
  kind: "element" | "group" | "bus";
  /** The same in every room and group that lists it. */
  key: string;
  device: SceneDevice;
  /** The lamps of a group, the loops of a track light; absent where there are none. */
  members?: Entry[];
}

/** Its `roomId` is its place in the list. */
export type PickerRoom = ChooserRoom<Entry> & { isWholeHome: boolean };

const element = (device: SceneDevice): Entry => ({
  kind: "element",
  key: `${device.iotId} ${device.specifiedIdentifier || device.identifier}`,
  device,
});

function header(kind: Entry["kind"], id: unknown, device: SceneDevice, members?: SceneDevice[] | null): Entry {
  const entries = listOf(members).map(element);
  return { kind, key: `${kind} ${textOf(id)}`, device, members: entries.length > 0 ? entries : undefined };
}

/** First what unfolds, then the single devices, and last the groups without lamps. */
export function roomOf(room: SceneDeviceRoom, index: number): PickerRoom {
  const groups = listOf(room.lightGroups).map(({ lights, lightGroupName: nickName, imageUrl, ...group }) =>
    header("group", group.lightGroupId, { ...group, nickName, purposeImageUrl: imageUrl }, lights),
  );
  const buses = listOf(room.kelvoDeviceVos).map((bus) => header("bus", bus.iotId, bus, bus.kelvoLoopVos));
  return {
    roomId: index,
    roomName: textOf(room.roomName),
    isWholeHome: isWholeHome(room),
    roomDevices: [
      ...groups.filter(({ members }) => members),
      ...buses,
      ...listOf(room.normalDevices).map(element),
      ...groups.filter(({ members }) => !members),
    ],
  };
}
