/*
 * Builds the stores of one lamp bundle with a single LampDetailStore at the centre. Those for
 * groups, switch binding and modes are handed that same store, so they all work on one state of
 * the lamp.
 */
import { BaseDeviceManageStore } from "../../base/store/BaseDeviceManageStore";
import { common } from "../../base/store/common";
import { createStore } from "../../base/store/Store";
import type { LampDefinition } from "./definition";
import { GroupAddDeviceStore } from "./group/GroupAddDeviceStore";
import { LampGroupStore } from "./group/LampGroupStore";
import { BindSwitchStore } from "./keys/BindSwitchStore";
import { LampDetailStore } from "./LampDetailStore";
import { LightModalStore } from "./modes/LightModalStore";

/** What every page of a lamp's bundle finds in its properties. */
export function lampStores(definition: LampDefinition) {
  // The order counts: the group's store needs the lamp's, and GroupAddDeviceStore needs both.
  const lamp = createStore(LampDetailStore, definition);
  const group = createStore(LampGroupStore, lamp);
  return {
    lamp: {
      LampDetailStore: lamp,
      LampManageStore: createStore(BaseDeviceManageStore),
      LampGroupStore: group,
      GroupAddDeviceStore: createStore(GroupAddDeviceStore, lamp, group),
      BindSwitchStore: createStore(BindSwitchStore, lamp),
      LightModalStore: createStore(LightModalStore, lamp),
    },
    common,
  };
}

/**
 * Derived from the function, so a store added there is known to the pages without a second list.
 */
export type LampStores = ReturnType<typeof lampStores>;
