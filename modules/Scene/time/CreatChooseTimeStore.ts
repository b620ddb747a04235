import { action, observable, observableRef } from "mobx";
import { CommonModal } from "../../base/plugin/CommonModal";
import { createStore, Store } from "../../base/store/Store";
import { toggled } from "../../base/util/toggled";
import { sortDays, WEEK } from "../../base/util/days";
import { type Item, type ItemParams, newItem, textOf } from "../model/items";
import { strings } from "../resource";
import { daysOf, isStatutory, repeatOf, type RepeatOption, SCENE_ALLDAY } from "./repeat";

/** The timer or the effective time that is being edited. Times are "HH:mm". */
export class ChooseTimeStore extends Store {
  /** Also the time of a timer. */
  @observable accessor startTime = SCENE_ALLDAY.start;
  @observable accessor endTime = SCENE_ALLDAY.end;
  @observableRef accessor repeat = SCENE_ALLDAY.repeat;
  @observable accessor isAllDay = false;
  /** Of the item that is edited: the fields that these pages don't know are handed back with it. */
  private old: ItemParams = {};

  @action openTimer(params: ItemParams): void {
    const { triggerTime, weekDays, type } = params.triggerDate ?? {};
    this.open(params, triggerTime, type, weekDays);
  }

  @action openRange(params: ItemParams): void {
    this.endTime = textOf(params.endDate) || SCENE_ALLDAY.end;
    this.open(params, params.beginDate, params.type, params.repeat);
  }

  private open(params: ItemParams, start?: string, type?: string, days?: number[]): void {
    this.old = params;
    this.startTime = textOf(start) || SCENE_ALLDAY.start;
    this.setRepeat(repeatOf(type, daysOf(days ?? WEEK)));
  }

  @action setTriggerTime(time: string): void {
    this.startTime = time;
  }

  /** An end before the start lies on the next day. */
  @action setRange(start: string, end: string): void {
    if (start === end) return CommonModal.showShort(strings.CreatChooseTimeScene.sameTimes);
    this.startTime = start;
    this.endTime = end;
    this.noticeAllDay();
  }

  @action setRepeat(repeat: RepeatOption): void {
    this.repeat = repeat;
    this.noticeAllDay();
  }

  /** Empty while a fixed option is chosen. */
  get customDays(): readonly number[] {
    return this.repeat.type === "custom" ? this.repeat.weekDays : [];
  }

  /** Days that are those of a fixed option choose that one. */
  setCustomWeek(days: readonly number[]): void {
    this.setRepeat(repeatOf("custom", days));
  }

  @action setIsAllDay(isAllDay: boolean): void {
    this.isAllDay = isAllDay;
    if (!isAllDay) return;
    this.startTime = SCENE_ALLDAY.start;
    this.endTime = SCENE_ALLDAY.end;
    this.repeat = SCENE_ALLDAY.repeat;
  }

  private noticeAllDay(): void {
    const { start, end, repeat } = SCENE_ALLDAY;
    this.isAllDay = this.startTime === start && this.endTime === end && this.repeat.name === repeat.name;
  }

  private get days() {
    const { weekDays, type } = this.repeat;
    return { weekDays: [...weekDays], type: isStatutory(type) ? type : "custom" };
  }

  get timer(): Item {
    const triggerDate = { ...this.old.triggerDate, ...this.days, triggerTime: this.startTime };
    return newItem("c_time", { purposeImageUrl: "", ...this.old, type: "custom", triggerDate });
  }

  get range(): Item {
    const { weekDays: repeat, type } = this.days;
    return newItem("c_timeRange", { ...this.old, beginDate: this.startTime, endDate: this.endTime, repeat, type });
  }
}

export const CreatChooseTimeStore = createStore(ChooseTimeStore);

/** The ticks of the page of weekdays. They stay also while they happen to be the days of a fixed option. */
export class WeekListStore extends Store {
  @observableRef accessor days: readonly number[] = [];

  @action getInitDataList(days: readonly number[]): void {
    this.days = days;
  }

  @action chooseItemWeek(day: number): void {
    this.days = sortDays(toggled(this.days, day));
  }
}

export const SceneWeekListStore = createStore(WeekListStore);
