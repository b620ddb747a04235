/*
 * Turns what a phone says over Bluetooth and what the cloud requests into actions on one lock, and
 * works out the answer. Both transports share a table of commands, in which a `refusal` marks what
 * changes the lock. Such a change normally takes its course from the lock, which uses that course
 * up; then `run` or `refusal` supplies the reply, or nothing happens if the lock stays silent.
 * Bluetooth ignores sleep but checks for the administrator, while the cloud needs the lock awake,
 * except to wake it or set the stream's quality. Settings become commands on the spot over
 * Bluetooth; the cloud writes them through `hearWrite`.
 */
import { runInAction } from "mobx";
import type { ThingPropertyMap, ThingValue } from "../../../modules/base/host/types";
import { type LockKeyRef, READ_ONLY, type TimeWindow } from "../../../modules/qvDozeZidu/constant/commands";
import { KEYROLE, KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";
import { ADMIN_FINGER, ADMIN_PASSWORD } from "./Keys";
import type { Lock } from "./Lock";

const [STORED, FAILED, EXISTS, FULL] = [0, 1, 2, 3];
/** `SynDeleteStatus`: deleted, there was no such key, or it stays. */
const [DELETED, ABSENT, KEPT] = [0, 1, 2];
/**
 * Shorter than the 30 seconds that `setTask` grants by default.
 */
const ADMINISTRATOR_MS = 15_000;

type Enrolment = { KeyRole: number; flagStartExit: number };
type NewPassword = { KeyRole: number; Password: string; PasswordLen: number };
type NewPeriodic = NewPassword &
  Record<"StartHour" | "StartMinute" | "EndHour" | "EndMinute" | "Repeat" | "Enable", number>;

interface Command {
  /** Answers the reply; nothing if that comes later, or never. */
  run(lock: Lock, payload: never): unknown;
  /** Only for what changes the lock: its reply when it doesn't do it. */
  refusal?(lock: Lock, payload: never): unknown;
  /** Needs no administrator, though it can be refused. */
  isFree?: boolean;
}

/**
 * The length must agree as a number: "123456" with 6 passes, with 7 it fails.
 */
const isWellFormed = ({ Password, PasswordLen }: NewPassword) =>
  /^\d{6,12}$/.test(Password) && Password.length === PasswordLen;

/**
 * `isPossible` is asked only for switching on; other values are stored without it. The reply is 1
 * for done and 0 for not done.
 */
const switching = (property: string, field: string, isPossible = (_lock: Lock) => true): Command => ({
  run(lock, payload: Record<string, number>) {
    if (payload[field] === 1 && !isPossible(lock)) return { ResultResponse: 0 };
    lock.set({ [property]: payload[field]! });
    return { ResultResponse: 1 };
  },
  refusal: () => ({ ResultResponse: 0 }),
});

const enrolling = (identifier: "AddFp" | "AddFace"): Command => {
  const kind = identifier === "AddFp" ? "finger" : "face";
  // of a finger, 1 and 2 tell of a press
  const failure = { Result: kind === "finger" ? FULL : FAILED };
  return {
    // A started enrolment returns nothing, so no reply goes out yet. It takes the place of the
    // task that the lock had before.
    run(lock, { KeyRole, flagStartExit }: Enrolment) {
      if (flagStartExit === 1) {
        // Sent from here because its delay is not the usual `replyMs`.
        if (lock.stopReplyMs !== undefined) lock.reply({ [identifier]: failure }, lock.stopReplyMs);
        return lock.setTask(undefined);
      }
      // The administrator's finger has a fixed slot and so can be enrolled in a full lock. A face
      // gets the first free slot whatever its role.
      const slot = kind === "finger" && KeyRole === KEYROLE.admin ? ADMIN_FINGER : lock.keys.freeSlot;
      if (slot === undefined) return { Result: FULL };
      return lock.setTask(kind === "finger" ? { kind, slot, presses: 0 } : { kind, slot });
    },
    refusal: () => failure,
  };
};

/** What the lock can be told beside its settings. */
const COMMANDS: Record<string, Command> = {
  WakeUp: { run: (lock) => lock.hearWakeUp() },
  Remoteunlock: {
    run(lock) {
      lock.open({ content: "远程开锁" });
      return {};
    },
    // Returns nothing, yet has to exist: it makes the command a change that can be refused or
    // ignored. Over Bluetooth such a refusal sends no reply; the cloud gets "refuses".
    refusal: () => undefined,
    isFree: true,
  },
  RequestAdminAuthorize: { run: (lock) => lock.setTask({ kind: "administrator" }, ADMINISTRATOR_MS) },
  SetDoubleVerification: switching("DoubleVerification", "SetDV", (lock) => lock.keys.kinds > 1),
  SetAdminAuthorize: switching("AdminAuthorize", "SetAdminAuth"),
  GetNightModeStartAndEndTime: { run: (lock) => lock.device.properties.get("NightModeStartAndEndTime") },
  SetNightModeStartAndEndTime: {
    run(lock, hours: TimeWindow) {
      lock.set({ NightModeStartAndEndTime: hours });
      return hours;
    },
    refusal: () => undefined,
  },
  UnixTime: {
    run(lock, seconds: number) {
      // Keeps the difference and not the time, so that the clock runs on: a phone one minute ahead
      // of `Date.now()` leaves 60,000.
      runInAction(() => (lock.clockAhead = seconds * 1000 - Date.now()));
      return seconds;
    },
  },

  GetKeyList: { run: (lock) => ({ GetKeyList: keyListOf(lock) }) },
  AddPassword: {
    run({ keys }, password: NewPassword) {
      const { KeyRole, Password: secret } = password;
      const slot = KeyRole === KEYROLE.superAdmin ? ADMIN_PASSWORD : keys.freeSlot;
      const same = keys.find(secret, KEYTYPE.pass, KEYTYPE.cycle);
      if (!isWellFormed(password)) return { Result: FAILED };
      // A free slot is never the slot of a held key, so known digits are turned down. The
      // administrator can send the present password again, because both slots are then the same.
      if (same && same.slot !== slot) return { Result: EXISTS };
      if (slot === undefined) return { Result: FULL };
      keys.put({ type: KEYTYPE.pass, slot, secret });
      return { Result: STORED, KeyID: slot };
    },
    refusal: () => ({ Result: FAILED }),
  },
  AddCyclePassword: {
    run({ keys }, password: NewPeriodic) {
      const { Password: secret, StartHour, StartMinute, EndHour, EndMinute, Repeat, Enable } = password;
      // Digits already held as a periodic password keep their slot, so this also edits the period
      // or `Enable`, even in a full lock.
      const slot = keys.find(secret, KEYTYPE.cycle)?.slot ?? keys.freeSlot;
      if (!isWellFormed(password)) return { Result: FAILED };
      if (keys.find(secret, KEYTYPE.pass)) return { Result: EXISTS };
      if (slot === undefined) return { Result: FULL };
      // 9:00 to 12:00 becomes 540 to 720; 22:30 to 6:15 becomes 1350 to 375, which `Keys` reads as
      // running past midnight.
      const [start, end] = [StartHour * 60 + StartMinute, EndHour * 60 + EndMinute];
      keys.put({ type: KEYTYPE.cycle, slot, secret, period: { start, end, repeat: Repeat, isEnabled: Enable === 1 } });
      return { Result: STORED, KeyID: slot };
    },
    refusal: () => ({ Result: FAILED }),
  },
  AddFp: enrolling("AddFp"),
  AddFace: enrolling("AddFace"),
  DeleteKey: {
    // Items are handled in order, so a key listed twice is answered with `DELETED` and then
    // `ABSENT`.
    run: ({ keys }, { DeleteKeyItem }: { DeleteKeyItem: LockKeyRef[] }) => ({
      DeleteKeyItem: DeleteKeyItem.map((key) => ({
        ...key,
        SynDeleteStatus: keys.remove(key.KeyType, key.KeyID) ? DELETED : ABSENT,
      })),
    }),
    refusal: (_lock, { DeleteKeyItem }: { DeleteKeyItem: LockKeyRef[] }) => ({
      DeleteKeyItem: DeleteKeyItem.map((key) => ({ ...key, SynDeleteStatus: KEPT })),
    }),
  },
  SetTempPassword: { run: (lock) => ({ TempPassword: lock.keys.makeOneTime(lock.now) }), refusal: () => undefined },
};

export const keyListOf = (lock: Lock): LockKeyRef[] =>
  lock.keys.all.map(({ type, slot }) => ({ KeyType: type, KeyID: slot }));

/** A setting answers the value that it holds afterwards. */
function setting(identifier: string, payload: unknown): Command {
  // Read after the write, so a value that `set` drops is answered with the old one: at `Volume` 2,
  // a request for 5 gets 2.
  const held = (lock: Lock) => lock.device.properties.get(identifier);
  // Without a `refusal` a reading is no change: it needs no administrator and leaves the next
  // course alone.
  if (payload === READ_ONLY) return { run: held };
  const run = (lock: Lock, value: ThingValue) => {
    lock.set({ [identifier]: value });
    return held(lock);
  };
  return { run, refusal: held };
}

/** A message over Bluetooth, which the lock hears also while it sleeps. */
export function hearOverBluetooth(lock: Lock, identifier: string, payload: unknown): void {
  const command = COMMANDS[identifier] ?? (lock.device.properties.has(identifier) && setting(identifier, payload));
  if (!command) throw new Error(`${lock.device.nickName} knows no ${identifier}`);
  // Stopping an enrolment is not treated as a change, so it goes through without an administrator.
  const isChange = command.refusal && (payload as Partial<Enrolment>).flagStartExit !== 1;
  const isBarred = !command.isFree && lock.value("AdminAuthorize") === 1 && !lock.isAdminVerified;
  // A barred change is refused before `takeCourse`, so the course that was set still waits for the
  // next change.
  const course = !isChange ? "obeys" : isBarred ? "refuses" : lock.takeCourse();
  if (course === "silent") return;
  const reply = course === "obeys" ? command.run(lock, payload as never) : command.refusal?.(lock, payload as never);
  if (reply !== undefined) lock.reply({ [identifier]: reply });
}

/** What comes of a request from the cloud: the lock's output, or why there is none. */
export type CloudAnswer = { output: unknown } | "refuses" | "silent";

export function hearService(lock: Lock, identifier: string, args: unknown): CloudAnswer {
  const command = COMMANDS[identifier];
  if (!command) throw new Error(`${lock.device.nickName} has no service ${identifier}`);
  // Comes before `takeCourse`, so a sleeping lock doesn't use up the course. `WakeUp` has to pass,
  // or the cloud could never wake it.
  if (!lock.device.awake && identifier !== "WakeUp") return "refuses";
  const course = command.refusal ? lock.takeCourse() : "obeys";
  if (course === "silent") return course;
  // The output may be undefined, as for an enrolment that has just begun; the object still tells
  // the caller that the lock obeyed.
  if (course === "obeys") return { output: command.run(lock, args as never) };
  const output = command.refusal?.(lock, args as never);
  return output === undefined ? course : { output };
}

export function hearWrite(lock: Lock, values: ThingPropertyMap): CloudAnswer {
  // One other setting among the values is enough to need a lock that is awake.
  const isQuality = Object.keys(values).every((identifier) => identifier === "StreamVideoQuality");
  const course = lock.device.awake || isQuality ? lock.takeCourse() : "refuses";
  if (course !== "obeys") return course;
  lock.set(values);
  return { output: undefined };
}
