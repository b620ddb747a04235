import { refuse } from "../../base/util/Outcome";
import { FLOWTYPE } from "../model/constants";
import { type Item, textOf, valueOf } from "../model/items";
import { strings } from "../resource";
import { indexOfValue, isEvent, optionsOf } from "./options";
import type { ThingElement } from "./ThingElement";
import type { TslOption, TslProperty } from "./tsl";

/** The one value of a plain device, chosen from a list. Nothing is written to the device. */
export class ScenePropertyListStore {
  readonly currentObj: TslProperty;
  readonly currentObjValueList: readonly TslOption[];
  /** Of the scene's own value; -1 if it has none, or one that isn't offered. */
  readonly savedIndex: number;
  private index = 0;

  constructor(readonly element: ThingElement) {
    this.currentObj = currentOf(element) ?? refuse(strings.noThingModel);
    this.currentObjValueList = optionsOf(this.currentObj);
    if (this.currentObjValueList.length === 0) refuse(strings.noThingModel);
    const saved = element.savedItem(this.currentObj);
    this.savedIndex = saved ? indexOfValue(this.currentObj, this.currentObjValueList, valueOf(saved)) : -1;
  }

  /** A value between two steps stays as it is until the user chooses another step. */
  get isUntouched(): boolean {
    return this.index === this.savedIndex;
  }

  choose(index: number): void {
    this.index = index;
  }

  items(): Item[] {
    const { element, currentObj, index } = this;
    const option = this.currentObjValueList[index];
    if (!option) return [];
    if (element.flow === FLOWTYPE.CONDITION && isEvent(currentObj.identifier))
      return [element.eventItem(currentObj, option)];
    return [element.item(currentObj, option.value ?? "", textOf(option.name))];
  }
}

/** An action is about the property of its item or entry, a condition about the first. Events come second. */
function currentOf({ flow, device, properties, events }: ThingElement): TslProperty | undefined {
  const wanted = flow === FLOWTYPE.ACTION && (device.propertyName || device.identifier);
  const entries = [...properties, ...events];
  return entries.find(({ identifier }) => identifier === wanted) ?? entries[0];
}
