import { elementNumber } from "../../modules/Scene/model/devices";
import { type Item, type ItemParams, newItem } from "../../modules/Scene/model/items";
import { isBus, loopsOf } from "./Bus";
import type { Device } from "./Device";
import type { Home } from "./Home";
import type { DeviceElement } from "./MeshGroups";
import { propertyOf, sceneFields, thingModelOf } from "./thingModel";

// Conditions and actions with all the fields that the scene editor would give them.

export const mainElement = (device: Device): DeviceElement => ({ device, elementId: device.element().id });

/** A track light acts through those of its loops that have a light. */
const lightsIn = (device: Device): DeviceElement[] =>
  isBus(device) ? loopsOf(device).map((elementId) => ({ device, elementId })) : [mainElement(device)];

export const lightsOf = (home: Home) =>
  home.devices.filter(({ product, isShared }) => product.part === "lamp" && !isShared).flatMap(lightsIn);

function fieldsOf(element: DeviceElement): ItemParams {
  const { pid, ...fields } = sceneFields(element);
  return { ...fields, pId: pid, productId: pid, delete: false };
}

/** `property` is named without the element's number. `shown` is the value in words, where the model has none for it. */
export function setTo(
  element: DeviceElement,
  property: string,
  propertyValue: number,
  shown = `${propertyValue}`,
): Item {
  const propertyName = property + elementNumber(element.elementId);
  const { name, dataType, dataSpecsList } = propertyOf(element, property);
  const showValue = dataSpecsList?.find(({ value }) => value === propertyValue)?.name ?? shown;
  const description = name + showValue;
  return newItem("a_device", { ...fieldsOf(element), propertyName, propertyValue, dataType, description, showValue });
}

/** A light at a brightness of 0 to 1000. */
export const lit = (light: DeviceElement, brightness: number): Item[] => [
  setTo(light, "PowerSwitch", 1),
  setTo(light, "BrightValue", brightness, `${brightness / 10}%`),
];

/** A sensor reports what it is there for: an open door, water, a movement. */
export function whenAlarmed(sensor: DeviceElement): Item {
  const [event] = thingModelOf(sensor).abilityTsl.events;
  const { name, value: compareValue, identifier, dataType } = event!.dataSpecsList![0]!;
  const description = `${event!.name}${name}`;
  return newItem("c_event", {
    ...fieldsOf(sensor),
    realIdentifier: event!.identifier,
    identifier,
    compareValue,
    dataType,
    description,
  });
}

export const at = (triggerTime: string, weekDays: number[], type = "custom"): Item =>
  newItem("c_time", { type: "custom", purposeImageUrl: "", triggerDate: { triggerTime, weekDays, type } });

export const between = (beginDate: string, endDate: string, more: ItemParams = {}): Item =>
  newItem("c_timeRange", { beginDate, endDate, type: "custom", ...more });
