import type { MeshGroupResult, MeshGroupType } from "../../base/host/mesh";
import {
  deleteGroupDevice,
  type GroupAddress,
  groupAddElement,
  resetGroupSetting,
} from "../../base/plugin/meshCommands";
import type { MeshStep } from "./changeGroup";

/** A lamp, or a key of a switch, as the mesh and its user know it. */
export interface MeshElement {
  deviceName: string;
  elementId: string;
  nickName: string;
}

export const joining = (
  { deviceName, elementId, nickName }: MeshElement,
  address: GroupAddress,
  type: MeshGroupType,
): MeshStep => ({
  nickName,
  take: () => groupAddElement(deviceName, elementId, address, type),
});

export const leaving = (
  { deviceName, elementId, nickName }: MeshElement,
  address: GroupAddress,
  wasNoMember?: (answer: MeshGroupResult) => boolean,
): MeshStep => ({
  nickName,
  take: () => deleteGroupDevice(deviceName, elementId, address, wasNoMember),
});

/** All members leave. Nobody confirms it. */
export const dissolve = (address: GroupAddress): MeshStep => ({
  nickName: "",
  take: async () => {
    resetGroupSetting(address);
    return { code: 200 };
  },
});
