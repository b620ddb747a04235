/*
 * Puts the gateway's bundle together from shared page and store sets and its own. The pages form
 * one table by route name, and the first page is picked from it by its key.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { gatewayPages } from "../kit/gateway/gatewayPages";
import { gatewayStores } from "../kit/gateway/stores";
import { keyPages, keyStores } from "../kit/key/keyPages";
import { keyTimerPages, keyTimerStores } from "../kit/schedule/key/keyTimers";
import { NetworkDetailsPage } from "./check/NetworkDetailsPage";
import { PacketLossRatePage } from "./check/PacketLossRatePage";
import { PacketLossRateStore } from "./check/PacketLossRateStore";
import { DeviceDetailPage } from "./DeviceDetailPage";
import { DeviceDetailStore } from "./DeviceDetailStore";
import { DeviceMoreSet } from "./DeviceMoreSet";
import { ElementInfoPage } from "./keys/ElementInfoPage";
import { KeyConfigPage } from "./keys/KeyConfigPage";
import { KeyConfigStore } from "./keys/KeyConfigStore";
import * as screen from "./screen";

/**
 * The order matters: where two sets share a name, the later one wins, so the gateway's own pages
 * stand after the shared ones.
 */
const pages = {
  ...gatewayPages,
  DeviceDetailPage,
  DeviceMoreSet,
  NetworkDetailsPage,
  PacketLossRatePage,
  ...screen.pages,
  KeyConfigPage,
  ElementInfoPage,
  ...keyPages,
  ...keyTimerPages,
};

/**
 * Makes the route names and their pages known to the typed navigation. The type is read from the
 * table, so a new page needs no second entry.
 */
declare module "../base/page/routes" {
  interface RouteTables {
    GatewayScreenPanel: typeof pages;
  }
}

export const GatewayScreenPanel = defineBundle({
  firstPage: "DeviceDetailPage",
  pages,
  stores: {
    ...gatewayStores(DeviceDetailStore),
    PacketLossRateStore,
    ...screen.stores,
    KeyConfigStore,
    ...keyStores,
    keyTimers: keyTimerStores({ asksByQuery: true, hidesAction: true, spellsWeek: true, hasNoIndicators: true }),
  },
});
