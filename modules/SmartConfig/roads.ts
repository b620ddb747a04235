import { PlainPage } from "../base/page/PlainPage";
import { NET_TYPE, PIDS } from "./constant";
import { MeshConnectDeviceStore } from "./mesh/MeshConnectDeviceStore";
import { BaseConnectDeviceStore } from "./road/BaseConnectDeviceStore";
import type { Road, RoadName } from "./road/Road";
import { BaseConfirmWifiStore } from "./wifi/BaseConfirmWifiStore";
import { WifiMeshConnectDevicePage } from "./wifiMesh/WifiMeshConnectDevicePage";
import { WifiMeshConnectDeviceStore } from "./wifiMesh/WifiMeshConnectDeviceStore";

/** Every way of adding a device. */
export const roads: Record<RoadName, Road> = {
  Mesh: { netType: NET_TYPE.BLEMESH, ConnectDeviceStore: MeshConnectDeviceStore },
  WLink: { netType: NET_TYPE.FASTBIND, ConnectDeviceStore: BaseConnectDeviceStore, ConnectDevicePage: PlainPage },
  WifiMesh: {
    netType: NET_TYPE.WIFIBLEMESH,
    ConnectDeviceStore: WifiMeshConnectDeviceStore,
    ConnectDevicePage: WifiMeshConnectDevicePage,
    ConfirmWifiStore: BaseConfirmWifiStore,
    confirmWifiRoute: "WifiMeshBaseConfirmWifiPage",
  },
  FyQrcode: { netType: NET_TYPE.FYQRCODE, ConnectDeviceStore: BaseConnectDeviceStore, ConnectDevicePage: PlainPage },
  KELVO: { netType: NET_TYPE.BLEMESH, productId: PIDS.KELVO, ConnectDeviceStore: MeshConnectDeviceStore },
  AC: { netType: NET_TYPE.BLEMESH, productId: PIDS.AC, ConnectDeviceStore: MeshConnectDeviceStore },
  CodeMeshFy: {
    netType: NET_TYPE.CODEBLEWIFI,
    ConnectDeviceStore: BaseConnectDeviceStore,
    ConnectDevicePage: PlainPage,
  },
};
