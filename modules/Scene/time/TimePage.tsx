import { isEqual } from "es-toolkit/predicate/isEqual";
import * as React from "react";
import { ScrollView } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { FootButton } from "../../base/widget/button/FootButton";
import { OptionRow } from "../../base/widget/row/OptionRow";
import { type ConditionParams, handOverConditions } from "../editor/handOver";
import type { Item, ItemParams } from "../model/items";
import { strings } from "../resource";
import type { ChooseTimeStore } from "./CreatChooseTimeStore";
import { CUSTOM_REPEAT, type RepeatOption, SCENE_REPEAT } from "./repeat";

/** What the pages of a timer and of the effective time share. The automation changes only with "下一步". */
export abstract class TimePage extends BasePage<{ CreatChooseTimeStore: ChooseTimeStore }, ConditionParams> {
  /** The result before the user has set anything. */
  private untouched?: Item;

  /** Fills the store from the fields of the item to edit; they are empty for a new one. */
  protected abstract begin(params: ItemParams): void;
  protected abstract get result(): Item;
  protected abstract renderCards(): React.ReactNode;

  protected readonly store = this.props.CreatChooseTimeStore;

  protected get edited(): ItemParams {
    return this.props.route.params?.params ?? {};
  }

  override onOpen() {
    this.holdStore(this.store, () => {
      this.begin(this.edited);
      this.untouched = this.result;
    });
  }

  /** An item of the editor that wasn't changed stays as it is, also where these pages would word it differently. */
  private next() {
    const { callBack, params } = this.props.route.params ?? {};
    if (callBack && params && isEqual(this.result, this.untouched)) this.goBackOnce();
    else handOverConditions(this.props, [this.result]);
  }

  private chooseRepeat(option: RepeatOption) {
    const { store } = this;
    if (option !== CUSTOM_REPEAT) return store.setRepeat(option);
    const callBack = (days: readonly number[]) => store.setCustomWeek(days);
    this.props.navigation.navigate("SceneWeekListPage", { weekArr: store.customDays, callBack });
  }

  protected renderRepeat() {
    const { name } = this.store.repeat;
    return (
      <>
        <Caption text={strings.CreatChooseTimeScene.repectPickTitle + name} />
        <CardGroup>
          {SCENE_REPEAT.map((option) => (
            <OptionRow
              key={option.name}
              name={option.name}
              isTicked={option.name === name}
              onPress={() => this.chooseRepeat(option)}
            />
          ))}
        </CardGroup>
      </>
    );
  }

  override renderContent() {
    return (
      <>
        <ScrollView showsVerticalScrollIndicator={false}>{this.holds(this.store) && this.renderCards()}</ScrollView>
        <FootButton title={strings.stepText} onPress={() => this.next()} />
      </>
    );
  }
}
