/*
 * Holds the texts of the track-light pages on top of those shared by the light kit.
 */
import { strings as light } from "../kit/light/resource/strings";

/**
 * The shared texts are spread first, so a key that is repeated below replaces the shared one.
 */
export const strings = {
  ...light,
  /** The loop panel. */
  summary: (lights: number, room: string) => `灯具数量(${lights}) | ${room}`,
  adjust: "调整光色",
  loopSettings: "更多设置",
  find: "查找",
  notFound: "查找失败",
  moving: "同步设备",
  moved: "同步成功",
  notMoved: "同步失败",
  tooManyLoops: "回路数量已达上限, 合并部分回路再试",
  tooManyLights: "灯具数量已达上线，移除部分设备再试",
  rename: "修改名称",
  askName: "请输入设备名称",
  renamed: "更新成功",
  notRenamed: "更新失败",
  /** The light of one loop. */
  lightTitle: "调整色光",
  modeRuns: "执行成功",
  savingColor: "开始保存",
  colorSaved: "收藏成功 ",
  colorNotSaved: "收藏失败",
  /** Settings. */
  notSent: "发送失败",
  // Written with a space, 回路 1, unlike 回路1 on the loop cards.
  loop: (loopNum: number) => `回路 ${loopNum}`,
  colorCount: (count: number) => `${count} 个`,
};
