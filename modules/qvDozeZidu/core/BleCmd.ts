import { isSuccess } from "../../base/host/reply";
import type { ThingPropertyMap } from "../../base/host/types";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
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

/** For so long after its time limit a late reply is still reckoned with. */
const LATE_MS = 7000;

/**
 * All that the lock replies to {identifier: payload}. Fails without a successful reply. In a change that queues only
 * the user's patience ends with the time limit: the command waits on for a late reply, and no further one is sent.
 */
export async function bleCmd(
  { mac, patience }: Lock,
  identifier: LockIdentifier,
  payload: unknown,
  timeout = REPLY_TIME,
): Promise<ThingPropertyMap> {
  if (patience?.over) refuse();
  const stopTimer = patience?.after(timeout, () => patience.next());
  const limit = patience ? timeout + LATE_MS : timeout;
  const reply = await BleCmd.sendCmd(mac, identifier, { [identifier]: payload }, limit).finally(() => stopTimer?.());
  return isSuccess(reply) && reply.result ? reply.result : refuse();
}

/** The reply of a command: what stands under its identifier. Any of its fields may be absent. */
export const askOverBluetooth = async <Reply extends object>(...request: Parameters<typeof bleCmd>) =>
  ((await bleCmd(...request))[request[1]] ?? {}) as Partial<Reply>;
