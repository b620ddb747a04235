import * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import { DayPicker } from "../../base/widget/list/DayPicker";
import type { RepeatChoice } from "./RepeatChoice";
import { strings } from "./resource/strings";

/** "定时条件": the days of a custom repeat, over the editor that stays open below it. */
export abstract class CustomDaysPage<Stores extends object> extends BasePage<Stores> {
  protected override readonly pageTitle = strings.customDays;

  /** The editor's. */
  protected abstract get repeat(): RepeatChoice;

  override renderContent() {
    const { repeat } = this;
    return (
      <DayPicker
        days={repeat.customDays}
        onToggle={(day) => repeat.setCustomDay(day)}
        onConfirm={() => repeat.confirmCustomDays() && this.goBackOnce()}
      />
    );
  }
}
