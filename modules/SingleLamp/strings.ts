/**
 * Titles of the power button, each naming the action.
 */
export const strings = { turnOn: "开灯", turnOff: "关灯" };
