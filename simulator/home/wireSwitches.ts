import type { Home } from "./Home";
import { plainSwitch, twoKeySwitch } from "./products/wallSwitch";

/** Switches whose keys do more than switch their own load, and one that only the phone's mesh reaches. */
export function wireSwitches(home: Home): void {
  const { keyBindings } = home.world;
  const room = "主卧";
  const door = home.add(twoKeySwitch, {
    name: "主卧门口开关",
    room,
    elements: [{ name: "主灯" }, { name: "过道灯" }],
  });
  const bedside = home.add(plainSwitch, { name: "床边开关", room });
  keyBindings.bind(
    { device: door, elementId: "PowerSwitch_1" },
    { device: home.device("主卧吊灯"), elementId: "PowerSwitch" },
  );
  keyBindings.link([
    { device: door, elementId: "PowerSwitch_2" },
    { device: bedside, elementId: "PowerSwitch" },
  ]);

  home.add(
    { ...twoKeySwitch, cards: "device" },
    { name: "书房开关", room: "书房", elements: [{ name: "书架灯" }, { name: "壁灯" }], online: false },
  );
}
