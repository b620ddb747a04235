/*
 * Edits the time of day and the repeat of a timer. On opening, the item's fields go into the
 * shared store; the wheels and the repeat rows write to that store, and the result is read back
 * from it as a timer item for the base page to hand over.
 */
import * as React from "react";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { clockText, SplitTime } from "../../kit/schedule/times";
import { TimeWheels } from "../../kit/schedule/TimeWheels";
import { type ItemParams, textOf } from "../model/items";
import { strings } from "../resource";
import { SCENE_ALLDAY } from "./repeat";
import { TimePage } from "./TimePage";

/** The time of day at which an automation runs. */
export class CreatChooseAutoTimePage extends TimePage {
  protected override readonly pageTitle = strings.CreateAutoScene.pageTitle;

  protected begin(params: ItemParams) {
    this.store.openTimer(params);
  }

  protected get result() {
    return this.store.timer;
  }

  protected renderCards() {
    const { store } = this;
    // Taken from the edited item and not from the store, so turning a wheel doesn't change its own
    // starting point. Without a time the wheels start at 00:00.
    const start = SplitTime(textOf(this.edited.triggerDate?.triggerTime) || SCENE_ALLDAY.start);
    return (
      <>
        <Caption text={strings.CreatChooseTimeScene.timePickTitle + store.startTime} />
        <CardGroup>
          <TimeWheels start={start} onChange={(time) => store.setTriggerTime(clockText(time))} />
        </CardGroup>
        {this.renderRepeat()}
      </>
    );
  }
}
