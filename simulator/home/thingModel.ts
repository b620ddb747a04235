import { memoize } from "es-toolkit/function/memoize";
import { getTestElement } from "../../modules/base/util/elements";
import { type SceneDevice, elementNumber } from "../../modules/Scene/model/devices";
import type { SceneTslResult, TslProperty } from "../../modules/Scene/values/tsl";
import { picture } from "../pictures";
import type { Device } from "./Device";
import { indoorUnitsOf } from "./IndoorUnits";
import { nameOf } from "./KeyBindings";
import type { DeviceElement } from "./MeshGroups";
import type { Product } from "./Product";
import { modesOf, USUAL_WHITES } from "./products/lamp";

// What a scene can do with an element, and what it can wait for: all of it follows from the product's properties.

const CAMERA = { pid: 128, property: "StorageRecordMode" };

type Options = [value: number, name: string][];

const choice = (dataType: "BOOL" | "ENUM", name: string, options: Options): Partial<TslProperty> => {
  const dataSpecsList = options.map(([value, text]) => ({ dataType, name: text, value }));
  return { name, dataType, dataSpecs: { dataType }, dataSpecsList };
};
const onOff = (name: string) =>
  choice("BOOL", name, [
    [1, "开启"],
    [0, "关闭"],
  ]);
// the cloud sends limits as texts
const number = (name: string, min: number, max: number, unit = "", step = 1, more = {}): Partial<TslProperty> => ({
  name,
  dataType: "INT",
  dataSpecs: { dataType: "INT", min: `${min}`, max: `${max}`, step: `${step}`, unit, unitName: unit, ...more },
});
const numbered = (...names: string[]): Options => names.map((name, value) => [value, name]);

/** By the name without its element's number, in the order of a model. */
const knownProperties = memoize((product: Product): Record<string, Partial<TslProperty>> => {
  const { cctLowerLimit = USUAL_WHITES.lower, cctUpperLimit = USUAL_WHITES.upper } = product.record?.properties ?? {};
  const [lower, upper] = [Number(cctLowerLimit), Number(cctUpperLimit)];
  const limits = { ui_min: `${lower}`, ui_max: `${upper}` };
  const lightModes = modesOf({ lower, upper }).map(({ lightModeId, name, iconSel, iconUnSel, details }) => ({
    name,
    value: lightModeId,
    selectedIcon: iconSel,
    unselectIcon: iconUnSel,
    BrightValue: Math.round(details.BrightValue.value * 100),
    ColorTemperature: details.ColorTemperature.value || lower,
  }));
  return {
    PowerSwitch: onOff("电源开关"),
    BrightValue: number("亮度", 0, 1000, "%"),
    ColorTemperature: number("色温", 0, 1000, "K", 1, limits),
    AbsCtValue: number("绝对色温", lower, upper, "K", 1, limits),
    ColorMode: choice("ENUM", "颜色模式", numbered("白光", "彩光")),
    ColorHSV: number("颜色", 0, 0x1686464),
    Lighting: { ...choice("ENUM", "灯光模式", []), dataSpecsList: lightModes },
    CurtainPosition: number("窗帘打开位置", 0, 100, "%", 5),
    FlipAngle: number("旋转角度", 0, 180, "°"),
    Temperature: product.bundle === "Sensor" ? number("温度", -10, 50, "℃", 0.5) : number("温度", 16, 30, "℃"),
    DeviceMode: number("模式", 1, 8),
    DeviceWindSpeed: number("风速", 0, 4),
    SoundLightSwitch: onOff("声光报警"),
    [CAMERA.property]: choice("ENUM", "录像模式", numbered("不录像", "事件录像", "全天录像")),
  };
});

