import * as React from "react";
import { AppRegistry } from "react-native";
import type { Bundle } from "./base/bundle/defineBundle";
import type { LaunchProperties } from "./base/bundle/launch";
// At work before any bundle opens. Whatever else must hear an event before its bundle was ever opened belongs here too.
import "./base/bundle/catchUncaught";
import "./base/notice/AppNotices";
import "./base/notice/BluetoothNotice";
import "./base/notice/MeshNotice";
import "./base/notice/MQTTNotice";
import "./base/notice/network";
import "./base/notice/WLinkNotice";
import { BUNDLE_NAMES, type BundleName } from "./base/constant/bundleNames";

/** Each folder exports its bundle under the bundle's name. */
const folders: { [Name in BundleName]: () => Record<Name, Bundle> } = {
  airCondition: () => require("./airCondition"),
  curtainPanel: () => require("./curtainPanel"),
  family: () => require("./family"),
  FantasyCurtain: () => require("./FantasyCurtain"),
  GatewayScreenPanel: () => require("./GatewayScreenPanel"),
  main: () => require("./main"),
  MeshDimmerSwitch: () => require("./MeshDimmerSwitch"),
  MeshSceneSwitch: () => require("./MeshSceneSwitch"),
  mine: () => require("./mine"),
  qvCurtainMesh: () => require("./qvCurtainMesh"),
  qvDozeZidu: () => require("./qvDozeZidu"),
  QvKelvo: () => require("./QvKelvo"),
  qvMeshSocket: () => require("./qvMeshSocket"),
  RGBLamp: () => require("./RGBLamp"),
  Scene: () => require("./Scene"),
  Sensor: () => require("./Sensor"),
  SingleLamp: () => require("./SingleLamp"),
  SmartConfig: () => require("./SmartConfig"),
  SocketGateWayMesh: () => require("./SocketGateWayMesh"),
  ZeroFire: () => require("./ZeroFire"),
};

/** Every bundle of the program. Its modules run, and its stores are made, when it is first asked for. */
export const bundles = {} as Readonly<Record<BundleName, Bundle>>;

function offer<Name extends BundleName>(name: Name): void {
  Object.defineProperty(bundles, name, { get: () => folders[name]()[name], configurable: true });
  // made once: a host that draws an open bundle again, with new properties, would else start it anew
  const Opened = (launch: LaunchProperties) =>
    React.createElement<LaunchProperties>(bundles[name], { bundleName: name, ...launch });
  AppRegistry.registerComponent(name, () => Opened);
}

BUNDLE_NAMES.forEach(offer);
