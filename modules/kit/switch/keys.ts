import type { Id } from "../../base/cloud/records";

/** A key, or the knob, as the cloud lists it. */
export interface SwitchKeyRecord {
  /** Of the scene that it runs; the all-close key has a scene of its own. */
  id?: Id | null;
  /** Of that scene. */
  name?: string;
  hasConfigured?: boolean;
  iconVo?: { iconImage?: string; iconName?: string; iconDesc?: string } | null;
  localSceneId?: number;
  iotId?: string;
  /** A name, "_" and the key's number. */
  identifier?: string;
}

/** It switches off the rooms that are chosen for it. */
export const isAllClose = ({ localSceneId }: SwitchKeyRecord): boolean => localSceneId === 11;

/** The rule for the rooms is always written for this key. */
export const ALL_CLOSE_KEY = 1;

/** As the only position of a rule: the scene runs in every room. */
export const ALL_POSITIONS = 0xffff;

export const keyNumberOf = (identifier?: string | null): string | 1 => identifier?.split("_")[1] || 1;
