/*
 * Gathers the texts of the key pages on top of those for lamp groups.
 */
import { strings as base } from "../../base/resource/strings";
import { strings as lampGroup } from "../lampGroup/strings";

/**
 * `multiControl` replaces any inherited entry whole, hence the inner spread of the base's texts.
 */
export const strings = {
  ...lampGroup,
  hasLamp: "已绑定智能灯，不支持多控关联",
  hasPartners: "已多控关联，不支持绑定智能灯",
  /** Lamp binding. */
  chooseDevice: "选择设备",
  createGroup: "创建灯组",
  chosenDevices: (count: number) => `已选择${count}个设备`,
  editGroup: "编辑灯组",
  multiControl: {
    ...base.multiControl,
    none: base.no_data_str,
    tooMany: "最多可同时关联3个开关",
    saving: "开始保存",
    saved: "保存多控关联成功",
    notSaved: "保存多控关联失败",
  },
};
