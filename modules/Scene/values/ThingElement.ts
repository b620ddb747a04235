import { omitBy } from "es-toolkit/object/omitBy";
import { pick } from "es-toolkit/object/pick";
import { listOf, recordOf } from "../../base/cloud/answers";
import type { ThingPropertyMap } from "../../base/host/types";
import { writeDevice } from "../../base/store/command";
import { FLOWTYPE, type FlowType, PROPERTYPAGEUI } from "../model/constants";
import { kindOf, type SceneDevice } from "../model/devices";
import { type Item, type ItemParams, newItem, numberOf, productOf, textOf, type Value, valueOf } from "../model/items";
import { getDevicePropertyList, type SceneTslResult, type TslOption, type TslProperty } from "./tsl";

/** An element's entry in the device list, the `params` of one of its items, or the first laid over the second. */
export type ElementSource = SceneDevice & ItemParams;

/** What every item takes from its device. */
const DEVICE_FIELDS = [
  "iotId",
  "deviceName",
  "productKey",
  "roomId",
  "roomName",
  "purposeName",
  "purposeImageUrl",
  "productFlag",
  "specifiedIdentifier",
  "elementId",
  "hasSearchBtn",
  "searchProperty",
] as const;

export const present = <Fields extends object>(fields: Fields) => omitBy(fields, (value) => value == null) as Fields;

const withIdentifiers = <Entry extends { identifier?: string }>(entries?: Entry[]) =>
  listOf(entries).filter((entry): entry is Entry & { identifier: string } => typeof entry.identifier === "string");

/** Loads an element's thing model. `block` are the items that the scene has of it. Rejects as the cloud does. */
export async function loadElement(device: ElementSource, flow: FlowType, block: readonly Item[] = []) {
  const { iotId = "", specifiedIdentifier, propertyName } = device;
  const { result } = await getDevicePropertyList(iotId, flow, productOf(device), specifiedIdentifier || propertyName);
  return new ThingElement(device, flow, block, recordOf(result));
}

/** One element of a device with its thing model: every value editor reads it, and builds its items through it. */
export class ThingElement {
  readonly abilities: readonly { identifier: string; name?: string }[];
  readonly properties: readonly TslProperty[];
  readonly events: readonly TslProperty[];
  /** The user has set something that the device was to show. */
  wasPreviewed = false;

  constructor(
    readonly device: ElementSource,
    readonly flow: FlowType,
    readonly block: readonly Item[],
    { simplifyAbility, abilityTsl }: SceneTslResult,
  ) {
    this.abilities = withIdentifiers(simplifyAbility);
    this.properties = withIdentifiers(abilityTsl?.properties);
    this.events = withIdentifiers(abilityTsl?.events);
  }

  get title(): string {
    return textOf(this.device.purposeName);
  }

  /** The property that goes by this name on any element: "BrightValue" finds "BrightValue_2". */
  property(base: string): TslProperty | undefined {
    const own = this.abilities.filter(({ identifier }) => identifier.includes(base)).pop()?.identifier ?? base;
    return this.properties.find(({ identifier }) => identifier === own);
  }

  /** What the scene has for a property; nothing if that is no number. */
  savedNumber(property?: Pick<TslProperty, "identifier">): number | undefined {
    return numberOf(property && this.savedItem(property));
  }

  savedItem({ identifier }: Pick<TslProperty, "identifier">): Item | undefined {
    return this.block.filter(({ params }) => params.propertyName === identifier).pop();
  }

  /**
   * The action or condition for a value, described by the property's name and `text`. The scene's own item stays as it
   * is while it has that value; else the new one inherits the fields that the editor doesn't know.
   */
  item(property: TslProperty, value: Value, text: string, more?: ItemParams): Item {
    const saved = this.savedItem(property);
    if (saved && String(valueOf(saved)) === String(value)) return saved;
    const isAction = this.flow === FLOWTYPE.ACTION;
    // the further items of a unit are copies of its first
    const model = saved ?? (kindOf(this.device) === "unit" ? this.block[0] : undefined);
    const fresh = newItem(isAction ? "a_device" : "c_device", {
      ...model?.params,
      ...(model?.params.showValue !== undefined && { showValue: text }),
      ...this.paramsOf(property, text),
      propertyName: property.identifier,
      [isAction ? "propertyValue" : "compareValue"]: value,
      ...more,
    });
    return { ...saved, ...fresh };
  }

  /** As lights and curtains keep theirs: with the text of the value alone. */
  shownItem(property: TslProperty, value: Value, showValue: Value): Item {
    const { nickName } = this.device;
    const { specifiedIdentifier } = this.properties[this.properties.length - 1] ?? {};
    return this.item(property, value, String(showValue), present({ showValue, nickName, specifiedIdentifier }));
  }

  eventItem(event: TslProperty, { name, value: compareValue, identifier, dataType }: TslOption): Item {
    const own = present({ compareValue, identifier, dataType, realIdentifier: event.identifier });
    return newItem("c_event", { ...this.paramsOf(event, textOf(name)), ...own });
  }

  /** Lets the real device show a change. A device that doesn't take it keeps nobody from editing. */
  preview(properties: ThingPropertyMap): void {
    this.wasPreviewed = true;
    void writeDevice({ iotId: textOf(this.device.iotId), deviceName: "", isLinked: false }, properties);
  }

  private paramsOf({ name, dataType, productId }: TslProperty, text: string): ItemParams {
    const { DEFAULT, LIGHTUI } = PROPERTYPAGEUI;
    return present({
      ...pick(this.device, DEVICE_FIELDS),
      delete: this.device.delete ?? false,
      speFlag: Number(this.device.speFlag) === DEFAULT ? DEFAULT : LIGHTUI,
      dataType,
      pId: productId,
      productId,
      description: textOf(name) + text,
    });
  }
}
