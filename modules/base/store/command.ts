import { invokeThingService, setDeviceProperties } from "../cloud/api/device";
import { isSuccess } from "../host/reply";
import type { NativeResult, ThingPropertyMap, ThingValue } from "../host/types";
import { BlueToothPlugin } from "../plugin/BlueToothPlugin";
import { CommonModal } from "../plugin/CommonModal";
import { invokeServiceByMesh, outputOf, setByMesh, setByMeshGroup } from "../plugin/meshCommands";
import { attempt, type Failure, type Outcome, refuse } from "../util/Outcome";
import { parseRecord } from "../util/parseRecord";
import { presentValues } from "../util/presentValues";
import { MeshLink } from "./MeshLink";

const NOT_SENT = "发送失败";
const NO_BLUETOOTH = "请先打开蓝牙";

/** The `code` of a command that wasn't sent, because the phone is linked but its Bluetooth is off. */
export const BLUETOOTH_OFF = "BLUETOOTH_OFF";

/** Where a command goes, and by which transport. */
export interface CommandTarget {
  readonly iotId: string;
  readonly deviceName: string;
  /** The element on which a service runs over the mesh. */
  readonly elementId?: string;
  /** True: over the phone's mesh link. False: through the cloud. */
  readonly isLinked: boolean;
  /** Only for a lamp group: over the mesh its lamps get one group message, which nobody confirms. */
  readonly groupAddress?: string | number;
  /** A command that finds Bluetooth off leaves the link as it is: the next one doesn't try the cloud instead. */
  readonly keepsLink?: boolean;
  /** Once it is over, a command still goes out, but shows no toast. */
  readonly visit?: { readonly over: boolean };
}

/**
 * A device as it was when the user started an action. Take it from the store first, and use it for every step: after an
 * `await` the store may show another device. Touch store and screen only while its `visit` isn't over.
 */
export interface Device extends CommandTarget {
  readonly elementId: string;
  readonly nickName: string;
  /** The cloud reaches it. */
  readonly isOnline: boolean;
  readonly visit: { readonly over: boolean };
}

export interface CommandOptions {
  /** Answers what a refusal toasts, such as `meshRefusal`. Nothing is told without it. */
  toast?: false | ((failure: Failure, target: CommandTarget) => string | null | undefined);
}

export interface WriteCommandOptions extends CommandOptions {
  /** Over the mesh a device answers with the values that it has taken. Not called once the visit is over. */
  onEcho?: (values: ThingPropertyMap) => void;
}

/** Tells a refusal over the mesh, and says nothing of one by the cloud. */
export function meshRefusal({ code }: Failure, { isLinked }: CommandTarget): string | undefined {
  if (isLinked) return code === BLUETOOTH_OFF ? NO_BLUETOOTH : NOT_SENT;
  return undefined;
}

/** The one way to write properties. Never rejects; `failure` is the answer of the mesh or the cloud. */
export function writeDevice(
  target: CommandTarget,
  properties: ThingPropertyMap,
  options?: WriteCommandOptions,
): Promise<Outcome<void>> {
  const { iotId, deviceName, groupAddress, isLinked } = target;
  return send(target, Object.keys(properties), options, async () => {
    if (!isLinked) await setDeviceProperties(iotId, properties);
    else if (groupAddress) setByMeshGroup(groupAddress, properties);
    else {
      const { result } = accepted(await setByMesh(deviceName, properties));
      if (!target.visit?.over) options?.onEcho?.(presentValues(result as ThingPropertyMap | undefined));
    }
  });
}

/** The one way to call a service. Never rejects; `value` is the service's output, where it has a readable one. */
export function callService<Output extends object = Record<string, unknown>>(
  target: CommandTarget,
  identifier: string,
  args: Record<string, ThingValue> = {},
  options?: CommandOptions,
): Promise<Outcome<Output | undefined>> {
  const { iotId, deviceName, elementId = "", isLinked } = target;
  return send(target, [identifier], options, async () => {
    if (isLinked) {
      const answer = accepted(await invokeServiceByMesh(deviceName, elementId, identifier, args));
      return outputOf<Output>(answer, identifier) ?? undefined;
    }
    const { result } = await invokeThingService(iotId, { identifier, args });
    return parseRecord<Output>(result?.data?.result);
  });
}

/** Through the cloud, with the answers of the mesh commands: code 100 for any failure. */
export async function setByLine(iotId: string, properties: ThingPropertyMap): Promise<NativeResult> {
  const { value: reply } = await attempt(() => setDeviceProperties(iotId, properties));
  return reply ?? { code: 100 };
}

const accepted = <Answer extends NativeResult>(answer: Answer): Answer => (isSuccess(answer) ? answer : refuse(answer));

async function send<Value>(
  target: CommandTarget,
  identifiers: string[],
  { toast }: CommandOptions = {},
  byItsTransport: () => Promise<Value>,
): Promise<Outcome<Value>> {
  const { iotId, deviceName, groupAddress, isLinked, visit } = target;
  const outcome = await attempt(() => {
    const address = isLinked ? groupAddress || deviceName : iotId;
    if (!address || identifiers.length === 0 || identifiers.includes("")) refuse({ code: 100 });
    if (isLinked && !BlueToothPlugin.blueToothIsEnable()) {
      if (!target.keepsLink) MeshLink.loseAll();
      refuse({ code: BLUETOOTH_OFF, message: NO_BLUETOOTH });
    }
    return byItsTransport();
  });
  if (outcome.ok || !toast || visit?.over) return outcome;
  const text = toast(outcome.failure, target);
  if (text) CommonModal.showShort(text);
  return outcome;
}
