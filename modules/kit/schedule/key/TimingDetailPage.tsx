/*
 * The editor of one timer of a key. On opening, the route's params fill the detail store; after
 * that the wheels, the action card and the repeat rows write to that store, and the confirm button
 * saves it and leaves the page if that succeeded. Custom days are ticked on a further page.
 */
import * as React from "react";
import { ScrollView } from "react-native";
import { BasePage } from "../../../base/page/BasePage";
import { throttle } from "../../../base/util/throttle";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { ActionCard } from "../ActionCard";
import { type Repeat, REPEATCUSTOMKEY, transformDay } from "../../../base/util/days";
import { FootButton } from "../../../base/widget/button/FootButton";
import { RepeatRows } from "../RepeatRows";
import { strings } from "../resource/strings";
import { SplitTime } from "../times";
import { TimeWheels } from "../TimeWheels";
import { keyOf, type KeyParams } from "./keyOf";
import type { KeyTimer, KeyTimerStores } from "./stores";

/**
 * In milliseconds. A second tap on confirm within this span starts no second save, so a new timer
 * isn't added twice; after a failed save the next try has to wait it out.
 */
const SAVE_PAUSE = 3000;

/** Adds a timer to a key, or edits one. */
export class TimingDetailPage extends BasePage<KeyTimerStores, KeyParams & KeyTimer & { isEdit?: boolean }> {
  private readonly store = this.props.keyTimers.TimerDetailStore;

  override navigationOptions() {
    return { title: this.props.route.params.isEdit ? strings.editTimer : strings.addTimer };
  }

  override onOpen(): void {
    // The params serve twice: `keyOf` takes the key's ids from them, and the store gets them whole
    // for the timer's own values.
    const { params } = this.props.route;
    this.holdStore(this.store, () => this.store.initData(keyOf(params), params));
  }

  private readonly createOrEdit = throttle(() => {
    void this.store.save().then((isSaved) => isSaved && this.goBackOnce());
  }, SAVE_PAUSE);

  /**
   * The custom entry is not set here, because it becomes the repeat only once `confirmCustomDays`
   * finds a ticked day. Any other entry counts at once and clears the ticks.
   */
  private readonly chooseRepeat = (repeat: Repeat): void => {
    if (repeat.key === REPEATCUSTOMKEY) this.props.navigation.navigate("TimingCondition");
    else this.store.repeat.setRepeat(repeat);
  };

  override renderContent() {
    const { store } = this;
    const { repeat, onOff } = store;
    // The list's options, so that custom days are worded here as in the list.
    const { options } = this.props.keyTimers.TimerStore;
    return (
      <>
        <ScrollView showsVerticalScrollIndicator={false}>
          <CardGroup>
            <TimeWheels
              start={SplitTime(this.props.route.params.triggerTime)}
              onChange={(time) => store.setTriggerTime(time)}
            />
          </CardGroup>
          <CardGroup>
            <ActionCard
              title={strings.action}
              text={onOff ? strings.on : strings.off}
              onOff={onOff}
              onChange={(value) => store.setTimeAction(value)}
            />
          </CardGroup>
          <RepeatRows
            name={repeat.isCustom ? transformDay(repeat.customDays, options) : repeat.RepeatName}
            chosen={repeat.repeatKey}
            onChoose={this.chooseRepeat}
          />
        </ScrollView>
        <FootButton title={strings.confirm} onPress={this.createOrEdit} />
      </>
    );
  }
}
