/*
 * Lets the user pick the weekdays of a custom repeat and hands them to the caller's callback. The
 * draft lives in the page's state, and leaving by any way but the confirm button drops it.
 */
import * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { toggled } from "../../../base/util/toggled";
import { DayPicker } from "../../../base/widget/list/DayPicker";
import { isWeekday, sortDays } from "../../../base/util/days";
import { strings } from "../resource/strings";

interface Params {
  days?: readonly number[];
  /** Gets at least one day, in rising order. */
  callback?: (days: number[]) => void;
}

/** The weekdays of a schedule. It works on a copy: nothing reaches the editor before "确认". */
export class TimingCustomCycle extends BasePage<object, Params, { days: readonly number[] }> {
  protected override readonly pageTitle = strings.curtainTiming.timingDay;

  /**
   * `filter` makes the copy and also removes entries that aren't weekdays. Without `days` nothing
   * is picked.
   */
  override state = { days: (this.props.route.params.days ?? []).filter(isWeekday) };

  private readonly finish = (): void => {
    const { days } = this.state;
    // An empty choice ends here with a hint: the page stays open and the callback isn't called.
    if (days.length === 0) return CommonModal.showShort(strings.curtainTiming.pleaseSelectDay);
    // Sorted here, so the caller needn't care in which order the days were tapped.
    this.props.route.params.callback?.(sortDays(days));
    this.goBackOnce();
  };

  override renderContent() {
    return (
      <DayPicker
        days={this.state.days}
        onToggle={(day) => this.setState(({ days }) => ({ days: toggled(days, day) }))}
        onConfirm={this.finish}
        confirmText={strings.confirm}
      />
    );
  }
}
