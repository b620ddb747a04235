/**
 * Holds the Chinese texts of the curtain pages; the entries that are functions build a number or
 * noun into the phrase.
 */
export const strings = {
  curtain: "窗帘",
  opening: "开合度",
  openedBy: (percent: number) => `窗帘打开 ${percent}%`,
  angle: "旋转角度",
  degrees: (angle: number) => `${angle}度`,
  less: (what: string) => `减小${what}`,
  more: (what: string) => `增大${what}`,
  flipTip: "窗帘打开1%-89%时角度旋转可调36-144度",
  confirmModalTile: "提示",
  confirmModalString: "旋转角度被窗帘开合度限制，如果继续保存，将设置为固定的角度值90°",
};
