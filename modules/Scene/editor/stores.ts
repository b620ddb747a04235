import { partition } from "es-toolkit/array/partition";
import { action, observableRef } from "mobx";
import { createStore } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import type { SceneDetail } from "../cloud";
import { FLOWTYPE, SCENE_RULE, SCENE_TYPE } from "../model/constants";
import { isLight, isSameElement, type SceneDevice } from "../model/devices";
import { isDeviceCondition, isTimer, isTimeRange, type Item, itemsOf } from "../model/items";
import { replaceItems, withBlock, withoutBlock, withoutLostDevices } from "../model/merge";
import { strings } from "../resource";
import { type EditorStart, SceneEditorStore } from "./SceneEditorStore";

/** A scene that is run by hand, or a lighting. */
export class ManualSceneStore extends SceneEditorStore {
  protected get trigger() {
    return { rule: this.rule ?? SCENE_RULE[0].value, conditions: [] };
  }

  /** A push may name this editor for an automation, which it would save without its conditions. */
  protected override takeDetail({ mode }: SceneDetail): void {
    if (Number(mode) === SCENE_TYPE.AUTO) refuse();
  }
}

/** A scene that runs by itself. */
export class AutoSceneStore extends SceneEditorStore {
  /** The effective time is one of them. */
  @observableRef accessor conditionList: readonly Item[] = [];
  /** The entries of the list of devices that can trigger. */
  @observableRef private accessor triggers: readonly SceneDevice[] = [];

  protected get trigger() {
    return { rule: this.rule, conditions: [...this.conditionList] };
  }

  protected override get lack() {
    const canFire = this.conditionList.some((item) => isDeviceCondition(item) || isTimer(item));
    return canFire ? super.lack : strings.RecommendSceneEdit.checkDeviceCountRule;
  }

  @action override getInitData(start: EditorStart): void {
    this.conditionList = itemsOf(start.firstConditions);
    super.getInitData(start);
  }

  protected override takeDetail({ conditions, conditionsExVos }: SceneDetail): void {
    this.conditionList = [...itemsOf(conditions), ...itemsOf(conditionsExVos).filter(isTimeRange)];
    if (!this.conditionList.some(isDeviceCondition)) return;
    void this.withDevices(FLOWTYPE.CONDITION, (devices) => {
      this.triggers = devices;
      this.conditionList = withoutLostDevices(this.conditionList, devices);
    });
  }

  triggerOf({ params }: Item): SceneDevice | undefined {
    const ofDevice = this.triggers.filter(({ iotId }) => iotId === params.iotId);
    return ofDevice.find((device) => isSameElement(device, params)) ?? ofDevice[0];
  }

  /** The conditions of one element: one of a plain device, several of a light. The effective time stays last, as it loads. */
  @action setDeviceConditions(block: readonly Item[]): void {
    const [ranges, others] = partition(this.conditionList, isTimeRange);
    this.conditionList = [...withBlock(others, block), ...ranges];
  }

  /** A timer or the effective time, in place of `old` or at the end. */
  @action setTimeCondition(fresh: readonly Item[], old: Item | undefined): void {
    this.conditionList = replaceItems(this.conditionList, old ? [old] : [], fresh);
  }

  /** Of a light the whole block; of another device only this one, as it may have a second on the same property. */
  @action deleteCondition(item: Item): void {
    const { conditionList } = this;
    this.conditionList = isLight(item.params)
      ? withoutBlock(conditionList, item)
      : replaceItems(conditionList, [item], []);
  }
}

export const CreatManualSceneStore = createStore(ManualSceneStore, SCENE_TYPE.MANUAL);
export const CreatAutoSceneStore = createStore(AutoSceneStore, SCENE_TYPE.AUTO);
