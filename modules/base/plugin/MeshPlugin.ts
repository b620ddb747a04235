/*
 * Puts mesh calls through to the host module `Qvmesh`. The table handed to `hostPlugin` lists the
 * operations that keep the host's name, with what makes the text for each. The static methods are
 * written out where the name differs from the host's, a default is needed or arguments must become
 * text. They return what the host returns.
 */
import type { SpareMeshHost } from "../host/mesh";
import { hostModule } from "../host/modules";
import { System } from "../util/System";
import { bare, hostPlugin, joined, json, silent } from "./hostPlugin";

const TAG = "RTNMeshAdapter";
const listed = joined("::");

/**
 * Takes the arguments from the host's own declaration, so a change there reaches the four methods
 * at the end of the class.
 */
type Spare<Name extends keyof SpareMeshHost> = Parameters<SpareMeshHost[Name]>;

/** The host's Bluetooth mesh. What it reports later, `MeshNotice` delivers. */
export class MeshPlugin extends hostPlugin("Qvmesh", TAG, {
  disConnectMeshDevice: () => "断开mesh网络",
  connectMeshDeviceWithMac: silent,
  isConnected: bare,
  isConnectedWithMac: silent,

  addMeshDeviceByPids: (productIds) => productIds,
  // The code is left out of the text: product ids 3 and 5 give "pids:3,5".
  addMeshDeviceByPIdsWithVCode: (_code, productIds) => `pids:${productIds.join()}`,
  addMeshDeviceWithMac: (deviceName) => deviceName,
  stopAddMeshDevice: bare,
  deleteMeshDevice: listed,
  existUserConfig: listed,
  getVersion: listed,

  setDeviceProperties: (deviceName, properties) => `${deviceName}::${json(properties)}`,
  getDeviceProperties: silent,
  invokeService: silent,

  groupAddDevice: listed,
  groupAddElement: silent,
  addGroupWithType: silent,
  groupDeleteDevice: silent,
  resetGroupSetting: listed,
  sendGroupMessage: silent,
  getGroupMessage: silent,

  setSceneToDevice: silent,
  deleteSceneWithDevice: silent,
  sendWiFiPasswordToDevice: silent,

  // spare
  showDeviceControlPanel: (panel) => `传递到原生当前控制面板的${String(panel)}`,
  sendMeshMessage: silent,
  sendSceneMessage: listed,
  resetDeviceGroupSetting: listed,
  setDeviceScene: silent,
  nodeAddressWithMac: listed,
  requestMeshPath: silent,
  addEventRuleWithDevice: silent,
  addEventRuleWithIdentifier: silent,
  addEventRuleWithRid: silent,
  modifyEventRuleWithDevice: silent,
  modifyEventRuleWithIdentifier: silent,
  addPropertiesRuleWithDevice: silent,
  addPropertiesRuleWithRid: silent,
  modifyPropertiesRuleWithDevice: silent,
  removeRuleWithDevice: silent,
  enableRuleWithDevice: silent,
}) {
  /** Makes the network of this home the current one: to be called whenever the home changes. */
  static creatMeshNetWithOrderID(familyId?: string | number | null) {
    // Without a home the host gets the empty text, not "null" or "undefined". Because of `??` an
    // id of 0 still counts and becomes "0".
    const id = String(familyId ?? "");
    System.SystemPrintf(TAG, "creatMeshNetWithOrderID", `初始化本地mesh配置${id}`);
    // The host's name begins with `create`, this method's and the logged one with `creat`.
    return hostModule("Qvmesh").createMeshNetWithOrderID(id);
  }

  static connectMeshDevice(weakestSignal = -90) {
    // The text is fixed: the signal limit, -90 unless the caller gives another, goes to the host
    // but not into the log.
    System.SystemPrintf(TAG, "connectMeshDevice", "开始连接mesh网络");
    return hostModule("Qvmesh").connectMeshDevice(weakestSignal);
  }

  /** Ties a key to a scene; `positions` are those of rooms, or [65535] for all. */
  static setRulesToSceneSwitch(
    deviceName: string,
    elementId: string,
    key: number | string,
    scene: number | string,
    positions: number[],
  ) {
    // Key and scene may come as numbers and go as text, 1 as "1"; the positions stay numbers. This
    // call isn't logged.
    return hostModule("Qvmesh").setRulesToSceneSwitch(deviceName, elementId, String(key), String(scene), positions);
  }

  /**
   * The host calls it `setDeviceSceneWithTimeout`. Here and in the three methods below, the
   * arguments pass unchanged in the host's order, without a line in the log.
   */
  static addSceneWithTimeout(...args: Spare<"setDeviceSceneWithTimeout">) {
    return hostModule("Qvmesh").setDeviceSceneWithTimeout(...args);
  }
  static deleteSceneWithTimeout(...args: Spare<"deleteDeviceSceneWithTimeout">) {
    return hostModule("Qvmesh").deleteDeviceSceneWithTimeout(...args);
  }
  /**
   * Its counterpart at the host is `groupAddDeviceWithTimeout`: a device is added to a group,
   * despite the name used here.
   */
  static addGroupWithTimeout(...args: Spare<"groupAddDeviceWithTimeout">) {
    return hostModule("Qvmesh").groupAddDeviceWithTimeout(...args);
  }
  static deleteGroupWithTimeout(...args: Spare<"groupDeleteDeviceWithTimeout">) {
    return hostModule("Qvmesh").groupDeleteDeviceWithTimeout(...args);
  }
}
