import * as React from "react";
import { AppRegistry } from "react-native";
import type { Bundle } from "./base/bundle/defineBundle";
import type { LaunchProperties } from "./base/bundle/launch";
// at work before anything uses them
import "./base/bundle/catchUncaught";
import "./base/notice/AppNotices";
import "./base/notice/BluetoothNotice";
import "./base/notice/WLinkNotice";
import { BUNDLE_NAMES, type BundleName } from "./base/constant/bundleNames";
import { airCondition } from "./airCondition";
import { curtainPanel } from "./curtainPanel";
import { family } from "./family";
import { FantasyCurtain } from "./FantasyCurtain";
import { GatewayScreenPanel } from "./GatewayScreenPanel";
import { main } from "./main";
import { MeshDimmerSwitch } from "./MeshDimmerSwitch";
import { MeshSceneSwitch } from "./MeshSceneSwitch";
import { mine } from "./mine";
import { qvCurtainMesh } from "./qvCurtainMesh";
import { QvKelvo } from "./QvKelvo";
import { qvMeshSocket } from "./qvMeshSocket";
import { qvDozeZidu } from "./qvDozeZidu";
import { RGBLamp } from "./RGBLamp";
import { Scene } from "./Scene";
import { Sensor } from "./Sensor";
import { SingleLamp } from "./SingleLamp";
import { SmartConfig } from "./SmartConfig";
import { SocketGateWayMesh } from "./SocketGateWayMesh";
import { ZeroFire } from "./ZeroFire";

/** Every bundle of the program. Loading this table creates all stores, so events raised in one bundle reach all others. */
export const bundles: Record<BundleName, Bundle> = {
  FantasyCurtain,
  GatewayScreenPanel,
  QvKelvo,
  MeshDimmerSwitch,
  MeshSceneSwitch,
  RGBLamp,
  Scene,
  Sensor,
  SingleLamp,
  SmartConfig,
  SocketGateWayMesh,
  ZeroFire,
  airCondition,
  curtainPanel,
  family,
  qvCurtainMesh,
  qvDozeZidu,
  qvMeshSocket,
  main,
  mine,
};

for (const name of BUNDLE_NAMES) {
  AppRegistry.registerComponent(
    name,
    () => (launch: LaunchProperties) => React.createElement(bundles[name], { bundleName: name, ...launch }),
  );
}
