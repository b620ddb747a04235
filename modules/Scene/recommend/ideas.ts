import { BRAND } from "../../base/constant/brand";

interface Idea {
  /** Said when the home lacks the devices for it. */
  text: string;
  conditionTitle: string;
  actionsTitle: string;
  /** A sensor sets it off, and the user ticks what it switches on. The others switch everything off. */
  needsSensor?: boolean;
}

const on = { actionsTitle: `${BRAND}会帮我打开`, needsSensor: true };
const off = { actionsTitle: `${BRAND}会帮我关闭` };

/** By `flag`: coming home, leaving, going to bed, getting up at night. */
export const IDEAS: Partial<Record<number, Idea>> = {
  1: { ...on, conditionTitle: "当有人开门时", text: "您还没有门磁传感器/智能开关/智能灯" },
  2: { ...off, conditionTitle: "每当我离家时", text: "您还没有智能开关/智能灯" },
  3: { ...off, conditionTitle: "每当我睡觉时", text: "您还没有智能开关/智能灯/智能窗帘" },
  4: { ...on, conditionTitle: "当有人移动时", text: "您还没有人体传感器/智能开关/智能灯" },
};
