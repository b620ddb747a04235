import { action, observableRef } from "mobx";
import { refuse } from "../../base/util/Outcome";
import { type CurtainAction, SQUARE } from "../../kit/curtain/angle";
import { CurtainPosition, FlipAngle } from "../model/constants";
import type { Item } from "../model/items";
import { strings } from "./strings";
import type { ThingElement } from "./ThingElement";

/** Opening and angle of a sheer curtain while the user sets them. Nothing is written to the curtain. */
export class SceneFantasyCurtainPropertyStore {
  @observableRef accessor values: CurtainAction;

  constructor(readonly element: ThingElement) {
    const [position, angle] = [element.property(CurtainPosition), element.property(FlipAngle)];
    if (!position && !angle) refuse(strings.initFailed);
    this.values = { percent: element.savedNumber(position) ?? 100, flipAngle: element.savedNumber(angle) ?? SQUARE };
  }

  @action setDifferentValue(change: Partial<CurtainAction>): void {
    this.values = { ...this.values, ...change };
  }

  items(): Item[] {
    const item = (base: string, value: number) => {
      const property = this.element.property(base);
      return property ? [this.element.shownItem(property, value, value)] : [];
    };
    return [...item(CurtainPosition, this.values.percent), ...item(FlipAngle, this.values.flipAngle)];
  }
}
