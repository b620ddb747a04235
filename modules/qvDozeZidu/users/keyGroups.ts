/*
 * Turns keys that are filed by kind into a list of groups, in the order of the kinds asked for,
 * and filters such a list by key id.
 */
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import type { KeysByKind, LockUserKey } from "../cloud/records";
import { wholeNumber } from "../util/values";

export type KeyKind = keyof KeysByKind;

export interface KeyGroup {
  kind: KeyKind;
  data: LockUserKey[];
}

/** Slots come as numbers or as text; here they are numbers. */
export const groupsOf = (keys: KeysByKind | null | undefined, kinds: KeyKind[]): KeyGroup[] =>
  kinds.map((kind) => ({
    kind,
    data: listOf(keys?.[kind]).map((key) => ({ ...key, lockUserNo: wholeNumber(key.lockUserNo) })),
  }));

/**
 * Builds new groups; one that loses its last key stays, with empty data.
 */
export const withoutKeys = (groups: KeyGroup[], ids: readonly Id[]): KeyGroup[] =>
  groups.map(({ kind, data }) => ({ kind, data: data.filter(({ lockUserId }) => !ids.includes(lockUserId)) }));
