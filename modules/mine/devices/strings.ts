/*
 * Holds the device pages' texts; keys after the spread replace shared ones.
 */
import { strings as base } from "../../base/resource/strings";

export const strings = {
  ...base,
  unknownFamily: "我的家",
  switchFamily: "切换家庭",
  replace: "设备替换",
  renamed: "修改成功",
  noPermission: "暂无权限",
  deleteDevice: { title: "删除设备", message: "将从列表中删除该设备，以及该设备对应的关联配置" },
};
