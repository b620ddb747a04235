import type { ThingPropertyMap } from "../../base/host/types";
import { type Failure, type Outcome, refuse } from "../../base/util/Outcome";
import { CMD, type LockIdentifier, type TimeWindow } from "../constant/commands";
import { askOverBluetooth, bleCmd } from "../core/BleCmd";
import { changeLock, type LockChange, type LockTransport } from "../core/changeLock";
import type { Lock } from "../core/Lock";
import { LockDetailStore } from "../core/LockDetailStore";
import { type Ask, askOverCloud, writeOverCloud } from "../core/overCloud";
import { strings as common } from "../resource";
import { wholeNumber } from "../util/values";
import { strings } from "./strings";

type Write = (lock: Lock) => Promise<ThingPropertyMap>;
type Change = LockChange<ThingPropertyMap> & Record<"overBluetooth" | "overCloud", Write>;

/**
 * By either transport the lock answers what it holds afterwards. Over Bluetooth a success has no toast. A value that comes
 * after the user was told of a failure counts too: the lock may demand its administrator by then.
 */
function change({ overBluetooth, overCloud, ...steps }: Change): Promise<Outcome> {
  const success = (transport: LockTransport) => (transport === "cloud" ? common.setOk : undefined);
  const texts = { loading: common.setting, success, failure: common.setError };
  const taking = (write: Write) => async (lock: Lock) => {
    const values = await write(lock);
    LockDetailStore.setProperties(lock, values);
    return values;
  };
  const writes = { overBluetooth: taking(overBluetooth), overCloud: taking(overCloud) };
  return changeLock({ queue: steps.name, ...texts, ...steps, ...writes });
}

/** The lock replies with the value that it holds. It may take another than it was given; one that keeps its old one has refused. */
async function setOverBluetooth(lock: Lock, identifier: LockIdentifier, value: number): Promise<ThingPropertyMap> {
  const before = wholeNumber(LockDetailStore.getProperties(identifier));
  const reply = await bleCmd(lock, identifier, value);
  const held = wholeNumber(reply[identifier]);
  const hasChanged = held >= 0 && before >= 0 && held !== before;
  if (held === value || hasChanged) return reply;
  if (held >= 0) LockDetailStore.setProperties(lock, { [identifier]: held });
  return refuse();
}

async function setOverCloud(lock: Lock, values: ThingPropertyMap): Promise<ThingPropertyMap> {
  await writeOverCloud(lock, values);
  return values;
}

/** Changes a setting that is a single number. */
export const sendCmd = (identifier: LockIdentifier, value: number) =>
  change({
    name: identifier,
    overBluetooth: (lock) => setOverBluetooth(lock, identifier, value),
    overCloud: (lock) => setOverCloud(lock, { [identifier]: value }),
  });

/** New hours switch the night mode on. */
export const setNightMode = (hours: TimeWindow) =>
  change({
    name: CMD.NightMode.key,
    async overBluetooth(lock) {
      await bleCmd(lock, CMD.SetNightModeStartAndEndTime.key, hours);
      return { NightModeStartAndEndTime: hours, ...(await setOverBluetooth(lock, CMD.NightMode.key, 1)) };
    },
    overCloud: (lock) => setOverCloud(lock, { NightModeStartAndEndTime: hours, NightMode: 1 }),
  });

/** The steps for a switch that has a command of its own, which says whether it is done. */
function byCommand(command: "SetDoubleVerification" | "SetAdminAuthorize", property: string, value: number) {
  const by = (ask: Ask) => async (lock: Lock) => {
    const reply = await ask<{ ResultResponse: unknown }>(lock, command, CMD[command].params(value));
    return wholeNumber(reply.ResultResponse) === 1 ? { [property]: value } : refuse({ code: "REFUSED" });
  };
  return { name: command, overBluetooth: by(askOverBluetooth), overCloud: by(askOverCloud) };
}

export const setAdminAuthorize = (value: number) => change(byCommand("SetAdminAuthorize", "AdminAuthorize", value));

/** A lock refuses it while it holds only one kind of key. A call that got no answer has no `code`. */
export const switchDouble = (value: number) =>
  change({
    ...byCommand("SetDoubleVerification", "DoubleVerification", value),
    wakeFailure: common.setError,
    failure: ({ code }: Failure, transport) =>
      transport === "cloud" && code !== undefined ? strings.needsSecondKey : common.setError,
  });
