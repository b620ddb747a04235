import { action } from "mobx";
import { LOCK_STATE } from "../../../modules/qvDozeZidu/constant/commands";
import { KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";
import { DOORBELL } from "../../../modules/qvDozeZidu/constant/options";
import { ADMIN_FINGER, ADMIN_PASSWORD, type Key } from "./Keys";
import type { Lock } from "./Lock";

export const FINGER_PRESSES = 6;
const MOST_PRESSES = 12;
/** With double verification, the time within which the second key must follow the first. */
const SECOND_KEY_MS = 15_000;

export const KEY_NAMES: Record<number, string> = {
  [KEYTYPE.pass]: "密码",
  [KEYTYPE.card]: "卡片",
  [KEYTYPE.finger]: "指纹",
  [KEYTYPE.tempPass]: "一次性密码",
  [KEYTYPE.face]: "人脸",
  [KEYTYPE.cycle]: "周期性密码",
};

/**
 * A person at the door. Fingers, faces and cards are known by a name. Whatever shows a key answers whether the door has
 * opened: it does only for a key that the lock holds and that is valid now.
 */
export class Hand {
  private first?: { type: number; time: number };

  constructor(private readonly lock: Lock) {}

  typePassword(digits: string): boolean {
    return this.show(KEYTYPE.pass, digits);
  }

  presentCard(name: string): boolean {
    return this.show(KEYTYPE.card, name);
  }

  /** While a finger is being enrolled this is one press of it; one on the same area doesn't count. */
  presentFinger(name: string, area: "new" | "same" = "new"): boolean {
    const { lock } = this;
    const { task } = lock;
    if (task?.kind !== "finger") return this.show(KEYTYPE.finger, name);
    const presses = task.presses + (area === "new" ? 1 : 0);
    const isDone = presses === FINGER_PRESSES;
    if (isDone) lock.keys.put({ type: KEYTYPE.finger, slot: task.slot, secret: name });
    lock.setTask(isDone ? undefined : { ...task, presses });
    const counts = { ValidCount: presses, RequireCount: FINGER_PRESSES, MaxCount: MOST_PRESSES };
    lock.reply({ AddFp: { Result: area === "new" ? 1 : 2, KeyID: task.slot, ...counts } });
    return false;
  }

  /** While a face is being enrolled this ends the enrolment. A bad picture is of no use for either. */
  presentFace(name: string, picture: "good" | "bad" = "good"): boolean {
    const { lock } = this;
    const { task } = lock;
    if (task?.kind !== "face") return picture === "good" && this.show(KEYTYPE.face, name);
    const Result = picture === "bad" ? 1 : lock.keys.find(name, KEYTYPE.face) ? 2 : 0;
    if (Result === 0) lock.keys.put({ type: KEYTYPE.face, slot: task.slot, secret: name });
    lock.setTask(undefined);
    lock.reply({ AddFace: { Result, KeyID: task.slot } });
    return false;
  }

  /** Shows the administrator's key to a lock that asks for it. */
  verifyAdministrator(): void {
    const key = this.lock.keys.all.find(isAdministrators);
    if (key && this.lock.task?.kind === "administrator") this.show(key.type, key.secret);
  }

  /** In the lock's own menu: neither app nor cloud hears of it. */
  addKey(type: number, secret: string): Key {
    return this.lock.keys.add(type, secret);
  }

  turnBolt(): void {
    this.lock.setState(LOCK_STATE.LOCKCLOSE);
  }

  openFromInside(): void {
    this.lock.open({ content: "门内开锁" });
  }

  leaveDoorOpen(): void {
    this.lock.setState(LOCK_STATE.DOOROPEN);
  }

  pressBell(): void {
    this.lock.camera.see(DOORBELL);
  }

  @action private show(type: number, secret: string): boolean {
    const { lock } = this;
    if (!lock.device.hasPower) return false;
    if (lock.task?.kind === "administrator") {
      const key = lock.keys.find(secret, type);
      lock.isAdminVerified = key !== undefined && isAdministrators(key);
      lock.setTask(undefined);
      lock.reply({ RequestAdminAuthorize: { Result: lock.isAdminVerified ? 1 : 0 } });
      return false;
    }
    if (type === KEYTYPE.face && !lock.value("FaceRecognition")) return false;
    const key = lock.keys.use(type, secret, lock.now);
    if (!key || this.needsSecond(type)) return false;
    const user = lock.records.ownerOf(key.slot);
    lock.open({ content: `${KEY_NAMES[key.type]}开锁`, who: user && { name: user.name, avatar: user.avatar } });
    return true;
  }

  private needsSecond(type: number): boolean {
    const { first, lock } = this;
    const isSecond = first !== undefined && first.type !== type && Date.now() - first.time < SECOND_KEY_MS;
    const needs = lock.value("DoubleVerification") === 1 && !isSecond;
    this.first = needs ? { type, time: Date.now() } : undefined;
    return needs;
  }
}

const isAdministrators = ({ slot }: Key) => slot === ADMIN_PASSWORD || slot === ADMIN_FINGER;
