import { isEmptyObject } from "es-toolkit/predicate/isEmptyObject";
import { reaction } from "mobx";
import { closeCoveredBundles } from "../../base/bundle/ShownBundle";
import type { Navigation } from "../../base/page/Navigation";
import { CacheTool } from "../../base/plugin/CacheTool";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { UserStore } from "../../base/store/UserStore";
import { LAST_LOOK } from "../constant";
import { DeviceStore } from "../device/DeviceStore";
import { HomeChangedNotice } from "../HomeChangedNotice";
import { SceneStore } from "../scene/SceneStore";
import { HomeStore } from "./HomeStore";

/** Empty while no home is known. */
const presentHome = () => String(UserStore.UserExtrasInfo.familyId ?? "");

/**
 * Any bundle may change the home, under any tab. The last home's cards, pages and mesh must not stay: they would command
 * that home's devices under the name of the new one. Answers the function that stops following.
 */
export function followHome(navigation: Navigation): () => void {
  let hasLeftOne = false;
  return reaction(presentHome, (home, last) => {
    // a sign-out empties both records, and closes everything by itself
    if (!home && isEmptyObject(UserStore.userInfo)) return;
    hasLeftOne ||= last !== "";
    if (home && hasLeftOne) MeshPlugin.creatMeshNetWithOrderID(UserStore.UserExtrasInfo.familyId);
    if (last) leaveHome(navigation);
  });
}

function leaveHome(navigation: Navigation): void {
  for (const store of [HomeStore, DeviceStore, SceneStore]) store.clearData();
  CacheTool.storageInfoSave(LAST_LOOK, "");
  closeCoveredBundles();
  HomeChangedNotice.emitEvent("");
  if (navigation.canGoBack()) navigation.popToTop();
}
