import type { Device } from "../home/Device";
import type { Home } from "../home/Home";

/** Rooms that have one of these devices, with the records of their devices under `field`. */
export const byRoom = <Field extends string, T>(
  home: Home,
  devices: Device[],
  field: Field,
  record: (d: Device) => T,
) =>
  home.rooms.flatMap(({ id, name }) => {
    const inRoom = devices.filter((device) => device.element().roomId === id);
    return inRoom.length > 0 ? [{ roomId: id, roomName: name, [field]: inRoom.map(record) }] : [];
  });

export const placeOf = (device: Device) => ({
  iotId: device.iotId,
  nickName: device.nickName,
  roomName: device.home.room(device.element().roomId).name,
});
