/*
 * Lets the air conditioner's own control model, a Unit, edit the settings of an indoor unit for a
 * scene. Saved items are fed into the unit at the start, the controls then work on it directly,
 * and what it would write goes to the element's preview. `items()` reads the unit's state back and
 * turns it into scene items.
 */
import { createStore } from "../../base/store/Store";
import { System } from "../../base/util/System";
import { AIRCONDITIONTYPE as KINDS, POWERSWITCH, TEMPERATURE } from "../../kit/aircon/constants";
import { strings } from "../../kit/aircon/resource/strings";
import { Unit } from "../../kit/aircon/Unit";
import { AIRCONDITIONTYPE, DATATYPE, FLOWTYPE } from "../model/constants";
import type { SceneDevice } from "../model/devices";
import { type Item, productOf, textOf, valueOf } from "../model/items";
import type { Draft } from "./drafts";
import { ThingElement } from "./ThingElement";

const POWER_NAME = "电源开关";

/** From an item's `productFlag`. */
function unitKindOf(productFlag: unknown) {
  if (textOf(productFlag) === AIRCONDITIONTYPE.NEWWIND) return KINDS.NEWWIND;
  return textOf(productFlag) === AIRCONDITIONTYPE.UNDERFLOORHEATING ? KINDS.UNDERFLOORHEATING : KINDS.ORDINARY;
}

/** A unit joins a scene switched off, which needs no thing model. */
export function defaultUnitAction(device: SceneDevice): Item {
  // Described by hand, because the element below is made without a thing model or saved items to
  // take it from.
  const power = {
    identifier: textOf(device.identifier),
    name: POWER_NAME,
    dataType: DATATYPE.BOOL,
    productId: device.pid,
  };
  return new ThingElement(device, FLOWTYPE.ACTION, [], {}).item(power, 0, strings.onOff(false));
}

/** An indoor unit in a scene. The real one is shown each change; one that it refuses stays the scene's value. */
export class SceneAirConditionPropertyStore implements Draft {
  /**
   * Success is reported without waiting for the device. Passing through `preview` also sets the
   * flag that `isUntouched` reads.
   */
  readonly unit = createStore(Unit, async (properties) => {
    this.element.preview(properties);
    return { ok: true, value: undefined };
  });

  constructor(readonly element: ThingElement) {
    System.SystemPrintf("BasePropertyStore", "场景设备物属性数据源", element.abilities);
    // The unit learns its element and kind before it gets the saved values. An entry without
    // `elementId` is known by its `propertyName`. Where two saved items share a property name, the
    // later one counts.
    const { elementId, propertyName, productFlag } = element.device;
    this.unit.setUp({ elementId: textOf(elementId || propertyName), kind: unitKindOf(productFlag) });
    this.unit.dealPostData(Object.fromEntries(element.block.map((item) => [item.params.propertyName, valueOf(item)])));
  }

  get isUntouched(): boolean {
    return !this.element.wasPreviewed;
  }

  /** Off: its power alone. The anti-freeze protection is never part of a scene. */
  items(): Item[] {
    const { unit } = this;
    const { isOn, temperature } = unit;
    const items = [this.item(POWERSWITCH, isOn ? 1 : 0, strings.onOff(isOn))];
    if (!isOn) return items;
    if (unit.has(TEMPERATURE)) items.push(this.item(TEMPERATURE, temperature, `${temperature}℃`));
    // A mode or speed with nothing current is left out. The colon belongs to the text because the
    // element appends it directly to the property's name in the description.
    for (const { property, current } of [unit.mode, unit.speed]) {
      if (unit.has(property) && current) items.push(this.item(property, current.value, `：${current.name}`));
    }
    return items;
  }

  private item(base: string, value: number, text: string): Item {
    const { element } = this;
    // `base` is the general name; the unit translates it into the identifier of this element, and
    // the display name is looked up by that.
    const identifier = this.unit.getRealAttribute(base);
    const name = element.abilities.find((ability) => ability.identifier === identifier)?.name;
    const dataType = base === POWERSWITCH ? DATATYPE.BOOL : DATATYPE.INT;
    return element.item({ identifier, name, dataType, productId: productOf(element.device) }, value, text);
  }
}
