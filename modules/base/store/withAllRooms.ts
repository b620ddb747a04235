import { partition } from "es-toolkit/array/partition";
import { listOf } from "../cloud/answers";

/** A room of a chooser, with the devices that can be chosen there. */
export interface RoomOfDevices<Device> {
  roomName: string;
  roomId: number;
  roomDevices: readonly Device[];
}

/**
 * The cloud's rooms, behind one that holds the devices of all. `field` is where the cloud keeps a room's devices;
 * `comesFirst` names those that lead in the room of all.
 */
export function withAllRooms<Field extends string, Device>(
  rooms:
    | readonly ({ roomName: string; roomId: number } & { [F in Field]?: readonly Device[] | null })[]
    | null
    | undefined,
  field: Field,
  comesFirst: (device: Device) => boolean = () => false,
): RoomOfDevices<Device>[] {
  const own = listOf(rooms).map((room) => ({ ...room, roomDevices: listOf<Device>(room[field]) }));
  const all = own.flatMap((room) => room.roomDevices);
  return [{ roomName: "全部房间", roomId: -1, roomDevices: partition(all, comesFirst).flat() }, ...own];
}
