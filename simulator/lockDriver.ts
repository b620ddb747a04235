import { runInAction } from "mobx";
import { KEYTYPE } from "../modules/qvDozeZidu/constant/keys";
import { startPhone } from "./driver";
import { ADMIN_PASSWORD } from "./home/lock/Keys";
import { type Lock, lockOf } from "./home/lock/Lock";
import { lock as product } from "./home/products/lock";

export type TestPhone = Awaited<ReturnType<typeof startPhone>>;

/** Time in which the phone links to a lock and synchronises with it. */
export const LINKED = 1000;
/** Time in which a lock wakes and takes a change through the cloud. */
export const WOKEN = 2000;

/** A lock of any home, by the name that the user gave it. */
export const lockNamed = (phone: Pick<TestPhone, "lock">, name: string): Lock => phone.lock(name);

/** A second lock of the user's own. It holds the administrator's password, and no other key. */
export function addLock({ home }: Pick<TestPhone, "home">): Lock {
  const lock = lockOf(home.add(product, { name: "车库门锁" }));
  lock.records.isNew = false;
  lock.keys.put({ type: KEYTYPE.pass, slot: ADMIN_PASSWORD, secret: "775533119922" });
  return lock;
}

interface LockOptions {
  name?: string;
  /** "cloud": the lock is out of the phone's range. */
  transport?: "bluetooth" | "cloud";
  /** Runs before the lock's page opens. */
  before?: (lock: Lock, phone: TestPhone) => unknown;
  platform?: "android" | "ios";
}

/** Opens a lock as its card does, and waits until it is linked, if it can be. */
export async function showLock(phone: TestPhone, { device }: Lock): Promise<void> {
  const { iotId, product } = device;
  await phone.open("qvDozeZidu", { iotId, elementIdentifier: "LockState", globalProductId: product.globalProductId });
  await phone.pass(LINKED);
}

/** A fresh phone with the home page of a lock in front, above another bundle, so that it can close. */
export async function startAtLock({ name = "入户门锁", transport = "bluetooth", before, platform }: LockOptions = {}) {
  const phone = await startPhone({ platform });
  const lock = lockNamed(phone, name);
  runInAction(() => {
    lock.device.inRange = transport === "bluetooth";
    before?.(lock, phone);
  });
  await phone.open("family");
  await showLock(phone, lock);
  return { phone, lock };
}

/** The messages that the phone has sent to a lock over Bluetooth, oldest first. */
export const sentTo = (phone: TestPhone, { device }: Lock) =>
  phone
    .calls("Qvbluetooth.sendMessageWithMac")
    .flatMap(([mac, , message]) => (mac === device.deviceName ? [message as Record<string, unknown>] : []));

/** One after the other. */
export async function tapAll(phone: TestPhone, ...targets: string[]): Promise<void> {
  for (const target of targets) await phone.tap(target);
}

/** Fills both fields for a new password. */
export async function typeTwice(phone: TestPhone, digits: string, firstField = "请输入6-12位密码"): Promise<void> {
  await phone.type(firstField, digits);
  await phone.type("请再次输入密码", digits);
}

/** The secrets that stand in the phone's log or in its storage. */
export function leaks({ log, stored, world }: TestPhone): string[] {
  const kept = [...log, ...stored.values()];
  return [...world.secrets].filter((secret) => kept.some((line) => line.includes(secret)));
}
