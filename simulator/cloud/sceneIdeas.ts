/*
 * Builds a proposed scene from the devices a home has and returns it as a template, without adding
 * it to the home. The flag picks an idea, and whether that idea has a sensor decides the mode, the
 * conditions and whether lights go on or off.
 */
import type { RecommendSceneTemplate } from "../../modules/Scene/cloud";
import type { Home } from "../home/Home";
import { lightsOf, mainElement, setTo, whenAlarmed } from "../home/sceneItems";
import { picture } from "../pictures";
import { Refusal } from "./area";

/** By flag. One with a sensor switches the lights on by itself; the others switch them off, by hand. */
const IDEAS: Partial<Record<number, { name: string; cover: string; desc: string; sensor?: string }>> = {
  1: { name: "回家", cover: "home", desc: "推门而入，灯已为你亮起", sensor: "DoorStatus" },
  2: { name: "离家", cover: "leave", desc: "出门点一下，全屋的灯都关好" },
  3: { name: "晚安", cover: "night", desc: "关灯，合上窗帘，安心入睡" },
  4: { name: "起夜", cover: "relax", desc: "夜里起身，不必摸黑找开关", sensor: "HumanActivity" },
};

/** A scene that the cloud proposes, made of the home's own devices. */
export function recommendation(flag: number, home: Home): RecommendSceneTemplate {
  const idea = IDEAS[flag];
  // A flag that is not a number becomes NaN, finds no idea and is refused here too.
  if (!idea) throw new Refusal(404, "推荐场景不存在");
  const { name, cover, desc, sensor } = idea;
  // Matches the id of a device's main element, and gives an empty list when the home has no such
  // device.
  const having = (property: string) => home.devices.filter((it) => it.element().id === property).map(mainElement);
  // Each key becomes a separate action, so a device with two elements adds two.
  const keys = home.devices
    .filter(({ product }) => product.bundle === "ZeroFire")
    .flatMap((device) => device.elements.map(({ id }) => ({ device, elementId: id })));
  const curtains = flag === 3 ? having("CurtainPosition") : [];
  // Flag 1 has a sensor: mode 3, conditions from the door sensors, `PowerSwitch` set to 1. Flag 2
  // has none: mode 1, no conditions, `PowerSwitch` set to 0. Flag 3 is like 2 and also moves
  // curtains to position 0.
  return {
    name,
    desc,
    icon: picture(`scene/${cover}`),
    enable: true,
    mode: sensor ? 3 : 1,
    rule: 1,
    iotId: "",
    identifier: "",
    conditions: sensor ? having(sensor).map(whenAlarmed) : undefined,
    actions: [
      ...[...lightsOf(home), ...keys].map((element) => setTo(element, "PowerSwitch", sensor ? 1 : 0)),
      ...curtains.map((curtain) => setTo(curtain, "CurtainPosition", 0, "0%")),
    ],
  };
}
