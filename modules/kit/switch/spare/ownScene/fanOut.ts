import { listOf } from "../../../../base/cloud/answers";
import type { ElementRef } from "../../../../base/cloud/records";
import { isSuccess } from "../../../../base/host/reply";
import { MeshPlugin } from "../../../../base/plugin/MeshPlugin";
import { hasLeftGroup } from "../../program";
import { compareActions, type Failures, getActionsByDn } from "./diff";
import type { MeshCommandEntry, SavedItem, StoredItem } from "./model";

/** A key's own scene on its way into its devices. */
export interface FanOut {
  commands: readonly MeshCommandEntry[];
  /** The scene's number on the mesh. */
  shortId: number;
  /** The switch's group, where the devices have to join it first. */
  groupAddress?: number;
  stored: readonly StoredItem[];
  wanted: readonly SavedItem[];
}

interface Call extends ElementRef {
  adds: boolean;
  isDone: Promise<boolean>;
}

/**
 * All calls of a pass go out before any answer is read. A refusal is noted and nothing is tried again; a call that the
 * host rejects fails the whole.
 */
export async function sendRuleToDevices(scene: FanOut): Promise<Failures> {
  const { commands, groupAddress } = scene;
  const group = await failuresOf(
    groupAddress === undefined ? [] : commands.flatMap((command) => groupCalls(command, groupAddress)),
  );
  const values = await failuresOf(commands.flatMap((command) => sceneCalls(command, scene, group)));
  return { notAdded: [...values.notAdded, ...group.notAdded], notRemoved: [...values.notRemoved, ...group.notRemoved] };
}

async function failuresOf(calls: Call[]): Promise<Failures> {
  const areDone = await Promise.all(calls.map(({ isDone }) => isDone));
  const failed = calls.filter((_, i) => !areDone[i]);
  const elements = (adding: boolean) =>
    failed.filter(({ adds }) => adds === adding).map(({ iotId, elementId }) => ({ iotId, elementId }));
  return { notAdded: elements(true), notRemoved: elements(false) };
}

function groupCalls({ iotId, deviceName, elementBinds }: MeshCommandEntry, address: number): Call[] {
  const join = (element: string) => MeshPlugin.groupAddDevice(deviceName, address, element, false).then(isSuccess);
  const leave = (element: string) => MeshPlugin.groupDeleteDevice(deviceName, address, element).then(hasLeftGroup);
  return listOf(elementBinds)
    .filter(({ key }) => key === "bind" || key === "unbind")
    .flatMap(({ key, element }) => {
      const adds = key === "bind";
      return listOf(element).map((elementId) => ({ iotId, elementId, adds, isDone: (adds ? join : leave)(elementId) }));
    });
}

/** An element that failed to leave the group keeps its old values, and one that failed to join gets no new ones. */
function sceneCalls(command: MeshCommandEntry, { shortId, stored, wanted }: FanOut, group: Failures): Call[] {
  const { iotId, deviceName, params } = command;
  const { addArr, deleteArr } = compareActions(getActionsByDn(stored, deviceName), params ?? {});
  const isOfDevice = (item: SavedItem) => item.params.iotId === iotId;
  const isFree = (failed: ElementRef[], item: SavedItem | undefined, isLight: boolean | undefined, elementId: string) =>
    !item || !failed.some((element) => element.iotId === iotId && (isLight || element.elementId === elementId));
  const [before, after] = [stored.find(isOfDevice), wanted.find(isOfDevice)];

  const clearing = deleteArr
    .filter(({ elementId }) => isFree(group.notRemoved, before, before?.params.lightFlag, elementId))
    .map(({ elementId }) => {
      const isDone = MeshPlugin.deleteSceneWithDevice(deviceName, "", elementId, shortId).then(isSuccess);
      return { iotId, elementId, adds: false, isDone };
    });
  const writing = addArr
    .filter(({ elementId }) => isFree(group.notAdded, after, after?.lightFlag, elementId))
    .map(({ elementId, properties }) => {
      const isDone = MeshPlugin.setSceneToDevice(deviceName, elementId, shortId, properties).then(isSuccess);
      return { iotId, elementId, adds: true, isDone };
    });
  return [...clearing, ...writing];
}
