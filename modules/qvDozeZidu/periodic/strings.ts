/**
 * Chinese texts for the periodic password screens; askDelete builds its question around the name
 * it is given.
 */
export const strings = {
  title: "周期性密码",
  none: "您尚未创建周期性密码…",
  add: "添加",
  askDelete: (name: string) => `是否删除${name}`,

  addTitle: "添加周期性密码",
  editTitle: "编辑周期性密码",
  passName: "密码名称",
  repeat: "重复",
  startTime: "开始时间",
  endTime: "结束时间",
  emptyName: "名称不可为空",
  noEmoji: "不能输入emoji哦",
  days: "定时条件",
  needsDay: "请先勾选时间",
};
