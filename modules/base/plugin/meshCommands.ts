import { MESH_GROUP_TYPE, type MeshGroupResult, type MeshGroupType } from "../host/mesh";
import { hasCode, isSuccess } from "../host/reply";
import type { NativeResult, ThingPropertyMap } from "../host/types";
import { MeshPlugin } from "./MeshPlugin";

// Commands over the phone's mesh link. None ever fails: what didn't reach the device, or the host, answers code 100.
// To write to a device by whichever transport is open, use `writeDevice`.

/** As the cloud gives it: a number or its decimal text. */
export type GroupAddress = number | string;

const asNumber = (address: GroupAddress) => parseInt(String(address), 10);

async function answerOf<Answer extends NativeResult>(
  send: () => Promise<Answer>,
): Promise<Answer | NativeResult<never>> {
  try {
    return (await send()) ?? { code: 100 };
  } catch {
    return { code: 100 };
  }
}

/** For operations without an answer: a host that refuses them refuses in silence. */
const withoutAnswer = (send: () => unknown) => void answerOf(async () => ({ code: 200, result: await send() }));

export const setByMesh = (deviceName: string, properties: ThingPropertyMap): Promise<NativeResult> =>
  answerOf(() => MeshPlugin.setDeviceProperties(deviceName, properties));

/** The query maps each wanted identifier to ""; the answer's `result` maps it to its value. */
export const getByMesh = (deviceName: string, query: Record<string, "">): Promise<NativeResult<ThingPropertyMap>> =>
  answerOf(() => MeshPlugin.getDeviceProperties(deviceName, query));

/** One property, or nothing. */
export async function readByMesh(deviceName: string, identifier: string) {
  const answer = await getByMesh(deviceName, { [identifier]: "" });
  return (isSuccess(answer) ? answer.result?.[identifier] : undefined) ?? undefined;
}

type ServiceAnswer = NativeResult<Record<string, unknown>> & { mac?: string };

/** Services of a device as a whole run on the element "PowerSwitch". */
export const invokeServiceByMesh = (
  deviceName: string,
  elementId: string,
  service: string,
  args: object,
): Promise<ServiceAnswer> => answerOf(() => MeshPlugin.invokeService(deviceName, elementId, service, args));

/** What a service gave back; nothing when it failed. */
export const outputOf = <Output>(answer: ServiceAnswer, service: string): Output | undefined =>
  isSuccess(answer) ? (answer.result?.[service] as Output | undefined) : undefined;

/** To every lamp of the group. Nobody confirms it. */
export function setByMeshGroup(address: GroupAddress, properties: ThingPropertyMap): NativeResult {
  withoutAnswer(() => MeshPlugin.sendGroupMessage("", asNumber(address), properties));
  return { code: 200 };
}

/** The group's state follows as a report. */
export const getGroupMessage = (address: GroupAddress): void =>
  withoutAnswer(() => MeshPlugin.getGroupMessage("", asNumber(address), { LampGroupState: 0 }));

export const addGroupWithType = (
  deviceName: string,
  elementId: string,
  address: GroupAddress,
  type: MeshGroupType = MESH_GROUP_TYPE.lamp,
): Promise<MeshGroupResult> =>
  answerOf(() => MeshPlugin.addGroupWithType(deviceName, asNumber(address), elementId, 0, type));

export const groupAddElement = (
  deviceName: string,
  elementId: string,
  address: GroupAddress,
  type: MeshGroupType,
): Promise<MeshGroupResult> =>
  answerOf(() => MeshPlugin.groupAddElement(deviceName, asNumber(address), elementId, type));

/** The same, with the arguments in the host's order. */
export const groupAddDevice = (deviceName: string, address: GroupAddress, elementId: string, type: MeshGroupType) =>
  groupAddElement(deviceName, elementId, address, type);

/** The host's operation for curtains and scene switches. `isKey`: the element commands the group; else it obeys. */
export const joinGroup = (
  deviceName: string,
  address: GroupAddress,
  elementId: string,
  isKey: boolean,
): Promise<MeshGroupResult> =>
  answerOf(() => MeshPlugin.groupAddDevice(deviceName, asNumber(address), elementId, isKey));

const says133 = (answer: MeshGroupResult): boolean => hasCode(answer.result, 133);

/** Done also when it had left the group before. `wasNoMember` reads that from the answer: most devices say 133 then. */
export async function deleteGroupDevice(
  deviceName: string,
  elementId: string,
  address: GroupAddress,
  wasNoMember = says133,
) {
  const answer: MeshGroupResult = await answerOf(() =>
    MeshPlugin.groupDeleteDevice(deviceName, asNumber(address), elementId),
  );
  return wasNoMember(answer) ? { ...answer, code: 200 } : answer;
}

/** Dissolves the group on all its devices. */
export const resetGroupSetting = (address: GroupAddress): void =>
  withoutAnswer(() => MeshPlugin.resetGroupSetting(asNumber(address)));
