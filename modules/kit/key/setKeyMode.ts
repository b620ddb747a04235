import { setByMesh } from "../../base/plugin/meshCommands";
import { getKeyElement } from "../../base/util/elements";
import type { MeshStep } from "../lampGroup/changeGroup";
import type { MeshElement } from "../lampGroup/steps";

/** A wall key drives a mesh group, 1, or its own load, 0. */
export const setKeyMode = ({ deviceName, elementId, nickName }: MeshElement, mode: 0 | 1): MeshStep => ({
  nickName,
  take: () => setByMesh(deviceName, { [getKeyElement(elementId)]: mode }),
});
