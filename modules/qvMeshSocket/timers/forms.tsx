/*
 * Draws the inputs of the clock and countdown editors. The forms keep no values: they are
 * observers that read CreateTimeSource and report changes to its setters, so a save finds
 * everything in the store. Both kinds share the start field, which is a time of day in ClockForm
 * and a delay in CountDownForm.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { ActionCard } from "../../kit/schedule/ActionCard";
import { type Repeat, REPEATCUSTOMKEY } from "../../base/util/days";
import { RepeatRows } from "../../kit/schedule/RepeatRows";
import { type HourAndMinute, HourToSecond } from "../../kit/schedule/times";
import { TimeWheels } from "../../kit/schedule/TimeWheels";
import { strings } from "../resource";
import type { CreateTimeSource } from "./CreateTimeStore";
import { TimeCard } from "./TimeCard";

interface FormProps {
  store: CreateTimeSource;
}

/**
 * Being an observer of its own, it redraws when askName changes the name.
 */
const NameCard = observer(({ store }: FormProps) => (
  <CardGroup>
    <CardText leftTitle={strings.name} title={store.timeName} onPressEvent={() => store.askName()} />
  </CardGroup>
));

export const ClockForm = observer(({ store, onCustomDays }: FormProps & { onCustomDays: () => void }) => {
  const { repeat } = store;
  const choose = (chosen: Repeat) => {
    // A ready-made choice is taken at once; only the custom one goes on to the page of days.
    if (chosen.key !== REPEATCUSTOMKEY) return repeat.setRepeat(chosen);
    // Coming from another choice, the user begins with no days ticked; days that are already
    // custom stay for editing.
    if (!repeat.isCustom) repeat.clearCustomDay();
    onCustomDays();
  };
  return (
    <>
      <NameCard store={store} />
      <Caption text={strings.period} />
      <CardGroup>
        <TimeCard title={strings.startTime} time={store.start} onChange={(time) => store.setTriggerStartTime(time)} />
        <TimeCard title={strings.endTime} time={store.end} onChange={(time) => store.setTriggerEndTime(time)} />
      </CardGroup>
      <RepeatRows name={repeat.RepeatName} chosen={repeat.repeatKey} onChoose={choose} />
    </>
  );
});

export const CountDownForm = observer(({ store, opensAt }: FormProps & { opensAt: HourAndMinute }) => {
  const { start, onOff } = store;
  // The time is a delay here: 1 hour 30 is 5400 seconds, shown as 90 minutes. Unset counts as 0,
  // which countDownJobs refuses on saving.
  const minutes = start ? HourToSecond(start) / 60 : 0;
  return (
    <>
      <NameCard store={store} />
      <CardGroup>
        <ActionCard
          title={strings.countdown}
          text={onOff ? strings.turnOn : strings.turnOff}
          onOff={onOff}
          onChange={(value) => store.setAction(value)}
        />
        <View>
          <TimeWheels start={opensAt} onChange={(time) => store.setTriggerStartTime(time)} />
          <Text style={styles.delay}>{minutes + (onOff ? strings.minutesToOn : strings.minutesToOff)}</Text>
        </View>
      </CardGroup>
    </>
  );
});

const styles = StyleSheet.create({
  delay: {
    marginTop: scale(4),
    marginBottom: scale(20),
    textAlign: "center",
    fontSize: dimens.fontSize16,
    color: colors.colorTheme,
  },
});
