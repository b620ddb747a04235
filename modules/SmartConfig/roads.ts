import { ACConnectDevicePage } from "./aircon/ACConnectDevicePage";
import { ACConnectDeviceStore } from "./aircon/ACConnectDeviceStore";
import { NET_TYPE, PIDS } from "./constant";
import { CodeMeshFyBindDeviceStore } from "./lock/CodeMeshFyBindDeviceStore";
import { CodeMeshFyConnectDeviceStore } from "./lock/CodeMeshFyConnectDeviceStore";
import { CodeMeshFyDeviceGuidePage } from "./lock/CodeMeshFyDeviceGuidePage";
import { CodeMeshFyDeviceGuideStore } from "./lock/CodeMeshFyDeviceGuideStore";
import { MeshConnectDeviceStore } from "./mesh/MeshConnectDeviceStore";
import { FyCodeConfirmWifiStore } from "./qrCode/FyCodeConfirmWifiStore";
import { FyQrcodeConnectDevicePage } from "./qrCode/FyQrcodeConnectDevicePage";
import { FyQrcodeConnectDeviceStore } from "./qrCode/FyQrcodeConnectDeviceStore";
import { ScanGuidePage } from "./qrCode/ScanGuidePage";
import { BaseUpdateDevicePurposeStore } from "./road/BaseUpdateDevicePurposeStore";
import type { RoadName, RoadRow } from "./road/Road";
import { KELVOConnectDevicePage } from "./trackLight/KELVOConnectDevicePage";
import { KELVOConnectDeviceStore } from "./trackLight/KELVOConnectDeviceStore";
import { BaseConfirmWifiStore } from "./wifi/BaseConfirmWifiStore";
import { WifiMeshConnectDevicePage } from "./wifiMesh/WifiMeshConnectDevicePage";
import { WifiMeshConnectDeviceStore } from "./wifiMesh/WifiMeshConnectDeviceStore";
import { WLinkBindDeviceStore } from "./wlink/WLinkBindDeviceStore";
import { WLinkConnectDeviceStore } from "./wlink/WLinkConnectDeviceStore";

/** Every way of adding a device. */
export const roads: Record<RoadName, RoadRow> = {
  Mesh: { netType: NET_TYPE.BLEMESH, ConnectDeviceStore: MeshConnectDeviceStore },
  WLink: {
    netType: NET_TYPE.FASTBIND,
    BindDeviceStore: WLinkBindDeviceStore,
    ConnectDeviceStore: WLinkConnectDeviceStore,
  },
  WifiMesh: {
    netType: NET_TYPE.WIFIBLEMESH,
    ConnectDeviceStore: WifiMeshConnectDeviceStore,
    ConnectDevicePage: WifiMeshConnectDevicePage,
    ConfirmWifiStore: BaseConfirmWifiStore,
    confirmWifiRoute: "WifiMeshBaseConfirmWifiPage",
  },
  FyQrcode: {
    netType: NET_TYPE.FYQRCODE,
    ConnectDeviceStore: FyQrcodeConnectDeviceStore,
    ConnectDevicePage: FyQrcodeConnectDevicePage,
    ConfirmWifiStore: FyCodeConfirmWifiStore,
    ScanGuidePage,
    UpdateDevicePurposeStore: BaseUpdateDevicePurposeStore,
  },
  KELVO: {
    netType: NET_TYPE.BLEMESH,
    productId: PIDS.KELVO,
    ConnectDeviceStore: KELVOConnectDeviceStore,
    ConnectDevicePage: KELVOConnectDevicePage,
  },
  AC: {
    netType: NET_TYPE.BLEMESH,
    productId: PIDS.AC,
    ConnectDeviceStore: ACConnectDeviceStore,
    ConnectDevicePage: ACConnectDevicePage,
  },
  CodeMeshFy: {
    netType: NET_TYPE.CODEBLEWIFI,
    BindDeviceStore: CodeMeshFyBindDeviceStore,
    DeviceGuideStore: CodeMeshFyDeviceGuideStore,
    DeviceGuidePage: CodeMeshFyDeviceGuidePage,
    ConfirmWifiStore: BaseConfirmWifiStore,
    ConnectDeviceStore: CodeMeshFyConnectDeviceStore,
    UpdateDevicePurposeStore: BaseUpdateDevicePurposeStore,
  },
};
