import { SCENETYPE } from "../base/constant/light";
import type { Navigation } from "../base/page/Navigation";
import { BundlePlugin } from "../base/plugin/BundlePlugin";
import { CommonModal } from "../base/plugin/CommonModal";
import { UserStore } from "../base/store/UserStore";
import type { SceneBrief } from "./cloud";
import { strings } from "./resource";

/** Opens a scene in the editor that made it, or says why the user can't edit it here. */
export function editScene(
  { id: sceneId, mode, editStatus, templateSceneId }: SceneBrief,
  firstPage: "CreatManualScenePage" | "CreatAutoScenePage",
  navigation: Navigation,
): void {
  if (UserStore.isVisitor()) return CommonModal.showShort(strings.noPermission);
  if (mode === 2 || editStatus === 1) return CommonModal.showShort(strings.pleaseEditInPanel);
  if (!templateSceneId) return BundlePlugin.openBundle("Scene", { firstPage, sceneId });
  const params = { templateSceneId, sceneId, sceneType: SCENETYPE.STATIC, isEdit: true };
  navigation.navigate("LightBoxConfigPage", params);
}
