import type { Id } from "../../base/cloud/records";
import { MESH_GROUP_TYPE, type MeshGroupType } from "../../base/host/mesh";
import type { MeshStep } from "../lampGroup/changeGroup";
import { joining, leaving, type MeshElement } from "../lampGroup/steps";
import type { BindLampEntry } from "./Api";
import { meshElementOf } from "./Key";
import { setKeyMode } from "./setKeyMode";

export interface Rebinding {
  key: MeshElement;
  /** The key's own address. A single lamp comes there; to a lamp group the key goes itself. */
  keyAddress: Id;
  /** What the key has driven, if anything. */
  before?: BindLampEntry;
  /** What it is to drive; nothing for its own load. */
  after?: BindLampEntry;
  /** The cloud hasn't accepted the last change: the key may be elsewhere than at the address of `before`. */
  isUnsettled?: boolean;
}

/** What the phone does over the mesh to change what a key drives: first all leave who must, then the others join. */
export function bindingSteps({ key, keyAddress, before, after, isUnsettled }: Rebinding, leave = leaving): MeshStep[] {
  const join = (member: MeshElement, address: Id, type: MeshGroupType): MeshStep => ({
    ...joining(member, address, type),
    undo: { ...leave(member, address), deviceName: member.deviceName },
  });
  const addressOf = (entry?: BindLampEntry) => entry && (entry.lightGroup ? entry.groupAddress : keyAddress);
  const [from, to] = [addressOf(before), addressOf(after)];
  const steps: MeshStep[] = [];
  if (before && !before.lightGroup) steps.push(leave(meshElementOf(before), keyAddress));
  if (from && from !== to) steps.push(leave(key, from));
  if (after && !after.lightGroup) steps.push(join(meshElementOf(after), keyAddress, MESH_GROUP_TYPE.lamp));
  if (to && (from !== to || isUnsettled)) steps.push(join(key, to, MESH_GROUP_TYPE.key));
  if (!before || !after || isUnsettled) steps.push(setKeyMode(key, after ? 1 : 0));
  return steps;
}
