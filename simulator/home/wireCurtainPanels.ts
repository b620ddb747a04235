import { MESH_GROUP_TYPE } from "../../modules/base/host/mesh";
import type { Home } from "./Home";
import { batteryCurtainPanel, notedGroupsOf, twoKeyCurtainPanel } from "./products/curtainPanel";

/** Beside the first panel: one whose left key drives a curtain already, and one that sleeps on its battery. */
export function wireCurtainPanels(home: Home): void {
  const { meshGroups } = home.world;
  const panel = home.add(twoKeyCurtainPanel, { name: "客厅窗帘面板", room: "客厅" });
  const address = meshGroups.newAddress();
  meshGroups.join(address, panel, panel.element().id, MESH_GROUP_TYPE.key);
  meshGroups.join(address, home.device("客厅梦幻帘"), "", MESH_GROUP_TYPE.lamp);
  notedGroupsOf(panel).set(panel.element().id, address);

  home.add(batteryCurtainPanel, { name: "床头窗帘面板", room: "主卧", online: false });
}
