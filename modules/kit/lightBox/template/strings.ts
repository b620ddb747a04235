/*
 * Texts for the template list, its editor and the choosers. Shared words come from the base and
 * lamp group strings, so a change there shows here too. Texts for the stages of one action sit
 * together.
 */
import { strings as base } from "../../../base/resource/strings";
import { strings as group } from "../../lampGroup/strings";

/**
 * The list's tests spell several of these out, such as 删除成功, and must change with them.
 */
export const strings = {
  sure: base.sure_string,
  save: base.save,
  /** The list. */
  title: "光效模板",
  edit: "编辑",
  done: "完成",
  add: "添加",
  addTemplate: "添加模板",
  default: "默认",
  linkFailed: "连接失败",
  delete: "删除",
  deleteQuestion: "是否要删除灯组模版",
  deleting: { doing: "正在删除", done: "删除成功", failed: "删除失败" },
  /** The editor. */
  addDevice: "添加设备",
  added: "添加成功",
  isBusy: group.isBusy,
  binding: { doing: "正在绑定", done: "绑定成功" },
  removing: { doing: group.removing, done: "移除成功", failed: group.releasing.failed },
  saving: { doing: "正在保存", done: "保存成功", failed: "保存失败" },
  nameHint: "请输入光效模版名称",
  nameIsEmpty: "名称不可以为空",
  /** The choosers. */
  chooseDevice: "选择设备",
  nextStep: group.nextStep,
  chooseTemplate: "选择灯组模板",
  chooseScreenFirst: "请先选择大屏",
  chooseTemplateFirst: "请先选择灯组模版",
};
