import { isSuccess } from "../../base/host/reply";
import type { ThingPropertyMap } from "../../base/host/types";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import type { Visit } from "../../base/store/Visit";
import { attempt, refuse } from "../../base/util/Outcome";
import type { LockIdentifier } from "../constant/commands";
import { PASSTHROUGH } from "../constant/link";
import { type Lock, sameMac } from "./Lock";
import { type LockBleReply, onLockMessage } from "./lockMessages";
import { log } from "./log";

/** Milliseconds that a lock has for its reply, if not told otherwise. */
export const REPLY_TIME = 3000;

type Message = Record<string, unknown>;

/** Messages to a lock over the phone's Bluetooth link. */
export const BleCmd = {
  /** Hands a message to the host, and answers whether it has gone out. For what has no reply, or a series of them. */
  async post(mac: string, message: Message): Promise<boolean> {
    if (!mac) return false;
    log("指令发送参数==>", message);
    return isSuccess((await attempt(() => BlueToothPlugin.sendMessageWithMac(mac, PASSTHROUGH, message))).value);
  },

  /**
   * Sends a message, and waits for the reply that carries `key`, whatever its `code`. Fails when the time is over, when
   * the message doesn't go out, and when any link drops. Replies bear no number: two that wait alike get the same one.
   */
  async sendCmd(mac: string, key: string, message: Message, timeout = REPLY_TIME): Promise<LockBleReply> {
    const reply = await new Promise<LockBleReply | string>((resolve) => {
      const end = (outcome: LockBleReply | string) => {
        clearTimeout(timer);
        stopListening();
        resolve(outcome);
      };
      const timer = setTimeout(() => end("指令超时"), timeout);
      const stopListening = onLockMessage((heard) => {
        if (heard.type === "disconnect") end("连接断开");
        else if (heard.type === "properties" && sameMac(heard.mac, mac) && Object.hasOwn(heard.result ?? {}, key))
          end(heard);
      });
      void BleCmd.post(mac, message).then((isSent) => isSent || end("指令发送失败"));
    });
    if (typeof reply !== "string") return reply;
    log("指令发送发来的通知==>", key + reply);
    return refuse();
  },
};

/** All that the lock replies to {identifier: payload}. Fails without a successful reply. */
export async function bleCmd(
  { mac }: Lock,
  identifier: LockIdentifier,
  payload: unknown,
  timeout?: number,
): Promise<ThingPropertyMap> {
  const reply = await BleCmd.sendCmd(mac, identifier, { [identifier]: payload }, timeout);
  return isSuccess(reply) && reply.result ? reply.result : refuse();
}

/** The reply of a command: what stands under its identifier. Any of its fields may be absent. */
export const askOverBluetooth = async <Reply extends object>(...request: Parameters<typeof bleCmd>) =>
  ((await bleCmd(...request))[request[1]] ?? {}) as Partial<Reply>;

/** Milliseconds after a message for which its reply is still reckoned with. */
const LATE_REPLY_TIME = 10_000;
/** By the lock's visit: ends when the last command of `askInTurn` can't be answered any more. */
const lastTurns = new WeakMap<Visit, Promise<void>>();

/**
 * As `askOverBluetooth`, for a command whose reply doesn't say which password it is about. It waits until the one before
 * can't be answered any more, so that a late reply never passes for its own. It isn't sent once `page` is over.
 * `onLate` gets a reply that comes after the command has failed for want of it.
 */
export async function askInTurn<Reply extends object>(
  lock: Lock,
  identifier: LockIdentifier,
  payload: unknown,
  page = lock.visit,
  onLate?: (reply: Partial<Reply>) => Promise<unknown>,
): Promise<Partial<Reply>> {
  const reply = await new Promise<Partial<Reply> | undefined>((resolve) => {
    const send = async () => {
      if (page.over || lock.visit.over) return resolve(undefined);
      let isLate = false;
      const limit = setTimeout(() => {
        isLate = true;
        resolve(undefined);
      }, REPLY_TIME);
      const { value } = await attempt(() => askOverBluetooth<Reply>(lock, identifier, payload, LATE_REPLY_TIME));
      clearTimeout(limit);
      resolve(value);
      if (isLate && value && onLate) void attempt(() => onLate(value));
    };
    lastTurns.set(lock.visit, Promise.resolve(lastTurns.get(lock.visit)).then(send));
  });
  return reply ?? refuse();
}
