/*
 * Holds the opening and angle of a curtain for a scene, starting from the saved values or from
 * defaults. Changes replace `values` as a whole, which is what observers follow, and `items()`
 * turns the result into scene items.
 */
import { isEqual } from "es-toolkit/predicate/isEqual";
import { action, observableRef } from "mobx";
import { refuse } from "../../base/util/Outcome";
import { type CurtainAction, SQUARE } from "../../kit/curtain/angle";
import { CurtainPosition, FlipAngle } from "../model/constants";
import type { Item } from "../model/items";
import { strings } from "../resource";
import type { ThingElement } from "./ThingElement";

/** Opening and angle of a sheer curtain while the user sets them. Nothing is written to the curtain. */
export class SceneFantasyCurtainPropertyStore {
  @observableRef accessor values: CurtainAction;
  isUntouched = true;

  constructor(readonly element: ThingElement) {
    // Either property is enough. `??` keeps a saved 0, so a closed position isn't replaced by 100.
    const [position, angle] = [element.property(CurtainPosition), element.property(FlipAngle)];
    if (!position && !angle) refuse(strings.noThingModel);
    this.values = { percent: element.savedNumber(position) ?? 100, flipAngle: element.savedNumber(angle) ?? SQUARE };
  }

  @action setDifferentValue(change: Partial<CurtainAction>): void {
    const values = { ...this.values, ...change };
    // The comparison must come before the assignment. Once false, it stays false, even if the user
    // returns to the first values.
    this.isUntouched &&= isEqual(values, this.values);
    this.values = values;
  }

  items(): Item[] {
    // A list of one or none, so that spreading drops a property the curtain lacks.
    const item = (base: string, value: number) => {
      const property = this.element.property(base);
      return property ? [this.element.shownItem(property, value, value)] : [];
    };
    return [...item(CurtainPosition, this.values.percent), ...item(FlipAngle, this.values.flipAngle)];
  }
}
