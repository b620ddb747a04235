/*
 * Lists, adds, renames and removes rooms, and gives other routes two helpers that arrange devices
 * by room. Requests with a family id go through `homeOf`; those with only a room id find home and
 * room together through `named`. Refusals are thrown before the home is changed, so a refused
 * request leaves the rooms as they were.
 */
import type { Device } from "../home/Device";
import type { Home } from "../home/Home";
import type { World } from "../home/World";
import { type Area, type CloudRequest, homeOf, Refusal } from "./area";

/**
 * Checked when a room is added: the 30th is still accepted, the 31st is refused.
 */
const MOST_ROOMS = 30;

/** Rooms and their names. */
export const rooms: Area = {
  "GET /v2/rooms": ({ query }, world) => {
    const home = homeOf(query.familyId, world);
    const countIn = (roomId: string) => home.devices.filter((device) => device.element().roomId === roomId).length;
    return home.rooms.map(({ id, name }) => ({ id, roomName: name, deviceCount: countIn(id) }));
  },
  "GET /v1/rooms/:roomId/position": (request, world) => named(request, world).room.position,
  "POST /v1/rooms": ({ body }, world) => {
    const home = homeOf(body.familyId, world);
    // The limit is checked before the name, so a full home gives this answer even for a name that
    // is taken.
    if (home.rooms.length >= MOST_ROOMS) throw new Refusal(100700003, `最多${MOST_ROOMS}个房间`);
    refuseTaken(home, body.roomName);
    home.room(body.roomName);
  },
  "PUT /v1/rooms/:roomId": (request, world) => {
    const { home, room } = named(request, world);
    const { roomName } = request.body as { roomName: string };
    // A room saved under its unchanged name would find itself in the list and be refused as a
    // duplicate.
    if (roomName !== room.name) refuseTaken(home, roomName);
    home.renameRoom(room, roomName);
  },
  "DELETE /v1/rooms/:roomId": (request, world) => {
    const { home, room } = named(request, world);
    home.removeRoom(room);
  },
};

/**
 * The request names no home, so each home is searched in turn and the first match wins; room ids
 * therefore have to differ between homes.
 */
function named({ params }: CloudRequest, { homes }: World) {
  for (const home of homes) {
    const room = home.rooms.find(({ id }) => id === params.roomId);
    if (room) return { home, room };
  }
  throw new Refusal(403, "当前房间不存在");
}

/**
 * The comparison is exact: names that differ in case or in a space count as different.
 */
function refuseTaken(home: Home, roomName: string): void {
  if (home.rooms.some(({ name }) => name === roomName)) throw new Refusal(100700001, "房间名称重复");
}

/** Rooms that have one of these devices, with the records of their devices under `field`. */
export const byRoom = <Field extends string, T>(
  home: Home,
  devices: Device[],
  field: Field,
  record: (d: Device) => T,
) =>
  home.rooms.flatMap(({ id, name }) => {
    // Rooms keep the home's order, and a room without a match is dropped by the empty array. A
    // device whose `roomId` is in none of the home's rooms appears nowhere in the result.
    const inRoom = devices.filter((device) => device.element().roomId === id);
    return inRoom.length > 0 ? [{ roomId: id, roomName: name, [field]: inRoom.map(record) }] : [];
  });

export const placeOf = (device: Device) => ({
  iotId: device.iotId,
  nickName: device.nickName,
  roomName: device.home.room(device.element().roomId).name,
});
