/*
 * Fills the simulated homes with locks in different states of use. `furnishLocks` adds the locks
 * and shares, and `putToUse` gives a lock its keys, users, log and camera content. Keys go into
 * the lock first, and the slot they get there goes into the cloud's records, so that both sides
 * agree. The log comes after the keys, because its entries name their owners.
 */
import { KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";
import { picture } from "../../pictures";
import type { Device } from "../Device";
import type { Home } from "../Home";
import { lock as product } from "../products/lock";
import { KEY_NAMES } from "./Hand";
import { ADMIN_FINGER, ADMIN_PASSWORD } from "./Keys";
import { type Lock, lockOf } from "./Lock";
import type { LockUser } from "./LockRecords";

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** The passwords of the furnished locks: long and unusual, so that no line of the log holds one by chance. */
export const PASSWORDS = {
  administrator: "907162534811",
  mother: "830496172255",
  unassigned: "561829307466",
  cleaner: "472950816333",
};

/** Beside the front door's lock: a new one, one that a neighbour shares, and one where the user is a visitor. */
export function furnishLocks(home: Home, friends: Home): void {
  const front = home.device("入户门锁");
  putToUse(front);
  const { shares } = home.world;
  // The first share is accepted at once; the second stays as `add` leaves it.
  shares.accept(shares.add(front, "13811112222"));
  shares.add(front, "13833334444");
  lockOf(home.add(product, { name: "后门门锁", room: "厨房", online: false })).records.isBound = false;
  putToUse(home.add(product, { name: "邻居家门锁", room: "玄关", isShared: true }));
  putToUse(friends.add(product, { name: "工作室门锁", room: "门厅" }));
}

function putToUse(device: Device): void {
  const lock = lockOf(device);
  const { keys, records } = lock;
  device.report({ WifiApBssid: "Home-2.4G" });
  Object.assign(records, { isNew: false, triggerType: 1, hasFreePlan: false, storageUntil: Date.now() + 45 * DAY });

  const { pass, finger, face, card, cycle } = KEYTYPE;
  // No owner is passed here: `putKey` itself assigns the administrator to an administrator's slot.
  records.putKey(
    pass,
    keys.put({ type: pass, slot: ADMIN_PASSWORD, secret: PASSWORDS.administrator }).slot,
    "管理员密码",
  );
  records.putKey(finger, keys.put({ type: finger, slot: ADMIN_FINGER, secret: "小林的拇指" }).slot, "右手拇指");
  // `add` picks the first free slot, so on an empty lock the order of these calls numbers the keys
  // from 2 up. Without a name, `putKey` makes one from the kind and the slot.
  const give = (owner: LockUser | undefined, type: number, secret: string, name?: string) =>
    records.putKey(type, keys.add(type, secret).slot, name, owner);
  const mother = records.addUser("妈妈", picture("person/woman"));
  give(mother, pass, PASSWORDS.mother, "妈妈的密码");
  give(mother, finger, "妈妈的食指", "右手食指");
  give(mother, face, "妈妈的脸", "妈妈的人脸");
  give(mother, card, "妈妈的卡", "门卡");
  give(records.addUser("儿子"), finger, "儿子的拇指", "左手拇指");
  give(undefined, pass, PASSWORDS.unassigned);
  give(undefined, finger, "客人的食指");
  give(undefined, card, "备用卡");

  // Monday, Wednesday and Friday
  const { slot } = keys.add(cycle, PASSWORDS.cleaner, { start: 9 * 60, end: 12 * 60, repeat: 42, isEnabled: true });
  // The same period as the lock's, in the form of the cloud's record, so the two must be changed
  // together: 42 is 2 + 8 + 32, bits 1, 3 and 5.
  const hours = { circleTime: "1/3/5", startTime: "09:00", endTime: "12:00" };
  records.periodic.push({ keyId: slot, keyName: "保洁阿姨", password: PASSWORDS.cleaner, enable: 1, ...hours });
  keepLog(lock);
  lock.camera.furnish(96);
}

/** Some days at the door. */
function keepLog({ device, records }: Lock): void {
  // Keys without an owner are left out, since an entry takes a name from the owner. At least one
  // must remain, or the lookup below finds nothing.
  const owned = records.keys.filter(({ owner }) => owner);
  let time = Date.now();
  for (let i = 0; i < 54; i++) {
    // Steps back 35 to 204 minutes: 35 for the first entry, 88 for the second, 141 for the third.
    time -= MINUTE * (35 + ((i * 53) % 170));
    // With seven owned keys the step of 3 visits 0, 3, 6, 2, 5, 1, 4 before it repeats one.
    const { type, owner } = owned[(i * 3) % owned.length]!;
    const opening = { content: `${KEY_NAMES[type]}开锁`, who: { name: owner!.name, avatar: owner!.avatar } };
    // Entries 4, 17, 30 and 43 are alarms. Times fall as `i` grows, so `push` keeps the newest
    // first, as `note` does with `unshift`.
    device.log.push({ time, ...(i % 13 === 4 ? { content: "多次验证失败，门锁已冻结", isAlarm: true } : opening) });
  }
  records.extendInfo.readMark = 1;
}
