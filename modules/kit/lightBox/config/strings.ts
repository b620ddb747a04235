/*
 * Holds the texts of the scheme configuration on top of the base texts; an entry here replaces a
 * base text with the same key.
 */
import { strings as base } from "../../../base/resource/strings";

export const strings = {
  ...base,
  title: "场景配置",
  matchFailed: "匹配失败",
  saving: "正在保存",
  saveFailed: "保存失败",
  chooseDevicesFirst: "请先选择设备",
  askEffectName: "请输入光效名称",
  pushStatus: "场景详情",
  delete: "删除",
  askDelete: "是否删除该场景",
  sure: "确定",
  deleting: "正在删除",
  deleted: "删除成功",
  deleteFailed: "删除失败",
  filled: "已配置",
  fill: "配置设备",
  cannotEdit: "参数不支持编辑",
  // period(5, 10) gives "5-10秒".
  period: (from: number | string, to: number | string) => `${from}-${to}秒`,
  slot: "配置区域",
  next: "下一步",
};
