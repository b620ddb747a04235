import { SCENETYPE } from "../base/constant/light";
import type { Navigation } from "../base/page/Navigation";
import { CommonModal } from "../base/plugin/CommonModal";
import { UserStore } from "../base/store/UserStore";
import type { CommonScene, LightEffectItem, LightingScene, SceneBrief } from "./cloud";
import { openBundle } from "../base/bundle/openBundle";
import { strings } from "./resource";

/** A visitor may not, and gets a toast. */
function mayEdit(): boolean {
  if (UserStore.isVisitor()) CommonModal.showShort(strings.noPermission);
  return !UserStore.isVisitor();
}

/** Opens a scene in the editor that made it, or says why the user can't edit it here. */
export function editScene(
  scene: SceneBrief,
  firstPage: "CreatManualScenePage" | "CreatAutoScenePage",
  navigation: Navigation,
): void {
  const { id: sceneId, mode, editStatus, templateSceneId } = scene;
  if (!mayEdit()) return;
  if (mode === 2 || editStatus === 1) return CommonModal.showShort(strings.pleaseEditInPanel);
  if (!templateSceneId) return openBundle("Scene", { firstPage, sceneId });
  const params = { templateSceneId, sceneId, sceneType: SCENETYPE.STATIC, isEdit: true };
  navigation.navigate("LightBoxConfigPage", params);
}

export function lightingSceneEdit({ id: sceneId }: LightingScene): void {
  if (mayEdit()) openBundle("Scene", { firstPage: "CreatManualScenePage", sceneId });
}

export function editLightScene(scene: LightEffectItem, navigation: Navigation): void {
  const { id: sceneId, lightEffectType: sceneType, sceneTemplateId: templateSceneId } = scene;
  if (mayEdit()) navigation.navigate("LightBoxConfigPage", { sceneType, sceneId, templateSceneId, isEdit: true });
}

/** Begins a scene of the user's own with the name and cover of a recommended one. */
export function createSceneLike({ name, url }: CommonScene): void {
  if (mayEdit()) openBundle("Scene", { firstPage: "CreatManualScenePage", name, url });
}
