/*
 * Edits the conditions of an automation: timers, device conditions and the effective time. Each is
 * chosen on a page of its own, which gets a `callBack` and hands the fresh items to it; the
 * callback passes them to the store, and the cards are drawn from the store's `conditionList`.
 * What may still be added is worked out from that list at each draw.
 */
import * as React from "react";
import { confirm } from "../../base/dialog/confirm";
import { SCENE_TYPE, sceneTypeName } from "../model/constants";
import { isDeviceCondition, isTimer, isTimeRange, type Item, textOf } from "../model/items";
import { blockOf } from "../model/merge";
import { strings } from "../resource";
import { BaseCreatNewScenePage } from "./BaseCreatNewScenePage";
import { AddButton, BlockTitle } from "./blocks";
import { DeviceConditionCard, TimeCard } from "./ConditionCards";
import type { AutoSceneStore } from "./stores";
import { hasCard } from "./summary";

/** The editor of automations. */
export class CreatAutoScenePage extends BaseCreatNewScenePage<{ CreatAutoSceneStore: AutoSceneStore }> {
  /**
   * Field initialisers run after the base constructor, so `this.props` is already set here, but
   * the base constructor itself couldn't read `store`.
   */
  protected readonly store = this.props.CreatAutoSceneStore;

  protected async onSavePressEvent() {
    // A save that is dropped or fails leaves the editor open with its edits.
    if ((await this.store.saveDataToApi()).ok) this.props.navigation.closeBundle();
  }

  /** The page of the first condition may lie below the editor: `navigate` would go back to it. */
  private readonly push = this.props.navigation.push;

  private editTimer(timer: Item) {
    // The old timer goes along, so that the store knows which item the fresh ones stand for.
    const callBack = (fresh: Item[]) => this.store.setTimeCondition(fresh, timer);
    this.push("CreatChooseAutoTimePage", { params: timer.params, callBack });
  }

  /**
   * Without `range` the page opens with no params and the store is told of no old item: this is
   * how the foot bar's button adds an effective time.
   */
  private editTimeRange(range?: Item) {
    const callBack = (fresh: Item[]) => this.store.setTimeCondition(fresh, range);
    this.push("CreatChooseTimePage", { params: range?.params, callBack });
  }

  private chooseDevice() {
    const callBack = (block: Item[]) => this.store.setDeviceConditions(block);
    this.push("SceneIntelligentListPage", { sceneType: sceneTypeName(SCENE_TYPE.AUTO), callBack });
  }

  private async deleteCondition(item: Item) {
    if (await confirm({ title: strings.CreatManualScene.delText })) this.store.deleteCondition(item);
  }

  protected renderRuleView() {
    const conditions = this.store.conditionList;
    // An empty list offers the button, and so does an effective time on its own. A timer on its
    // own doesn't, nor does a list that already has a device condition.
    const lacksDevice =
      (conditions.length === 0 || conditions.some(isTimeRange)) && !conditions.some(isDeviceCondition);
    return (
      <>
        {conditions.map((item, i) => this.renderCondition(item, i))}
        {lacksDevice && <AddButton title={strings.choose_device} onPress={() => this.chooseDevice()} />}
      </>
    );
  }

  private renderCondition(item: Item, key: number) {
    const title = textOf(this.params.nodeName) || strings.NewScene.autoTiming;
    if (isTimer(item)) return <TimeCard key={key} item={item} title={title} onPress={() => this.editTimer(item)} />;
    if (!hasCard(item)) return null;
    return (
      <DeviceConditionCard
        key={key}
        item={item}
        block={blockOf(this.store.conditionList, item.params)}
        device={this.store.triggerOf(item)}
        onDelete={() => void this.deleteCondition(item)}
      />
    );
  }

  protected override renderTimingView() {
    // These stand below the actions, apart from the other conditions. Without any, the heading is
    // left out too.
    const ranges = this.store.conditionList.filter(isTimeRange);
    const title = strings.CreatChooseTimeScene.dayTimeLeftTitle;
    return (
      <>
        {ranges.length > 0 && <BlockTitle text={title} />}
        {ranges.map((range, i) => (
          <TimeCard key={i} item={range} title={title} onPress={() => this.editTimeRange(range)} />
        ))}
      </>
    );
  }

  /** The several conditions of a light count as one. */
  protected override get secondAction() {
    const conditions = this.store.conditionList;
    const hasTime = conditions.some((item) => isTimer(item) || isTimeRange(item));
    // No conditions or one card still allow an effective time. Two cards, a timer or an existing
    // effective time take the button away.
    if (hasTime || conditions.filter(hasCard).length > 1) return undefined;
    return { title: strings.sceneWorkTime, onPress: () => this.editTimeRange() };
  }
}
