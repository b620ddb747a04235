import dayjs from "dayjs";
import { action, observable } from "mobx";
import { KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";

/** When a periodic password opens the door. */
export interface Period {
  /** Minutes since midnight. An end before the start lies in the next day. */
  start: number;
  end: number;
  /** Bits 1 to 7 are Monday to Sunday; bit 0 means once. */
  repeat: number;
  isEnabled: boolean;
}

export interface Key {
  type: number;
  slot: number;
  /** The digits of a password; of a finger, face or card the name by which the desk and tests know it. */
  secret: string;
  period?: Period;
}

export const ADMIN_PASSWORD = 0;
export const ADMIN_FINGER = 1;
const SLOTS = 100;
const ONE_TIME_SLOTS = 10;
export const ONE_TIME_MS = 30 * 60_000;

/** What a lock holds. One numbering of slots serves all kinds of key. */
export class Keys {
  readonly all = observable.array<Key>([], { deep: false });
  readonly oneTime = observable.array<{ secret: string; until: number }>([], { deep: false });
  @observable accessor isFull = false;
  @observable accessor isOneTimeFull = false;

  /** `secrets` keeps every password, also after it has been deleted. */
  constructor(private readonly secrets: Set<string>) {}

  find(secret: string, ...types: number[]): Key | undefined {
    return this.all.find((key) => key.secret === secret && types.includes(key.type));
  }

  get freeSlot(): number | undefined {
    if (this.isFull) return undefined;
    for (let slot = ADMIN_FINGER + 1; slot < SLOTS; slot++) if (!this.all.some((key) => key.slot === slot)) return slot;
    return undefined;
  }

  /** Takes the place of what the slot has held. */
  @action put(key: Key): Key {
    if (key.type === KEYTYPE.pass || key.type === KEYTYPE.cycle) this.secrets.add(key.secret);
    this.all.replace([...this.all.filter(({ slot }) => slot !== key.slot), key].sort((a, b) => a.slot - b.slot));
    return key;
  }

  /** Into the first free slot. */
  add(type: number, secret: string, period?: Period): Key {
    const slot = this.freeSlot;
    if (slot === undefined) throw new Error("The lock has no free slot");
    return this.put({ type, slot, secret, period });
  }

  /** False if the slot holds no key of that kind. */
  @action remove(type: number, slot: number): boolean {
    const key = this.all.find((held) => held.type === type && held.slot === slot);
    return key !== undefined && this.all.remove(key);
  }

  /** How many kinds of key there are for every day. */
  get kinds(): number {
    return new Set(this.all.map(({ type }) => type).filter((type) => type !== KEYTYPE.cycle)).size;
  }

  /** Nothing while all slots for them are taken. */
  @action makeOneTime(now: number): string | undefined {
    this.oneTime.replace(this.oneTime.filter(({ until }) => until > now));
    if (this.isOneTimeFull || this.oneTime.length >= ONE_TIME_SLOTS) return undefined;
    const secret = String(100_000 + Math.floor(Math.random() * 900_000));
    this.secrets.add(secret);
    this.oneTime.push({ secret, until: now + ONE_TIME_MS });
    return secret;
  }

  /** The key that opens the door at `now`, if there is one. What is good only once is used up. */
  @action use(type: number, secret: string, now: number): Key | undefined {
    if (type !== KEYTYPE.pass) return this.find(secret, type);
    const once = this.oneTime.find((held) => held.secret === secret && held.until > now);
    if (once && this.oneTime.remove(once)) return { type: KEYTYPE.tempPass, slot: -1, secret };
    const key = this.find(secret, KEYTYPE.pass, KEYTYPE.cycle);
    if (!key?.period) return key;
    if (!isWithin(key.period, now)) return undefined;
    return key.period.repeat === 1 ? this.put({ ...key, period: { ...key.period, isEnabled: false } }) : key;
  }
}

function isWithin({ start, end, repeat, isEnabled }: Period, now: number): boolean {
  const time = dayjs(now);
  const minute = time.hour() * 60 + time.minute();
  const isOpen = start <= end ? minute >= start && minute <= end : minute >= start || minute <= end;
  // the hours after midnight belong to the day on which the period began
  const day = (minute < start ? time.subtract(1, "day") : time).day() || 7;
  return isEnabled && isOpen && (repeat === 1 || (repeat & (1 << day)) !== 0);
}
