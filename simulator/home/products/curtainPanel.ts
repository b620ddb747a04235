/*
 * Builds wall panels whose keys drive curtain motors over the mesh. A pulled lever and a control
 * property in a written command both end in `press`, which finds the motors through the key's mesh
 * groups and writes to them. The control properties act as commands: they are taken out of what
 * `command` returns, while other properties pass through. The groups noted for each panel live
 * outside the products, keyed by device, and the record reads them whenever it is built.
 */
import { omitBy } from "es-toolkit/object/omitBy";
import { MESH_GROUP_TYPE } from "../../../modules/base/host/mesh";
import { CONTROL } from "../../../modules/kit/curtain/properties";
import type { Device } from "../Device";
import type { DeviceElement } from "../MeshGroups";
import { type Product, still } from "../Product";
import { WAKE_LEVER } from "../sleep";

/**
 * Feeds both the record's buttons and the levers, so a button and its lever carry the same value.
 */
const BUTTONS = [
  { name: "打开", lever: "Open", value: CONTROL.open },
  { name: "暂停", lever: "Pause", value: CONTROL.pause },
  { name: "关闭", lever: "Close", value: CONTROL.close },
];

/** What is written to press a key's buttons. */
const identityOf = (elementId: string) => elementId.replace("Key", "Control");

/**
 * Keyed weakly, so an entry doesn't keep a removed panel in memory.
 */
const noted = new WeakMap<Device, Map<string, number>>();

/** The group of each of a panel's keys, as far as the cloud has heard of it. */
export function notedGroupsOf(panel: Device): Map<string, number> {
  // The new map is stored before it is returned, so that callers share one live map for each panel
  // and what one sets, the next one reads.
  if (!noted.has(panel)) noted.set(panel, new Map());
  return noted.get(panel)!;
}

/** The key speaks to its motors over the mesh: it needs neither phone nor cloud. */
function press(key: DeviceElement, CurtainConrtol: number): void {
  const { meshGroups } = key.device.home.world;
  if (!key.device.hasPower) return;
  // Goes from the key to its addresses, then from each address to the members that listen there. A
  // key in no group does nothing, and a motor without power is passed over while the others still
  // move.
  for (const address of meshGroups.addressesOf(key, MESH_GROUP_TYPE.key))
    for (const { device: motor } of meshGroups.members(address, MESH_GROUP_TYPE.lamp))
      if (motor.hasPower) motor.write({ CurtainConrtol });
}

/** Keys on the wall for curtain motors; `sides` tells them apart on the desk. */
function panelWith(sides: string[]) {
  // Numbers start at 1: two sides give CurtainKey_1 and CurtainKey_2, whose identities are
  // CurtainControl_1 and CurtainControl_2.
  const elements = sides.map((_, i) => `CurtainKey_${i + 1}`);
  const identities = elements.map(identityOf);
  return {
    bundle: "curtainPanel",
    netType: "mesh",
    elements,
    properties: { IndicatorLight: 1, ...Object.fromEntries(identities.map((id) => [id, CONTROL.pause])) },
    pictures: still("curtain-panel"),
    // A key whose group is not noted yet gets an undefined address; a noted one is given as text.
    recordOf: (panel) => ({
      panelList: elements.map((element) => ({
        element,
        groupAddress: notedGroupsOf(panel).get(element)?.toString(),
        panelPropertyList: BUTTONS.map(({ name, value }) => ({ identity: identityOf(element), name, value })),
      })),
    }),
    command(device, written) {
      // Tests for the property's presence, not its value, so a written 0 counts as a press too.
      // One command may press several keys.
      for (const elementId of elements.filter((id) => identityOf(id) in written))
        press({ device, elementId }, Number(written[identityOf(elementId)]));
      return omitBy(written, (_value, id) => identities.includes(String(id))) as typeof written;
    },
    levers: elements.flatMap((elementId, i) =>
      BUTTONS.map(({ lever, value }) => ({
        name: `${lever} ${sides[i]}`.trim(),
        // Presses directly, without passing through `command`. For the single key the side is
        // empty, and the trim turns "Open " into "Open".
        pull: (device: Device) => press({ device, elementId }, value),
      })),
    ),
  } satisfies Partial<Product>;
}

/**
 * Two products spread this one object. That works because nothing about a single device is kept in
 * it.
 */
const oneKey = panelWith([""]);

export const curtainPanel: Product = {
  ...oneKey,
  name: "窗帘面板",
  model: "CP-1K",
  productKey: "a1CurtainPanel",
  globalProductId: "10053",
};

export const twoKeyCurtainPanel: Product = {
  ...panelWith(["left", "right"]),
  name: "双键窗帘面板",
  model: "CP-2K",
  productKey: "a1CurtainPanel2",
  globalProductId: "10054",
  cards: "device",
};

/** Its key works also while it sleeps. */
export const batteryCurtainPanel: Product = {
  ...oneKey,
  name: "无线窗帘面板",
  model: "CP-1B",
  productKey: "a1CurtainPanelB",
  globalProductId: "10055",
  isLowPower: true,
  properties: { ...oneKey.properties, BatteryPercent: 86 },
  levers: [WAKE_LEVER, ...oneKey.levers],
};
