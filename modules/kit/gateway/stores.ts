import { MeshNotice } from "../../base/notice/MeshNotice";
import type { Navigation } from "../../base/page/Navigation";
import { CommonModal } from "../../base/plugin/CommonModal";
import { type PanelStores, panelStores } from "../../base/store/panelStores";
import { createStore } from "../../base/store/Store";
import { ConfirmWifiSource } from "./ConfirmWifiStore";
import type { GatewayStore } from "./GatewayStore";
import { strings } from "./resource/strings";

/** Where the pages of `gatewayPages` look for their stores. */
export interface GatewayStores<Gateway extends GatewayStore = GatewayStore> {
  bundleModal: PanelStores<Gateway>["bundleModal"] & { ConfirmWifiStore: ConfirmWifiSource };
}

/** One bundle's own stores around its gateway. They all listen from now on. */
export function gatewayStores<Gateway extends GatewayStore>(gateway: Gateway): GatewayStores<Gateway> {
  const ConfirmWifiStore = createStore(ConfirmWifiSource, gateway);
  MeshNotice.addStoreNotice(ConfirmWifiStore);
  return { bundleModal: { ...panelStores(gateway), ConfirmWifiStore } };
}

/** The one way to "DeviceSetWIFIPage". Takes the properties of the page that leads there. */
export async function openWifiPage({ bundleModal, navigation }: GatewayStores & { navigation: Navigation }) {
  if (bundleModal.DeviceDetailStore.isVisitor()) CommonModal.showShort(strings.noRight);
  else if ((await bundleModal.ConfirmWifiStore.checkPermission()) && navigation.isFocused())
    navigation.navigate("DeviceSetWIFIPage");
}
