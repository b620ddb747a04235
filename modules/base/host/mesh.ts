import type { NativeResult, ThingPropertyMap } from "./types";

/** In a group, a key sends and lamps receive. The lamps of a light-group template join with the key's number. */
export type MeshGroupType = 1 | 2;
export const MESH_GROUP_TYPE = { key: 1, lamp: 2, templateLamp: 1 } as const;

/** The device's own verdict stands in `result.code`, where there is one; it names the fault better than `code`. */
export type MeshGroupResult = NativeResult<{ code?: number | string }>;

/** A multicast address. Cloud records hold it as text, and some callers pass it on as it is: the host takes both. */
type GroupAddress = number | string;

/**
 * The phone's Bluetooth mesh. A node is named by `deviceName`, its MAC without colons; an element of it by the
 * identifier of its on/off property, such as "PowerSwitch_1", or by "" for a whole lamp.
 *
 * Operations that give nothing back are answered by events of the family "qv_mesh_event". Several calls may be
 * under way at once.
 */
export interface MeshHost {
  /** Makes the network of this home the current one. */
  createMeshNetWithOrderID(familyId: string): void;
  /** Links the phone to the mesh; "connectStatus" follows with "connected", "disconnected" or "timeout". */
  connectMeshDevice(weakestSignal: number): void;
  /** Wakes a battery device. Done when `result.data` is "connected". */
  connectMeshDeviceWithMac(deviceName: string): Promise<NativeResult<{ data?: string }>>;
  disConnectMeshDevice(): void;
  /** Answers at once: the phone is linked to the mesh. */
  isConnected(): boolean;
  /** Answers at once: this node is linked, so a battery device is awake. */
  isConnectedWithMac(deviceName: string): boolean;

  /** Adds whatever device of these products it finds; "addFlow" and then "addMesh" follow, until `stopAddMeshDevice`. */
  addMeshDeviceByPids(productIds: string[]): void;
  /** The same for the one device that shows this code in its scans. */
  addMeshDeviceByPIdsWithVCode(code: string, productIds: string[]): void;
  addMeshDeviceWithMac(deviceName: string, productId: string): void;
  stopAddMeshDevice(): void;
  deleteMeshDevice(deviceName: string): void;
  /** `exist` 1: the node still holds the data of an earlier owner. */
  existUserConfig(deviceName: string): Promise<NativeResult<{ exist?: number }>>;
  /** Expects the name in upper case. */
  getVersion(deviceName: string): Promise<NativeResult<{ data?: { type: string; version?: string }[] }>>;

  /** The device reports the change as "propertie", and to the cloud too while its gateway is online. */
  setDeviceProperties(deviceName: string, properties: ThingPropertyMap): Promise<NativeResult>;
  /** The query maps each wanted identifier to ""; the answer to its value. */
  getDeviceProperties(deviceName: string, query: Record<string, "">): Promise<NativeResult<ThingPropertyMap>>;
  /** `result` holds the service's output under the service's identifier. */
  invokeService(
    deviceName: string,
    elementId: string,
    service: string,
    args: object,
  ): Promise<NativeResult<Record<string, unknown>> & { mac?: string }>;

  /** `sends`: true for a switch that drives the group, false for its lamps and motors. */
  groupAddDevice(
    deviceName: string,
    address: GroupAddress,
    elementId: string,
    sends: boolean,
  ): Promise<MeshGroupResult>;
  groupAddElement(
    deviceName: string,
    address: GroupAddress,
    elementId: string,
    type: MeshGroupType,
  ): Promise<MeshGroupResult>;
  addGroupWithType(
    deviceName: string,
    address: GroupAddress,
    elementId: string,
    zero: 0,
    type: MeshGroupType,
  ): Promise<MeshGroupResult>;
  /** An element that had left the group before is answered with a code of its own: 133 in `result`, 333 or 60133. */
  groupDeleteDevice(deviceName: string, address: GroupAddress, elementId: string): Promise<MeshGroupResult>;
  /** Dissolves the group. */
  resetGroupSetting(address: number): void;
  /** Writes to every member; each reports its change. */
  sendGroupMessage(name: "" | null, address: number, properties: ThingPropertyMap): void;
  /** A "propertie" report follows, whose `LampGroupState` is {GroupAddress: [{address}], State}. */
  getGroupMessage(name: "", address: number, query: { LampGroupState: 0 }): void;

  /** Ties a key to a scene; `positions` are those of rooms, or [65535] for all. Numbers go as text. */
  setRulesToSceneSwitch(
    deviceName: string,
    elementId: string,
    key: string,
    scene: string,
    positions: number[],
  ): Promise<NativeResult>;
  /** Stores what the element does when the scene runs: a list of maps with one property each. */
  setSceneToDevice(
    deviceName: string,
    elementId: string,
    scene: number,
    actions: ThingPropertyMap[],
  ): Promise<NativeResult>;
  deleteSceneWithDevice(deviceName: string, empty: "", elementId: string, scene: number): Promise<NativeResult>;

  /** For gateways. A "propertie" report whose `setNetStatus` is 1 or 2 tells that the device has joined the Wi-Fi. */
  sendWiFiPasswordToDevice(deviceName: string, ssid: string, password: string): void;
}

type Operation<Arguments extends unknown[]> = (...args: Arguments) => Promise<unknown>;
type Two = [unknown, unknown];
type Four = [...Two, ...Two];

/** What the host offers besides and no page has asked for so far; the arguments are the host's own matter. */
export interface SpareMeshHost {
  showDeviceControlPanel: Operation<[unknown]>;
  sendMeshMessage: Operation<Four>;
  sendSceneMessage: Operation<Two>;
  resetDeviceGroupSetting: Operation<[unknown]>;
  setDeviceScene: Operation<[unknown, ...Two]>;
  nodeAddressWithMac: Operation<Two>;
  requestMeshPath: Operation<[unknown, ...Two]>;
  addEventRuleWithDevice: Operation<[unknown, ...Two, ...Four]>;
  addEventRuleWithIdentifier: Operation<[unknown, ...Two, ...Four]>;
  addEventRuleWithRid: Operation<[...Four, ...Four]>;
  modifyEventRuleWithDevice: Operation<[...Four, ...Four]>;
  modifyEventRuleWithIdentifier: Operation<[...Four, ...Four]>;
  addPropertiesRuleWithDevice: Operation<[...Two, ...Four]>;
  addPropertiesRuleWithRid: Operation<[unknown, ...Two, ...Four]>;
  modifyPropertiesRuleWithDevice: Operation<[unknown, ...Two, ...Four]>;
  removeRuleWithDevice: Operation<[unknown, ...Two]>;
  enableRuleWithDevice: Operation<Four>;
  setDeviceSceneWithTimeout: Operation<[unknown, ...Four]>;
  deleteDeviceSceneWithTimeout: Operation<[unknown, ...Four]>;
  groupAddDeviceWithTimeout: Operation<[unknown, ...Four]>;
  groupDeleteDeviceWithTimeout: Operation<Four>;
}
