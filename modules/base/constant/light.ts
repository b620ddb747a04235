import type { ValueOf } from "./ValueOf";

/** Light effects: `TRENDS` move, `STATIC` stand still. */
export const SCENETYPE = { TRENDS: 3, STATIC: 2 } as const;
export type LightEffectType = ValueOf<typeof SCENETYPE>;

/** The `source` of a default light-group template, which the user can neither change nor delete. */
export const GROUPSOURCE = { electric_app: "electric_app" } as const;

/** Virtual devices of a light-group template: a lamp may serve in one normal slot only, but in any number of special ones. */
export const SPECIAL_RGB_TYPE = "rgb_light_replace";
export const NORMAL_RGB_TYPE = "rgb_light";
