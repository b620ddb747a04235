import { isNil } from "es-toolkit/predicate/isNil";
import { omitBy } from "es-toolkit/object/omitBy";
import { listOf, recordOf } from "../base/cloud/answers";
import type { DeviceRoom, HomeData, RoomDevice, RoomLight } from "./cloud";

// Readers for the lists of the tabs. The cloud writes null for what it lacks; cards get no null, and no missing name.

export type Answered<Item> = readonly (Item | null)[] | null | undefined;

/** The records of a list, each with `defaults` for the fields that it lacks. */
export function recordsOf<Item extends object>(list: Answered<Item>, defaults?: Partial<NoInfer<Item>>): Item[] {
  return listOf(list).map((item) => ({ ...defaults, ...omitBy(recordOf(item), isNil) }) as Item);
}

const DEVICE = { nickName: "", property: {} };

export const readDeviceRooms = (rooms: Answered<DeviceRoom>): DeviceRoom[] =>
  recordsOf(rooms, { roomName: "" }).map((room) => ({
    ...room,
    deviceList: recordsOf<RoomDevice>(room.deviceList, DEVICE),
  }));

const readRoomLights = (rooms: Answered<RoomLight>): RoomLight[] =>
  recordsOf(rooms, { roomName: "", status: 0 }).map((room) => ({
    ...room,
    deviceList: recordsOf(room.deviceList, { ...DEVICE, elementIdentifier: "" }),
  }));

export const readHome = (home: Partial<HomeData> | null | undefined): HomeData => ({
  sceneList: recordsOf(home?.sceneList, { name: "" }),
  roomLightList: readRoomLights(home?.roomLightList),
});
