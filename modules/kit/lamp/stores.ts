import { BaseDeviceManageStore } from "../../base/store/BaseDeviceManageStore";
import { common } from "../../base/store/common";
import type { LampDefinition } from "./definition";
import { LampDetailStore } from "./LampDetailStore";
import { LightModalStore } from "./modes/LightModalStore";

/** What every page of a lamp's bundle finds in its properties. */
export function lampStores(definition: LampDefinition) {
  const lamp = new LampDetailStore(definition);
  return {
    lamp: {
      LampDetailStore: lamp,
      LampManageStore: new BaseDeviceManageStore(),
      LightModalStore: new LightModalStore(lamp),
    },
    common,
  };
}

export type LampStores = ReturnType<typeof lampStores>;
