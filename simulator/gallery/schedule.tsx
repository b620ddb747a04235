/*
 * Shows the schedule widgets: a running countdown, the repeat choices, the day picker and a bottom
 * sheet. The countdown is driven by its own store, and the two choosers by their sample's value.
 */
import * as React from "react";
import { createStore } from "../../modules/base/store/Store";
import { toggled } from "../../modules/base/util/toggled";
import { BottomSheetModal } from "../../modules/kit/schedule/ChoiceSheet";
import { CountdownRing } from "../../modules/kit/schedule/CountdownRing";
import { DayPicker } from "../../modules/base/widget/list/DayPicker";
import { type Repeat, REPEAT } from "../../modules/base/util/days";
import { RepeatRows } from "../../modules/kit/schedule/RepeatRows";
import { RunningCountdown } from "../../modules/kit/schedule/RunningCountdown";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

function Running() {
  const [running] = React.useState(() => createStore(RunningCountdown));
  // Starts the countdown once the ring has mounted and clears the store on unmount, so that no
  // countdown outlives the sample.
  React.useEffect(() => {
    running.start(200, 300, () => {});
    return () => running.clearData();
  }, [running]);
  return <CountdownRing running={running} remark="21:30:00 执行" />;
}

export function Schedule() {
  // `RepeatRows` is given a name and a key but hands back a whole `Repeat`, which is why the
  // sample stores the object. `onSure` is taken out of the window props because this sheet calls
  // it `onSelect`.
  return (
    <>
      <Sample name="CountdownRing">{() => <Running />}</Sample>
      <Sample<Repeat> name="RepeatRows" start={REPEAT[0]}>
        {({ value, set }) => <RepeatRows name={value.name} chosen={value.key} onChoose={set} />}
      </Sample>
      <Sample name="DayPicker" start={[1, 3]}>
        {({ value, set, say }) => (
          <DayPicker days={value} onToggle={(day) => set(toggled(value, day))} onConfirm={say("onConfirm")} />
        )}
      </Sample>
      <Opened name="BottomSheetModal">
        {({ onSure, ...window }) => <BottomSheetModal {...window} initValue={1} onSelect={onSure} />}
      </Opened>
    </>
  );
}
