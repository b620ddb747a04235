/*
 * Edits the hours and days within which an automation may run. The store holds the range and
 * decides whether it amounts to the whole day; the cards show the two ends and the repeat only
 * when it doesn't. A tap on an end opens one shared sheet, whose answer goes back to the store
 * together with the other end.
 */
import * as React from "react";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardSwitch } from "../../base/widget/row/CardSwitch";
import { CardText } from "../../base/widget/row/CardText";
import type { ItemParams } from "../model/items";
import { strings } from "../resource";
import { DoublePickBottomModal } from "./DoublePickBottomModal";
import { TimePage } from "./TimePage";

const texts = strings.CreatChooseTimeScene;

/** The hours and days within which an automation may run. */
export class CreatChooseTimePage extends TimePage {
  protected override readonly pageTitle = strings.sceneWorkTime;
  private readonly sheet = React.createRef<DoublePickBottomModal>();

  protected begin(params: ItemParams) {
    this.store.openRange(params);
  }

  protected get result() {
    return this.store.range;
  }

  /**
   * Picking 00:00, 23:59 and every day by hand also turns the whole-day switch on, which hides
   * these rows. The switch doesn't flip by itself: it follows isAllDay in the store.
   */
  protected renderCards() {
    const { store } = this;
    const { isAllDay, startTime, endTime } = store;
    return (
      <>
        <Caption text={texts.dayTimeTitle} />
        <CardGroup>
          <CardSwitch
            leftTitle={texts.allDay}
            switchValue={isAllDay}
            switchIsAutoChange={false}
            switchOnPressEvent={() => store.setIsAllDay(!isAllDay)}
          />
        </CardGroup>
        {!isAllDay && (
          <>
            <Caption text={texts.chooseTime} />
            <CardGroup>
              {this.renderTime(texts.beginTimePickTitle, startTime, (time) => store.setRange(time, endTime))}
              {this.renderTime(texts.endTimePickTitle, endTime, (time) => store.setRange(startTime, time))}
            </CardGroup>
            {this.renderRepeat()}
          </>
        )}
      </>
    );
  }

  /**
   * Each row's onSure replaces its own end and repeats the other as last rendered. If both would
   * be equal, the store refuses the change and keeps the old pair.
   */
  private renderTime(title: string, time: string, onSure: (time: string) => void) {
    return (
      <CardText leftTitle={title} title={time} onPressEvent={() => this.sheet.current?.ask({ title, time, onSure })} />
    );
  }

  override onCustomizeView() {
    return <DoublePickBottomModal ref={this.sheet} />;
  }
}
