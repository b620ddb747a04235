/*
 * Simulates the phone's side of a Bluetooth mesh: linking, adding new devices, and sending
 * properties, groups and scenes to them. The link is one flag in the phone's state, and most
 * device calls first ask inReach, which combines that flag, Bluetooth and the device's own
 * reachability, and fail when it gives nothing. Adding is a chain of timers held in a single
 * field: a search repeats until it finds a wanted newcomer, then a join sets the link and raises
 * the result as an event. Group membership and local scenes are kept in the world, not here.
 */
import { runInAction } from "mobx";
import { MESH_GROUP_TYPE, type MeshGroupResult, type MeshGroupType, type MeshHost } from "../../modules/base/host/mesh";
import type { NativeResult, ThingPropertyMap } from "../../modules/base/host/types";
import type { MeshNode } from "../../modules/base/notice/messages";
import type { Device } from "../home/Device";
import { gatewayOf } from "../home/Gateway";
import { JOIN_FAULTS } from "../home/MeshGroups";
import type { Newcomer } from "../home/Newcomer";
import { linkReport, meshEvent, meshReport } from "./events";
import { sceneKeysOf } from "../home/SceneKeys";
import { keepAwake } from "../home/sleep";
import { setTimeout } from "../timers";
import type { Phone } from "./Phone";
import { NETWORKS } from "./PhoneState";
import { failed, ok } from "./replies";

/** Time to find and join the mesh. */
const LINK_MS = 800;
const FIND_MS = 1000;
const JOIN_MS = 2000;
const WIFI_MS = 2000;
/**
 * Value of RecoveryMode that makes a newcomer forget instead of being written to.
 */
const FORGET = 4;

export const MESH_KEYS = {
  networkKey: "simulated-network-key",
  appKey: "simulated-app-key",
  deviceKey: "simulated-device-key",
};

/** What the cloud keeps of a node. */
const node = ({ deviceName, product }: Device): MeshNode => ({
  ...MESH_KEYS,
  deviceUUID: deviceName,
  name: product.name,
  unicastAddress: parseInt(deviceName.slice(-3), 16),
  cid: 1,
  vid: 1,
  blacklisted: 0,
  configComplete: true,
  security: 0,
  elements: [],
});

