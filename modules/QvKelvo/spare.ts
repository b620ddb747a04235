import { setByMeshGroup } from "../base/plugin/meshCommands";

/** Writes to all that listen to a group's address, and answers code 200 without waiting. No control uses it yet. */
export const setAttributeByMeshGroup = setByMeshGroup;
