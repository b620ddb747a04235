import { common } from "../../base/store/common";
import { LampDetailStore } from "./LampDetailStore";
import type { LampDefinition } from "./definition";

/** What every page of a lamp's bundle finds in its properties. */
export const lampStores = (definition: LampDefinition) => ({
  lamp: { LampDetailStore: new LampDetailStore(definition) },
  common,
});

export type LampStores = ReturnType<typeof lampStores>;
