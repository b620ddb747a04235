/*
 * Gives a home its lightings, automations and scenes, with actions built from the lights and
 * devices it already has. Devices are found by name, so they must be added first, and the lights
 * are collected once at the start, so a lamp added later is in none of these scenes. The night
 * light is added ahead of the automations because one of them needs its id.
 */
import { SCENETYPE } from "../../modules/base/constant/light";
import { WEEK } from "../../modules/base/util/days";
import type { Item } from "../../modules/Scene/model/items";
import { DEFAULT_TEMPLATE } from "./furnishTemplates";
import type { Home } from "./Home";
import { effectSlots } from "./lightBox/LightEffect";
import { iconOf, schemeNamed } from "./lightBox/schemes";
import { actionsOf } from "./lightBox/slots";
import type { SceneOptions } from "./Scene";
import { at, between, lightsOf, lit, mainElement, setTo, whenAlarmed } from "./sceneItems";

/** Lightings, automations and scenes of every origin, oldest first. */
export function furnishScenes(home: Home): void {
  const add = (...scenes: SceneOptions[]) => scenes.map((scene) => home.addScene(scene));
  const named = (name: string) => mainElement(home.device(name));
  const lights = lightsOf(home);
  const lightsIn = (...rooms: string[]) =>
    lights.filter(({ device }) => rooms.includes(home.room(device.element().roomId).name));
  // Built once and used three times: spread into the automation at 23:00, and handed as the same
  // array to 床头·晚安 and 离家.
  const off = lights.map((light) => setTo(light, "PowerSwitch", 0));
  const bright = (value: number, ...rooms: string[]) => lightsIn(...rooms).flatMap((light) => lit(light, value));
  // The id must be one of the shop's, or reading the scheme's name throws. Slots of the scheme
  // that have no entry in lamps, such as 窗帘, simply yield no actions.
  const bought = (templateSceneId: string) => {
    const scheme = schemeNamed(templateSceneId)!;
    const loop = { device: home.device("客厅轨道灯"), elementId: "PowerSwitch_2" };
    const lamps = { 主灯: named("客厅灯"), 重点照明: loop, 氛围灯带: named("电视灯带"), 洗墙灯: named("阳台洗墙灯") };
    return { name: scheme.name, icon: iconOf(scheme), actions: actionsOf(scheme, lamps), templateSceneId };
  };

  add(
    { name: "会客", icon: "bright", mode: 4, actions: bright(1000, "客厅", "餐厅") },
    { name: "用餐", icon: "dinner", mode: 4, actions: bright(700, "餐厅") },
    { name: "阅读", icon: "reading", mode: 4, actions: bright(800, "客厅") },
    { name: "观影", icon: "movie", mode: 4, actions: bright(100, "客厅") },
    { name: "温馨", icon: "soft", mode: 4, actions: bright(400, "客厅", "主卧"), isOn: true },
  );
  const nightLight = home.addScene({ name: "夜灯", icon: "night", mode: 4, actions: bright(50, "主卧", "儿童房") });

  const aurora = schemeNamed("template-21")!;
  // The segments are worked out here and now, so the default template must already be saved: if
  // templateOf finds none, slots is empty and the effect plays nothing.
  const effect = {
    templateId: DEFAULT_TEMPLATE,
    largeScreenIotId: home.device("客厅中控屏").iotId,
    slots: effectSlots(aurora, home, DEFAULT_TEMPLATE),
  };
  const halfAMinute: Item = { uri: "a_delay", params: { minutes: 0, seconds: 30 } };
  // Placed after off in the list, because off covers all the lights, including those in the two
  // rooms that the night light sets.
  const thenNightLight: Item = { uri: "a_scene", params: { sceneId: nightLight.id } };
  add(
    {
      name: "有人开门就开灯",
      icon: "home",
      mode: 3,
      conditions: [whenAlarmed(named("入户门")), between("18:00", "06:00")],
      actions: lightsIn("客厅").map((light) => setTo(light, "PowerSwitch", 1)),
      isOn: true,
    },
    {
      name: "夜里十一点关灯",
      icon: "night",
      mode: 3,
      conditions: [at("23:00", [...WEEK])],
      actions: [halfAMinute, ...off, thenNightLight],
      isOn: true,
    },
    {
      name: "漏水提醒",
      icon: "work",
      mode: 3,
      conditions: [whenAlarmed(named("水槽漏水传感器"))],
      actions: [setTo(named("声光报警器"), "SoundLightSwitch", 1)],
    },

    { name: "床头·晚安", icon: "night", mode: 2, actions: off },
    { name: "离家", icon: "leave", actions: off },
    { name: "回家", icon: "home", actions: bright(800, "客厅", "餐厅") },
    bought("template-3"),

    { ...bought("template-19"), lightEffect: SCENETYPE.STATIC },
    { name: "流动极光", icon: iconOf(aurora), templateSceneId: aurora.id, effect, lightEffect: SCENETYPE.TRENDS },
  );
}
