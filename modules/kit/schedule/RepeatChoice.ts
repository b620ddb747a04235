import { action, observableRef } from "mobx";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Store } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import { toggled } from "../../base/util/toggled";
import { isWeekday, ONCE, type Repeat, REPEAT, REPEATCUSTOMKEY, repeatOf, transformDay } from "../../base/util/days";
import { strings } from "./resource/strings";

/** On which days the timer in an editor runs. A part of the editor's store, which its page of custom days shares. */
export class RepeatChoice extends Store {
  @observableRef private accessor chosen: Repeat = REPEAT[0];
  /** In the order of ticking, in which they are sent. While the repeat is the custom one, a tick counts at once. */
  @observableRef accessor customDays: readonly number[] = [];

  get repeatKey() {
    return this.chosen.key;
  }

  get isCustom(): boolean {
    return this.repeatKey === REPEATCUSTOMKEY;
  }

  get RepeatName(): string {
    return this.isCustom ? transformDay(this.customDays) : this.chosen.name;
  }

  /** With the days of the timer that is edited. */
  @action start(given?: readonly number[] | null): void {
    const days = Array.isArray(given) ? given : [ONCE];
    this.chosen = repeatOf(days);
    this.customDays = days.filter(isWeekday);
  }

  /** A choice with days of its own. */
  @action setRepeat(repeat: Repeat): void {
    this.chosen = repeat;
    this.clearCustomDay();
  }

  @action clearCustomDay(): void {
    this.customDays = [];
  }

  @action setCustomDay(day: number): void {
    this.customDays = toggled(this.customDays, day);
  }

  /** Makes the ticked days the repeat. Without any it says so, and answers false. */
  @action confirmCustomDays(): boolean {
    if (this.customDays.length === 0) CommonModal.showShort(strings.tickDaysFirst);
    else this.chosen = REPEAT[4];
    return this.customDays.length > 0;
  }

  /** For use inside an action, which it refuses when no day is left: such a timer would never run. */
  daysToSave(): readonly number[] {
    const days = this.isCustom ? this.customDays : this.chosen.days;
    return days.length > 0 ? days : refuse(strings.tickDaysFirst);
  }
}
