import { singleLamp } from "./singleLamp";
import type { World } from "./World";

/** The home in which everybody who works on the program spends the day. */
export function furnish(world: World): void {
  const home = world.addHome("我的家");
  home.add(singleLamp, { name: "客厅灯", room: "客厅" });
}
