/*
 * Lets the user tick weekdays for a custom repeat. The ticks start from the days in the route and
 * live in a store of their own, apart from the repeat that the calling page keeps; each tap
 * updates them and reports the new list to the caller.
 */
import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { DayPicker } from "../../base/widget/list/DayPicker";
import { TIMEDAY } from "../../base/util/days";
import { strings } from "../resource";
import type { WeekListStore } from "./CreatChooseTimeStore";
import { daysOf } from "./repeat";

const NAMES = TIMEDAY.map((day) => `每${day}`);

interface Params {
  weekArr?: readonly number[];
  /** Gets the days after each tap: there is nothing to confirm. */
  callBack?: (days: readonly number[]) => void;
}

export class SceneWeekListPage extends BasePage<{ SceneWeekListStore: WeekListStore }, Params> {
  protected override readonly pageTitle = strings.CreateAutoScene.pageTitle;

  override onOpen() {
    const { SceneWeekListStore: store, route } = this.props;
    this.holdStore(store, () => store.getInitDataList(daysOf(route.params?.weekArr)));
  }

  override renderContent() {
    const { SceneWeekListStore: store, route } = this.props;
    // The store must change first, because the callback reads the days from it afterwards.
    const toggle = (day: number) => {
      store.chooseItemWeek(day);
      route.params?.callBack?.(store.days);
    };
    return <DayPicker names={NAMES} days={store.days} onToggle={toggle} />;
  }
}
