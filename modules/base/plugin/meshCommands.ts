import { MESH_GROUP_TYPE, type MeshGroupResult, type MeshGroupType } from "../host/mesh";
import { hasCode, isSuccess } from "../host/reply";
import type { NativeResult, ThingPropertyMap } from "../host/types";
import { MeshPlugin } from "./MeshPlugin";

// Commands over the phone's mesh link. None ever fails: what didn't reach the device, or the host, answers code 100.
// Cloud records keep a group's address as text, the host wants the number.

async function answerOf<Answer extends NativeResult>(send: () => Promise<Answer>): Promise<Answer | { code: 100 }> {
  try {
    return await send();
  } catch {
    return { code: 100 };
  }
}

/** For operations without an answer: a host that refuses them refuses in silence. */
const tell = (send: () => unknown) => void answerOf(async () => ({ code: 200, result: await send() }));

export const setByMesh = (deviceName: string, properties: ThingPropertyMap): Promise<NativeResult> =>
  answerOf(() => MeshPlugin.setDeviceProperties(deviceName, properties));

/** One property, or nothing. */
export async function getByMesh(deviceName: string, identifier: string) {
  const answer = await answerOf(() => MeshPlugin.getDeviceProperties(deviceName, { [identifier]: "" }));
  return isSuccess(answer) && "result" in answer ? answer.result?.[identifier] : undefined;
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
export const setByMeshGroup = (address: string, properties: ThingPropertyMap): void =>
  tell(() => MeshPlugin.sendGroupMessage("", Number(address), properties));

/** The group's state follows as a report. */
export const getGroupMessage = (address: string): void =>
  tell(() => MeshPlugin.getGroupMessage("", Number(address), { LampGroupState: 0 }));

export const addGroupWithType = (deviceName: string, elementId: string, address: string): Promise<MeshGroupResult> =>
  answerOf(() => MeshPlugin.addGroupWithType(deviceName, Number(address), elementId, 0, MESH_GROUP_TYPE.lamp));

export const groupAddDevice = (
  deviceName: string,
  elementId: string,
  address: string,
  type: MeshGroupType,
): Promise<MeshGroupResult> => answerOf(() => MeshPlugin.groupAddElement(deviceName, Number(address), elementId, type));

/** Done also when it had left the group before: the device says 133 then. */
export async function deleteGroupDevice(deviceName: string, elementId: string, address: string) {
  const answer: MeshGroupResult = await answerOf(() =>
    MeshPlugin.groupDeleteDevice(deviceName, Number(address), elementId),
  );
  return hasCode(answer.result, 133) ? { ...answer, code: 200 } : answer;
}

/** Dissolves the group on all its devices. */
export const resetGroupSetting = (address: string): void => tell(() => MeshPlugin.resetGroupSetting(Number(address)));
