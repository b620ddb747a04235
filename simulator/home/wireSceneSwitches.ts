import type { Home } from "./Home";
import { batteryDimmer } from "./products/dimmer";
import { wiredSceneSwitch } from "./products/sceneSwitch";
import { pushOwnScene, sceneKeysOf } from "./SceneKeys";

/** Each kind of switch with each kind of power: two that have been in use, and two that are new. */
export function wireSceneSwitches(home: Home): void {
  const scene = (name: string) => home.scenes.find((one) => one.name === name)!;

  const bedside = sceneKeysOf(home.device("床头情景开关"));
  bedside.bindRooms([home.room("主卧").position], true);
  bedside.bindScene(4, scene("床头·晚安"), true);
  pushOwnScene(scene("床头·晚安"), () => true);

  const knob = sceneKeysOf(home.device("客厅旋钮"));
  knob.bindRooms([home.room("客厅").position, home.room("餐厅").position]);
  knob.bindScene(3, scene("回家"));
  knob.bindLamp(home.device("客餐厅灯组"));

  home.add(wiredSceneSwitch, { name: "进门情景面板", room: "玄关" });
  home.add(batteryDimmer, { name: "床边旋钮", room: "主卧", online: false });
}
