/*
 * The scene's texts, with those of the pickers laid over them.
 */
import { strings as scene } from "../resource";

export const strings = {
  ...scene,
  no_fill_device_str: "没有符合条件的设备，请先添加",
  deviceRoomChoose: "请选择场景所需设备",
  devicesOf: (room: string) => `${room}设备列表`,
  onlyOne: "只可以选择单个设备",
};
