/*
 * Edits one clock schedule: its action, time and repeat. The page keeps no draft itself:
 * `initData` fills the store on opening, the controls write to the store, and saving sends what
 * has gathered there. Save and delete both end in `leaveWhenDone`. Custom weekdays come from a
 * page of their own, which reports through a callback.
 */
import * as React from "react";
import { BasePage } from "../../../base/page/BasePage";
import { PageScroll } from "../../../base/widget/layout/PageScroll";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardText } from "../../../base/widget/row/CardText";
import { type Repeat, REPEATCUSTOMKEY, repeatOf } from "../../../base/util/days";
import type { DeviceSchedule } from "../../schedule/record";
import { RepeatRows } from "../../schedule/RepeatRows";
import { SplitTime } from "../../schedule/times";
import { TimeWheels } from "../../schedule/TimeWheels";
import { strings } from "../resource/strings";
import type { CurtainStores } from "../stores";
import { WhiteButton } from "../WhiteButton";
import { ActionRow } from "./CurtainActionModal";

const texts = strings.curtainTiming;

/** Adds a schedule, or with `edit` changes or deletes `timingObj`. */
export class TimingAction extends BasePage<CurtainStores, { edit?: boolean; timingObj?: DeviceSchedule }> {
  private readonly store = this.props.bundleModal.TimingActionStore;

  /**
   * Undefined means that a schedule is added; that is also so when `timingObj` comes without
   * `edit`. Title, first values and the delete button all depend on this.
   */
  private get edited() {
    const { edit, timingObj } = this.props.route.params;
    return edit ? timingObj : undefined;
  }

  override navigationOptions() {
    return { title: this.edited ? texts.editTiming : texts.addTiming, rightText: strings.save };
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.initData(this.edited));
  }

  override onRightPress(): void {
    this.leaveWhenDone(this.store.saveTiming());
  }

  /**
   * False covers a failed request as well as a deletion that the user declined: the page then
   * stays with its input.
   */
  private leaveWhenDone(change: Promise<boolean>): void {
    void change.then((isDone) => isDone && this.goBackOnce());
  }

  /**
   * A ready-made repeat takes effect at once. The custom one only opens the day page, so the old
   * days stand until that page calls back.
   */
  private readonly chooseRepeat = ({ key, days }: Repeat): void => {
    const { store } = this;
    if (key !== REPEATCUSTOMKEY) return store.setDays(days);
    // Custom days are offered for change; after a ready-made repeat the day page starts empty, so
    // its days aren't mixed into the new choice.
    this.props.navigation.navigate("TimingCustomCycle", {
      days: repeatOf(store.days).key === REPEATCUSTOMKEY ? store.days : [],
      callback: (chosen) => store.setDays(chosen),
    });
  };

  /**
   * The wheels start from the schedule and not from the store, whose time isn't observable; they
   * only report changes. For a new schedule the store keeps `DEFAULT_TIME` until then, so
   * `SplitTime` of nothing has to give the same time, or an untouched wheel would show another
   * than is saved.
   */
  override renderContent() {
    const { store, edited } = this;
    const { definition } = this.props.bundleModal.DeviceDetailStore;
    return (
      <PageScroll>
        {definition.timing.namesKind && (
          <CardGroup>
            <CardText size="middle" leftTitle={texts.type} title={texts.specifyTime} hiddenRightRowIcon />
          </CardGroup>
        )}
        <CardGroup>
          <ActionRow definition={definition} action={store.action} onChangeAction={(next) => store.setAction(next)} />
          <TimeWheels
            start={SplitTime(edited?.jobList?.[0]?.triggerTime)}
            onChange={(time) => store.setTriggerTime(time)}
          />
        </CardGroup>
        <RepeatRows chosen={repeatOf(store.days).key} onChoose={this.chooseRepeat} />
        {edited && (
          <WhiteButton isRed title={texts.deleteTiming} onPress={() => this.leaveWhenDone(store.deleteTiming())} />
        )}
      </PageScroll>
    );
  }
}