/** The phone's Bluetooth mesh: one link for all devices in reach. */
export class Mesh implements MeshHost {
  /**
   * Holds the timer of the search and afterwards that of the join, so one clearTimeout stops the
   * adding in either phase.
   */
  private search: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly phone: Phone) {}

  createMeshNetWithOrderID(familyId: string): void {
    // An empty id passes without a check; any other must belong to a home of the world.
    if (familyId && !this.phone.world.homes.some(({ id }) => id === familyId)) throw new Error(`No home ${familyId}`);
  }

  // The link

  /** Always followed by a report, also when the link stands already. */
  connectMeshDevice(): void {
    // Bluetooth and devices are looked at after the delay, not at the call, so what changes
    // meanwhile counts. Finding nothing also takes down a link that stood before.
    setTimeout(() => {
      const found = this.phone.state.bluetooth && this.phone.home.devices.some((device) => device.canBeReachedByMesh);
      this.setLink(found);
      this.phone.raise(linkReport(found ? "connected" : "timeout"));
    }, LINK_MS);
  }

  async connectMeshDeviceWithMac(deviceName: string): Promise<NativeResult<{ data?: string }>> {
    await new Promise((resolve) => setTimeout(resolve, LINK_MS));
    // Unlike connectMeshDevice, a failure here leaves the existing link untouched and raises no
    // report.
    if (!this.phone.state.bluetooth || !this.phone.world.device(deviceName)?.canBeReachedByMesh) return failed();
    this.setLink(true);
    return ok({ data: "connected" });
  }

  disConnectMeshDevice(): void {
    this.setLink(false);
  }

  isConnected(): boolean {
    // Both are needed: the mesh flag isn't cleared in this class when Bluetooth goes off, so by
    // itself it would claim a link that can't carry anything.
    return this.phone.state.mesh && this.phone.state.bluetooth;
  }

  isConnectedWithMac(deviceName: string): boolean {
    return this.inReach(deviceName) !== undefined;
  }

  private setLink(isLinked: boolean): void {
    runInAction(() => (this.phone.state.mesh = isLinked));
  }

  /** A device at the other end of the link; one that has just joined is there before the cloud knows it. */
  private inReach(deviceName: string): Device | undefined {
    const device = this.phone.world.newcomer(deviceName)?.device ?? this.phone.world.device(deviceName);
    return this.isConnected() && device?.canBeReachedByMesh ? device : undefined;
  }

  // New devices

  addMeshDeviceByPids(productIds: string[]): void {
    this.add(({ device }) => productIds.includes(device.product.globalProductId));
  }

  addMeshDeviceByPIdsWithVCode(code: string, productIds: string[]): void {
    // The product has to match as well as the code, so a newcomer with the right code but another
    // product is passed over.
    this.add((newcomer) => newcomer.code === code && productIds.includes(newcomer.device.product.globalProductId));
  }

  addMeshDeviceWithMac(deviceName: string): void {
    // The name is looked up anew in each round, so a newcomer that turns up after the call is
    // still found.
    this.add((newcomer) => newcomer === this.phone.world.newcomer(deviceName));
  }

  stopAddMeshDevice(): void {
    clearTimeout(this.search);
  }

  /** Goes on looking until it finds one, or is stopped. */
  private add(isWanted: (newcomer: Newcomer) => boolean): void {
    // Just one search runs at a time: a new one replaces the old, and it also cancels a join that
    // is still waiting for its result.
    this.stopAddMeshDevice();
    this.search = setTimeout(() => {
      const found = this.phone.world.newcomers.find(
        (newcomer) => newcomer.isInReach && newcomer.whenAdded !== "silent" && isWanted(newcomer),
      );
      // With Bluetooth off even a fitting newcomer isn't joined; the search goes on and picks it
      // up in a later round. A join ends the search, so one call adds at most one device.
      if (found && this.phone.state.bluetooth) this.join(found);
      else this.add(isWanted);
    }, FIND_MS);
  }

  private join(newcomer: Newcomer): void {
    const { device, whenAdded } = newcomer;
    const { deviceName: mac } = device;
    this.phone.raise(meshEvent({ type: "addFlow", mac }));
    // The app has heard addFlow but gets no addMesh, and no search is left running. The next
    // attempt needs a new call.
    if (whenAdded === "stalls") return;
    this.search = setTimeout(() => {
      const joins = whenAdded === "joins";
      // The newcomer joins and the link is set before the event goes out, so a listener that calls
      // the device straight away can find it in reach. At the earliest this is 1000 + 2000 = 3000
      // ms after the call to add.
      if (joins) newcomer.join();
      if (joins) this.setLink(true);
      this.phone.raise(
        meshEvent({ type: "addMesh", mac, code: joins ? 200 : 100, result: joins ? node(device) : undefined }),
      );
    }, JOIN_MS);
  }

  /** The cloud has forgotten it already. */
  deleteMeshDevice(deviceName: string): void {
    const device = this.phone.world.newcomer(deviceName)?.device;
    // Clears group membership for a newcomer; a name that isn't among the newcomers changes
    // nothing.
    if (device) this.phone.world.meshGroups.forget(device);
  }

  async existUserConfig(deviceName: string): Promise<NativeResult<{ exist?: number }>> {
    if (!this.inReach(deviceName)) return failed();
    // The answer is about newcomers: a reachable device that isn't one of them gives 0.
    return ok({ exist: this.phone.world.newcomer(deviceName)?.isUsed ? 1 : 0 });
  }

  async getVersion(deviceName: string): Promise<NativeResult<{ data?: { type: string; version: string }[] }>> {
    const device = this.inReach(deviceName);
    return device ? ok({ data: [{ type: "mesh", version: device.firmwareVersion }] }) : failed();
  }

  sendWiFiPasswordToDevice(deviceName: string, ssid: string, password: string): void {
    // Reach is decided now and isn't asked again after the delay; power and password are checked
    // when the timer fires.
    const device = this.inReach(deviceName);
    const frequency = NETWORKS[ssid];
    if (!device) return;
    setTimeout(() => {
      // An unknown network has no frequency, so it isn't let in, and Number(undefined) is NaN,
      // which makes is5G false. A frequency of 5180 gives true, 2437 false.
      const isLetIn = frequency !== undefined && password === this.phone.state.wifiPassword;
      if (device.hasPower) gatewayOf(device).join(ssid, { isLetIn, is5G: Number(frequency) > 5000 });
    }, WIFI_MS);
  }

  // Properties and services

  async setDeviceProperties(deviceName: string, properties: ThingPropertyMap): Promise<NativeResult> {
    const device = this.inReach(deviceName);
    const newcomer = this.phone.world.newcomer(deviceName);
    // Forgetting is limited to newcomers; for any other device in reach RecoveryMode is written
    // like an ordinary property. The reply repeats the properties sent and doesn't read them back.
    if (device && newcomer && properties.RecoveryMode === FORGET) newcomer.forget();
    else device?.write(properties);
    return device ? ok(properties) : failed();
  }

  async getDeviceProperties(deviceName: string, query: Record<string, "">): Promise<NativeResult<ThingPropertyMap>> {
    const device = this.inReach(deviceName);
    if (!device) return failed();
    // Identifiers that the device doesn't have are left out, so the reply can be smaller than the
    // query. Presence decides, not the value, so 0 and false are kept.
    const known = Object.keys(query).filter((identifier) => device.properties.has(identifier));
    return ok(Object.fromEntries(known.map((identifier) => [identifier, device.properties.get(identifier)!])));
  }

  async invokeService(deviceName: string, _elementId: string, service: string, args: object) {
    const device = this.inReach(deviceName);
    if (!device) return failed();
    // The service's output is filed under the service's own name, and the device name is added
    // beside the reply as mac.
    return { ...ok({ [service]: await device.serve(service, args) }), mac: deviceName };
  }

  // Groups

  groupAddDevice(deviceName: string, address: number | string, elementId: string, sends: boolean) {
    return this.groupAddElement(deviceName, address, elementId, sends ? MESH_GROUP_TYPE.key : MESH_GROUP_TYPE.lamp);
  }

  async groupAddElement(
    deviceName: string,
    address: number | string,
    elementId: string,
    type: MeshGroupType,
  ): Promise<MeshGroupResult> {
    const { meshGroups } = this.phone.world;
    // The wait comes first and reach is asked afterwards, so a device that is lost while joining
    // is refused.
    await meshGroups.joining();
    const device = this.inReach(deviceName);
    if (!device) return failed();
    const fault = meshGroups.refusals.get(device);
    // The outer code is 400 for each fault; the reason is in the inner one, taken from
    // JOIN_FAULTS. Nothing is joined in this case.
    if (fault) return { code: 400, message: "", result: { code: JOIN_FAULTS[fault] } };
    meshGroups.join(Number(address), device, elementId, type);
    return ok();
  }

  addGroupWithType(
    deviceName: string,
    address: number | string,
    elementId: string,
    _zero: 0,
    type: MeshGroupType,
  ): Promise<MeshGroupResult> {
    return this.groupAddElement(deviceName, address, elementId, type);
  }

  async groupDeleteDevice(deviceName: string, address: number | string, elementId: string): Promise<MeshGroupResult> {
    const device = this.inReach(deviceName);
    if (!device) return failed();
    // Leaving tells whether the element was a member. If not, the reply carries a code of its own,
    // distinct from the plain failure for a device out of reach.
    const wasMember = this.phone.world.meshGroups.leave(Number(address), device, elementId);
    return wasMember ? ok() : { code: 333, message: "", result: { code: 133 } };
  }

  resetGroupSetting(address: number): void {
    if (this.isConnected()) this.phone.world.meshGroups.dissolve(address);
  }

  sendGroupMessage(_name: "" | null, address: number, properties: ThingPropertyMap): void {
    const { meshGroups } = this.phone.world;
    if (!this.isConnected()) return;
    // a group that the cloud knows takes its new light along
    const group = this.phone.world.device(String(address));
    // The device is looked up by the address as text, 49152 as "49152". This branch asks for no
    // member's reach, while the one below passes a test that admits devices in reach.
    if (group) group.write(properties);
    else meshGroups.write(address, properties, (device) => this.inReach(device.deviceName) === device);
  }

  getGroupMessage(_name: "", address: number): void {
    // Members out of reach are left out, and when none remains no report is raised at all.
    const members = this.phone.world.meshGroups
      .members(address)
      .filter(({ device }) => this.inReach(device.deviceName));
    const [first] = members;
    if (!first) return;
    // One lit member is enough: values 0, 1 and 0 give State 1. The element id serves as the
    // identifier of its switch property.
    const isOn = members.some(({ device, elementId }) => device.properties.get(elementId));
    const state = { GroupAddress: [{ address }], State: isOn ? 1 : 0 };
    // The group has no voice of its own here, so the report is raised in the name of its first
    // member in reach.
    this.phone.later(() => this.phone.raise(meshReport(first.device, { LampGroupState: state })));
  }

  // Scenes that the devices keep themselves

  async setRulesToSceneSwitch(deviceName: string, _elementId: string, key: string, scene: string, positions: number[]) {
    const device = this.inReach(deviceName);
    if (!device) return failed();
    // A low-power device is kept awake before it takes the rule.
    if (device.product.isLowPower) keepAwake(device);
    sceneKeysOf(device).takeRule(Number(key), { scene, positions });
    return ok();
  }

  async setSceneToDevice(deviceName: string, elementId: string, scene: number, actions: ThingPropertyMap[]) {
    const device = this.inReach(deviceName);
    if (!device) return failed();
    // The actions are merged from left to right and later ones win: [{ a: 1 }, { a: 0, b: 5 }] is
    // stored as { a: 0, b: 5 }.
    const properties: ThingPropertyMap = Object.assign({}, ...actions);
    this.phone.world.localScenes.store(scene, { device, elementId, properties });
    return ok();
  }

  async deleteSceneWithDevice(deviceName: string, _empty: "", elementId: string, scene: number) {
    const device = this.inReach(deviceName);
    if (!device) return failed();
    this.phone.world.localScenes.remove(scene, device, elementId);
    return ok();
  }
}
