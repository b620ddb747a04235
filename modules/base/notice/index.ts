export { APPStateNotice, BundleNotice, CloudPushNotice, FyNotice } from "./AppNotices";
export { BaseNotice } from "./BaseNotice";
export { BaseRNNotice } from "./BaseRNNotice";
export { BluetoothNotice } from "./BluetoothNotice";
export { BluetoothWLinkNotice, MeshWLinkNotice } from "./forwarders";
export { LogOutNotice } from "./LogOutNotice";
export { MeshNotice } from "./MeshNotice";
export { MQTTNotice } from "./MQTTNotice";
export { WLinkNotice } from "./WLinkNotice";
