import * as React from "react";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { TwoWheel } from "../../base/widget/wheel/TwoWheel";
import { dimens, strings as common } from "../resource";
import { getTime } from "./cycleKey";

interface TimeSelectPickerProps {
  visible: boolean;
  title: string;
  /** "HH:mm", as is what `onSure` gets. */
  time: string;
  onSure: (time: string) => void;
  onCancel: () => void;
}

const twoDigits = (number: number) => String(number).padStart(2, "0");
/** A value that is on no wheel starts on the first entry. */
const below = (end: number, value: number) => (value >= 0 && value < end ? value : 0);

/** A sheet for a time of day. It reports what its wheels show; its owner hides it. */
export function TimeSelectPicker({ visible, title, time, onSure, onCancel }: TimeSelectPickerProps) {
  const { hour, min } = getTime(time);
  const start = [below(24, hour), below(60, min)];
  const turned = React.useRef<number[]>(undefined);
  // the wheels are built anew at each opening
  React.useEffect(() => void (turned.current = undefined), [visible]);
  const report = () => onSure((turned.current ?? start).map(twoDigits).join(":"));
  return (
    <Sheet rounded visible={visible} title={title} rightText={common.sure} onSure={report} onCancel={onCancel}>
      <TwoWheel
        initLeftIndex={start[0]}
        initRightIndex={start[1]}
        itemHeight={dimens.scale(50)}
        onChange={(left, right) => (turned.current = [left, right])}
      />
    </Sheet>
  );
}
