import { BRAND } from "../../base/constant/brand";

/** Kinds of key, sent as `KeyType`. */
export const KEYTYPE = { pass: 0, card: 1, finger: 2, tempPass: 3, face: 4, double: 5, cycle: 6, blue: 7 } as const;

/** Sent as `KeyRole` when a key is added. */
export const KEYROLE = { user: 0, admin: 1, superAdmin: 2 } as const;

// The lock keeps its first two slots for the administrator. A slot that is given as text is neither.
export const isAdminPass = (slot: unknown): boolean => slot === 0;
export const isAdminFinger = (slot: unknown): boolean => slot === 1;
export const isAdmin = (slot: unknown): boolean => isAdminPass(slot) || isAdminFinger(slot);

/** By day code: 0 is once, 1 to 7 are Monday to Sunday. */
export const REPEATNAME = ["仅一次", "每周一", "每周二", "每周三", "每周四", "每周五", "每周六", "每周日"];

/** Offered when a user is named. */
export const USERNAME = ["老公", "大舅舅", "妈妈", "爸爸", "儿子", "大舅妈", "婆婆", "阿姨"];

// What stands before a password that is copied
export const ONETIMETIP = `${BRAND}智能门锁，一次性密码:`;
export const CYCLETIP = `${BRAND}智能门锁，周期性密码:`;
