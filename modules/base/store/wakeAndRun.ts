import { type ActionOptions, runAction, showFailure } from "../dialog/runAction";
import { showActivationDialog } from "../dialog/showActivationDialog";
import { isSuccess } from "../host/reply";
import { MeshPlugin } from "../plugin/MeshPlugin";
import { attempt, DROPPED, type Outcome, refuse } from "../util/Outcome";

const NOT_LINKED = { code: "NOT_LINKED", message: "设备连接失败" };

/** Links the phone to one device that has just been woken; refuses with "设备连接失败". */
export async function linkByMac(deviceName: string): Promise<void> {
  const { value: answer } = await attempt(() => MeshPlugin.connectMeshDeviceWithMac(deviceName));
  if (!isSuccess(answer) || answer?.result?.data !== "connected") refuse(NOT_LINKED);
}

interface WakeOptions<Value> extends ActionOptions<Value> {
  /** The action needs the device itself, and that runs on a battery. If not, this is a plain `runAction`. */
  mustWake: boolean;
  /** The cloud's words for the dialog, where it has some. */
  howToWake?: string;
}

/**
 * An action on a device that may sleep: has the user wake it unless it is linked already, links to it under the action's
 * indicator, and runs `work` with the device, which is linked then. "取消" drops the action, and so does a `visit` that
 * ends before the work begins.
 */
export async function wakeAndRun<Target extends { deviceName: string; isLinked: boolean }, Value>(
  device: Target,
  { mustWake, howToWake, ...options }: WakeOptions<Value>,
  work: (device: Target) => Promise<Value>,
): Promise<Outcome<Value>> {
  if (!mustWake) return runAction(options, () => work(device));
  const { visit, failure } = options;
  const isAwake = await new Promise<boolean>((answer) => {
    showActivationDialog(
      device.deviceName,
      howToWake,
      () => answer(true),
      () => answer(false),
    );
  });
  if (!isAwake || visit?.over) return DROPPED;
  const outcome = await runAction({ ...options, failure: false }, async () => {
    await linkByMac(device.deviceName);
    return visit?.over ? refuse() : work({ ...device, isLinked: true });
  });
  // the caller's words are for a failure of its work
  if (!outcome.ok && !outcome.isDropped)
    showFailure(outcome.failure, outcome.failure.code === NOT_LINKED.code ? undefined : failure);
  return outcome;
}
