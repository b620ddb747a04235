import { runInAction } from "mobx";
import { startPhone } from "./driver";
import { type Lock, lockOf } from "./home/lock/Lock";

export type TestPhone = Awaited<ReturnType<typeof startPhone>>;

/** Time in which the phone links to a lock and synchronises with it. */
export const LINKED = 1000;
/** Time in which a lock wakes and takes a change through the cloud. */
export const WOKEN = 2000;

/** A lock of any home, by the name that the user gave it. */
export function lockNamed({ world }: Pick<TestPhone, "world">, name: string): Lock {
  const device = world.homes.flatMap(({ devices }) => devices.slice()).find(({ nickName }) => nickName === name);
  if (!device) throw new Error(`No home has a lock ${name}`);
  return lockOf(device);
}

interface LockOptions {
  name?: string;
  /** "cloud": the lock is out of the phone's range. */
  road?: "bluetooth" | "cloud";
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
export async function startAtLock({ name = "入户门锁", road = "bluetooth", before, platform }: LockOptions = {}) {
  const phone = await startPhone({ platform });
  const lock = lockNamed(phone, name);
  runInAction(() => {
    lock.device.inRange = road === "bluetooth";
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
