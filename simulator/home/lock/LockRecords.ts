import type { CycleKeyRecord, LockExtendInfo, TempLockRecord } from "../../../modules/qvDozeZidu/cloud/records";
import type { LockKeyRef } from "../../../modules/qvDozeZidu/constant/commands";
import { isAdmin, KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";
import { KEY_NAMES } from "./Hand";
import type { Lock } from "./Lock";

export interface LockUser {
  id: string;
  name: string;
  avatar?: string;
}

/** The cloud's copy of a key. */
export interface KeyRecord {
  /** Not the slot: who mistakes one for the other reaches nothing. */
  id: string;
  type: number;
  slot: number;
  name: string;
  owner?: LockUser;
}

/** What the product's cloud keeps of a lock. It learns of the lock's keys only when it is told. */
export class LockRecords {
  /** Newly added. */
  isNew = true;
  /** Bound to the user's account on the IoT platform, which takes a Wi-Fi. */
  isBound = true;
  readonly administrator: LockUser = { id: "administrator", name: "管理员" };
  users: LockUser[] = [];
  keys: KeyRecord[] = [];
  periodic: CycleKeyRecord[] = [];
  /** Newest first. */
  oneTime: TempLockRecord[] = [];
  readonly extendInfo: LockExtendInfo = { realTimeVideo: 1, doorbellMessage: 1, stayVideo: 0, abnormalMessage: 1 };
  /** Absent until somebody has chosen. */
  triggerType?: number;
  /** Until when videos are kept; absent if there has never been a plan. */
  storageUntil?: number;
  hasFreePlan = true;

  constructor(private readonly lock: Lock) {}

  private newId(kind: string): string {
    return this.lock.device.home.world.newId(kind);
  }

  addUser(name: string, avatar?: string): LockUser {
    const user = { id: this.newId("lockUser"), name, avatar };
    this.users.push(user);
    return user;
  }

  ownerOf(slot: number): LockUser | undefined {
    return this.keys.find((key) => key.slot === slot)?.owner;
  }

  /** Takes the place of the record of that slot. */
  putKey(type: number, slot: number, name?: string, owner?: LockUser): KeyRecord {
    const key = {
      id: this.newId("key"),
      type,
      slot,
      name: name || `${KEY_NAMES[type]}${slot}`,
      owner: isAdmin(slot) ? this.administrator : owner,
    };
    this.keys = [...this.keys.filter((other) => other.slot !== slot), key].sort((a, b) => a.slot - b.slot);
    return key;
  }

  /** The mirror follows the lock: known keys keep name and owner, new ones belong to nobody, missing ones go. */
  follow(held: LockKeyRef[]): void {
    const isSame = (key: KeyRecord, { KeyType, KeyID }: LockKeyRef) => key.type === KeyType && key.slot === KeyID;
    this.keys = this.keys.filter((key) => held.some((ref) => isSame(key, ref)));
    for (const ref of held)
      if (ref.KeyType !== KEYTYPE.cycle && !this.keys.some((key) => isSame(key, ref)))
        this.putKey(ref.KeyType, ref.KeyID);
  }
}
