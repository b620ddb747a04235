import type { Id } from "../../base/cloud/records";
import { CommonModal } from "../../base/plugin/CommonModal";
import { hasCode, isSuccess } from "../../base/host/reply";
import type { NativeResult, ThingPropertyMap } from "../../base/host/types";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { type CommandTarget, type Device, writeDevice } from "../../base/store/command";
import { wakeAndRun } from "../../base/store/wakeAndRun";
import { type Failure, type Outcome, refuse } from "../../base/util/Outcome";
import { strings } from "./resource/strings";
import type { SwitchStore } from "./SwitchStore";

const OWN_WORDS = "OWN_WORDS";

/** Ends a programming with these words, in place of its general text of failure. */
export function stop(message: string): never {
  return refuse({ code: OWN_WORDS, message });
}

interface Programming<Value> {
  /** Tells it from the switch's other programmings. */
  name: string;
  /** Of the page that asks for it. */
  visit: { readonly over: boolean };
  success: string | ((value: Value) => string);
  failure: (failure: Failure) => string;
  /** Where the switch is not to be taken as it is now. */
  device?: Device;
}

/**
 * The one way to change what a switch does. A battery switch is woken and linked first. `work` then writes over the mesh
 * if the device is linked, and tells the cloud. Nothing is rolled back when the cloud refuses after the mesh has accepted.
 */
export function programSwitch<Value>(
  panel: SwitchStore,
  { name, device = panel.device, failure, ...options }: Programming<Value>,
  work: (device: Device) => Promise<Value>,
): Promise<Outcome<Value>> {
  return wakeAndRun(
    device,
    {
      ...options,
      key: `${name} ${device.iotId}`,
      loading: "",
      failure: (reason) => (reason.code === OWN_WORDS ? reason.message : failure(reason)),
      mustWake: panel.isLowPower,
      howToWake: panel.activationDialogString,
    },
    work,
  );
}

/** Without the phone's link only the cloud can bring a change to the switch. */
export function needTransport({ isLinked, isOnline }: Device): void {
  if (!isLinked && !isOnline) stop(strings.deviceOffline);
}

/** What a key runs, and in which rooms. */
interface Rule {
  key: Id;
  scene: Id;
  positions: number[];
}

/** Refuses when the switch doesn't take it. */
export async function writeRule(panel: SwitchStore, { deviceName, elementId }: Device, rule: Rule): Promise<void> {
  const answer = await MeshPlugin.setRulesToSceneSwitch(deviceName, elementId, rule.key, rule.scene, rule.positions);
  panel.log("setRulesToSceneSwitch", { deviceName, ...rule, answer });
  if (!isSuccess(answer)) refuse();
}

/** Also when the element had left the group before. */
export const hasLeftGroup = (answer: NativeResult): boolean => hasCode(answer, 200, 333, 60133);

/** Makes a device show itself. Only a write through the cloud tells how it went. */
export async function sendTest(target: CommandTarget, property: ThingPropertyMap): Promise<void> {
  const { ok } = await writeDevice(target, property);
  if (!target.isLinked && !target.visit?.over) CommonModal.showShort(ok ? strings.executeSuccess : strings.executeFail);
}
