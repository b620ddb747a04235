/*
 * Puts the socket gateway's bundle together from the shared gateway pages and stores, opening at
 * its own detail page.
 */
import { defineBundle } from "../base/bundle/defineBundle";
import { common } from "../base/store/common";
import { createStore } from "../base/store/Store";
import { gatewayPages } from "../kit/gateway/gatewayPages";
import { GatewayStore } from "../kit/gateway/GatewayStore";
import { gatewayStores } from "../kit/gateway/stores";
import { DeviceDetailPage } from "./DeviceDetailPage";

/**
 * The own page is spread last, so it wins over a shared page of the same name.
 */
const pages = { ...gatewayPages, DeviceDetailPage };

declare module "../base/page/routes" {
  interface RouteTables {
    SocketGateWayMesh: typeof pages;
  }
}

export const SocketGateWayMesh = defineBundle({
  firstPage: "DeviceDetailPage",
  pages,
  stores: { ...gatewayStores(createStore(GatewayStore)), common },
});
