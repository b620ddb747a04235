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

/** Each folder exports its bundle under the bundle's name. Where a kit is named, it holds most of the bundle's code. */
const folders: { [Name in BundleName]: () => Record<Name, Bundle> } = {
  airCondition: () => require("./airCondition"), // air conditioning, fresh air and floor heating: kit/aircon
  curtainPanel: () => require("./curtainPanel"), // a wall switch for curtains
  family: () => require("./family"), // homes, their rooms, and who shares them
  FantasyCurtain: () => require("./FantasyCurtain"), // the motor of a sheer curtain, whose vanes turn: kit/curtain
  GatewayScreenPanel: () => require("./GatewayScreenPanel"), // a gateway with a screen and keys, on the wall
  main: () => require("./main"), // sign-in, the app's tabs, and the light shop
  MeshDimmerSwitch: () => require("./MeshDimmerSwitch"), // a scene switch with a knob that dims lamps: kit/switch
  MeshSceneSwitch: () => require("./MeshSceneSwitch"), // a scene switch: kit/switch
  mine: () => require("./mine"), // the user's account, messages, orders, upgrades and settings
  qvCurtainMesh: () => require("./qvCurtainMesh"), // the motor of a plain curtain: kit/curtain
  qvDozeZidu: () => require("./qvDozeZidu"), // the door lock
  QvKelvo: () => require("./QvKelvo"), // the controller of track lights
  qvMeshSocket: () => require("./qvMeshSocket"), // the socket
  RGBLamp: () => require("./RGBLamp"), // lamps with colours: kit/lamp
  Scene: () => require("./Scene"), // where scenes are made and changed
  Sensor: () => require("./Sensor"), // sensors, the siren and the SOS button
  SingleLamp: () => require("./SingleLamp"), // lamps with white light only: kit/lamp
  SmartConfig: () => require("./SmartConfig"), // where devices are added
  SocketGateWayMesh: () => require("./SocketGateWayMesh"), // a gateway that plugs into a socket: kit/gateway
  ZeroFire: () => require("./ZeroFire"), // the wall switch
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
