/*
 * Lets the user fill in one timer and leaves again once it is stored. The route's timeType picks
 * the layout: a countdown gets a foot button that starts it, other kinds are saved from the
 * header. Inputs live in CreateTimeStore rather than in the page, so init must have filled that
 * store from the route before anything is saved. TimeConditionPage works on the same store and
 * therefore hands no result back.
 */
import * as React from "react";
import { ScrollView, StyleSheet } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { throttle } from "../../base/util/throttle";
import { BigWhiteButton } from "../../base/widget/button/BigWhiteButton";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CustomDaysPage } from "../../kit/schedule/CustomDaysPage";
import { FootButton } from "../../base/widget/button/FootButton";
import { SplitTime } from "../../kit/schedule/times";
import { strings } from "../resource";
import type { SocketStores } from "../stores";
import type { SocketTimer } from "./CreateTimeStore";
import { ClockForm, CountDownForm } from "./forms";
import { TIMETITLE, TIMETYPE } from "./kinds";

const SAVE_PAUSE = 1000;

/** Adds or edits a timer of the socket, or starts its countdown. A cycle timer has no inputs. */
export class CreateTimePage extends BasePage<SocketStores, SocketTimer & { isEdit?: boolean }> {
  private readonly store = this.props.MeshSocket.CreateTimeStore;

  private get timeType(): number {
    return this.props.route.params.timeType ?? TIMETYPE.NORMAL;
  }

  override navigationOptions() {
    const { timeType } = this;
    return {
      title: strings.add + TIMETITLE[timeType],
      rightText: timeType === TIMETYPE.COUNTDOWN ? undefined : strings.save,
      leftRightWidth: scale(60),
    };
  }

  override onOpen(): void {
    // timeType comes after the spread so that its default also wins over an undefined one from the
    // route; init and body() both read it.
    this.holdStore(this.store, () => this.store.init({ ...this.props.route.params, timeType: this.timeType }));
  }

  override onRightPress(): void {
    // addTime would save a countdown without loading its tip, so the header has no effect for that
    // kind.
    if (this.timeType !== TIMETYPE.COUNTDOWN) this.save();
  }

  /**
   * A refused or failed save gives false, which keeps the page open with its inputs.
   */
  private readonly leaveIf = (isDone: boolean) => isDone && this.goBackOnce();

  private readonly save = throttle(() => void this.store.addTime().then(this.leaveIf), SAVE_PAUSE);

  private readonly startCountDown = throttle(() => void this.showCountDown(), SAVE_PAUSE);

  private async showCountDown(): Promise<void> {
    const { navigation } = this.props;
    const started = await this.store.addCountTime();
    // Saving can outlast the page: if the user has left meanwhile, replace or goBack would act on
    // whatever page is in front.
    if (!started || !navigation.isFocused()) return;
    // The editor is replaced, not covered, so that going back from the running countdown leads
    // past it.
    if (started.tip) navigation.replace("CountDownDetailPage", { tip: started.tip });
    else navigation.goBack();
  }

  override renderContent() {
    const { store, timeType } = this;
    const { navigation, route } = this.props;
    if (timeType === TIMETYPE.COUNTDOWN) {
      return (
        <>
          <ScrollView showsVerticalScrollIndicator={false}>
            <CountDownForm store={store} opensAt={SplitTime(route.params.triggerStartTime || "00:00")} />
          </ScrollView>
          <FootButton title={strings.start} onPress={this.startCountDown} />
        </>
      );
    }
    return (
      <PageScroll>
        {timeType === TIMETYPE.NORMAL && (
          <ClockForm store={store} onCustomDays={() => navigation.navigate("TimeConditionPage")} />
        )}
        {route.params.isEdit && (
          <CardGroup>
            <BigWhiteButton
              title={strings.deleteTimer}
              buttonStyle={styles.delete}
              titleStyle={styles.deleteText}
              onPressEvent={() => void store.deleteTime().then(this.leaveIf)}
            />
          </CardGroup>
        )}
      </PageScroll>
    );
  }
}

export class TimeConditionPage extends CustomDaysPage<SocketStores> {
  /**
   * ClockForm shows this same RepeatChoice, so both pages agree on the days.
   */
  protected override get repeat() {
    return this.props.MeshSocket.CreateTimeStore.repeat;
  }
}

const styles = StyleSheet.create({
  delete: { width: scale(343) },
  deleteText: { color: colors.red },
});
