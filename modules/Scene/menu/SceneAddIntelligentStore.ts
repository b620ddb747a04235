/*
 * Fetches the menu of scene kinds and keeps it in a Loadable for the page to draw.
 */
import { listOf } from "../../base/cloud/answers";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { getMenuList, type SceneMenuNode } from "../cloud";

const GROUPS = 3;

export class MenuStore extends Store {
  readonly menuList = new Loadable<{ title?: string; nodes: SceneMenuNode[] }[]>([]);

  getMenuList() {
    return this.menuList.load(async () => {
      // Groups past the third are dropped, which the page's rule for icons builds on.
      const groups = listOf((await getMenuList()).result).slice(0, GROUPS);
      return groups.map(({ title, nodes }) => ({ title, nodes: listOf(nodes) }));
    });
  }
}

export const SceneAddIntelligentStore = createStore(MenuStore);