/** By a sensor's element: the name of its event, the field that the event carries, and what 1 and 0 mean there. */
const EVENTS: Record<string, [name: string, field: string, on: string, off?: string]> = {
  DoorStatus: ["门窗", "DoorStatus", "打开", "关闭"],
  HumanActivity: ["人体感应", "HumanActivity", "有人移动", "无人移动"],
  WatervolumeStatus: ["水浸", "WatervolumeStatus", "报警", "恢复"],
  SmokeStatus: ["烟雾", "SmokeStatus", "报警", "恢复"],
  GasStatus: ["燃气", "GasStatus", "报警", "恢复"],
  SOS: ["紧急按钮", "StatusCode", "按下"],
};

function eventsOf(elementId: string): Partial<TslProperty>[] {
  if (!EVENTS[elementId]) return [];
  const [name, identifier, on, off] = EVENTS[elementId];
  const option = (value: number, text: string) => ({ name: text, value, identifier, dataType: "BOOL" });
  const dataSpecsList = [option(1, on), ...(off ? [option(0, off)] : [])];
  return [{ identifier: `${elementId}Events`, name, dataSpecsList }];
}

const productIdOf = ({ properties, product }: Device) =>
  properties.has(CAMERA.property) ? CAMERA.pid : Number(product.globalProductId);

/** A property that is named without its element's number. */
export function propertyOf({ device, elementId }: DeviceElement, base: string): Partial<TslProperty> {
  const property = knownProperties(device.product)[base]!;
  // the names of a loop's properties end in its number
  const loop = device.product.part === "lamp" ? elementNumber(elementId).slice(1) : "";
  return { ...property, name: property.name + loop };
}

export function thingModelOf(element: DeviceElement) {
  const { device, elementId } = element;
  const own = { productId: productIdOf(device), specifiedIdentifier: elementId };
  const suffix = elementNumber(elementId);
  const properties = Object.keys(knownProperties(device.product))
    .filter((base) => device.properties.has(base + suffix))
    .map((base) => ({ ...propertyOf(element, base), ...own, identifier: base + suffix }));
  const events = eventsOf(elementId).map((event) => ({ identifier: "", ...event, ...own }));
  return {
    simplifyAbility: [...properties, ...events].map(({ identifier, name }) => ({ identifier, name })),
    abilityTsl: { properties, events },
  } satisfies SceneTslResult;
}

const UNIT_FLAGS = { "air-conditioner": 2, "fresh-air": 3, "floor-heating": 4 };

function productFlagOf(device: Device, elementId: string): number {
  const unit = device.product.bundle === "airCondition" && indoorUnitsOf(device).kindOf(elementId);
  if (unit) return UNIT_FLAGS[unit];
  return device.properties.has("ColorHSV") ? 1 : device.properties.has("FlipAngle") ? 5 : 0;
}

/** What an element's entry in the list of a scene's devices and the items of a scene have in common. */
export function sceneFields({ device, elementId }: DeviceElement): Omit<SceneDevice, "identifier"> {
  const { product, properties } = device;
  // a loop of a track light stands where its controller does
  const element = device.elements.find(({ id }) => id === elementId) ?? device.element();
  const { open } = device.picturesOf(element);
  const room = device.home.room(element.roomId);
  const name = nameOf({ device, elementId });
  const test = getTestElement(elementId);
  return {
    iotId: device.iotId,
    deviceName: device.deviceName,
    productKey: product.productKey,
    pid: productIdOf(device),
    nickName: name,
    purposeName: name,
    purposeImageUrl: picture(`small/${open}`),
    roomId: room.id,
    roomName: room.name,
    specifiedIdentifier: elementId,
    elementId,
    speFlag: product.part === "lamp" ? 2 : 1,
    productFlag: productFlagOf(device, elementId),
    hasSearchBtn: properties.has(test),
    ...(properties.has(test) && { searchProperty: { identifier: test, value: 2 } }),
  };
}

/** An element in the list of a scene's devices. Nothing if it can neither act nor trigger. */
export function sceneEntry(device: Device, elementId = device.element().id): SceneDevice | undefined {
  const element = { device, elementId };
  const [main] = thingModelOf(element).simplifyAbility;
  return main && { ...sceneFields(element), identifier: main.identifier };
}
