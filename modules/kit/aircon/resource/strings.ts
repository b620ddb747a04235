/**
 * Holds the wording of the air conditioner controls, as fixed texts and as functions that put a
 * value in; onOff stands before the object because antifreezeNow calls it too.
 */
const onOff = (isOn: boolean) => (isOn ? "开启" : "关闭");

export const strings = {
  onOff,
  power: "开关",
  temperature: "温度",
  warmer: "调高温度",
  cooler: "调低温度",
  atMax: "已调到最大温度",
  atMin: "已调到最小温度",
  setTemperature: "温度调节",
  temperatureNow: (degrees: number) => `当前温度 ${degrees}°C`,
  setMode: "模式调节",
  modeNow: (mode: string) => `当前模式 ${mode}`,
  setSpeed: "风速调节",
  speedNow: (speed: string) => `当前风速 ${speed}`,
  /** The header's line. */
  withWind: (first: string, speed: string) => `${first} ｜ ${speed}风`,
  antifreezeNow: (isOn: boolean) => `防冻模式：${onOff(isOn)}`,
};
