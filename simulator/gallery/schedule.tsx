import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { createStore } from "../../modules/base/store/Store";
import { CardGroup } from "../../modules/base/widget/row/CardGroup";
import { CardText } from "../../modules/base/widget/row/CardText";
import { SwipeRow } from "../../modules/base/widget/row/SwipeRow";
import { ProgressRing } from "../../modules/base/widget/state/ProgressRing";
import { BottomSheetModal } from "../../modules/kit/schedule/ChoiceSheet";
import { CountdownRing } from "../../modules/kit/schedule/CountdownRing";
import { DayPicker } from "../../modules/kit/schedule/DayPicker";
import { type Repeat, REPEAT, toggleDay } from "../../modules/kit/schedule/days";
import { RepeatRows } from "../../modules/kit/schedule/RepeatRows";
import { RunningCountdown } from "../../modules/kit/schedule/RunningCountdown";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

function Running() {
  const [running] = React.useState(() => createStore(RunningCountdown));
  React.useEffect(() => {
    running.start(200, 300, () => {});
    return () => running.clearData();
  }, [running]);
  return <CountdownRing running={running} remark="21:30:00 执行" />;
}

export function Schedule() {
  return (
    <>
      <Sample name="SwipeRow">
        {({ say }) => (
          <CardGroup>
            {["07:00", "22:30"].map((time) => (
              <SwipeRow key={time} onDelete={say("onDelete")}>
                <CardText leftTitle={time} onPressEvent={say("onPressEvent")} />
              </SwipeRow>
            ))}
          </CardGroup>
        )}
      </Sample>
      <Sample name="ProgressRing">
        {() => (
          <ProgressRing label="进度" percent={35} size={96} stroke={6}>
            <Text style={styles.percent}>35%</Text>
          </ProgressRing>
        )}
      </Sample>
      <Sample name="CountdownRing">{() => <Running />}</Sample>
      <Sample<Repeat> name="RepeatRows" start={REPEAT[0]}>
        {({ value, set }) => <RepeatRows name={value.name} chosen={value.key} onChoose={set} />}
      </Sample>
      <Sample name="DayPicker" start={[1, 3]}>
        {({ value, set, say }) => (
          <DayPicker days={value} onToggle={(day) => set(toggleDay(value, day))} onConfirm={say("onConfirm")} />
        )}
      </Sample>
      <Opened name="BottomSheetModal">
        {({ onSure, ...window }) => <BottomSheetModal {...window} initValue={1} onSelect={onSure} />}
      </Opened>
    </>
  );
}

const styles = StyleSheet.create({ percent: { fontSize: 18 } });
