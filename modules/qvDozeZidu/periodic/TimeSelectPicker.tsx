import * as React from "react";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { TwoWheel } from "../../base/widget/wheel/TwoWheel";
import { scale, strings as common } from "../resource";
import { clockText, type HourAndMinute } from "../../kit/schedule/times";
import { getTime } from "./cycleKey";

interface TimeSelectPickerProps {
  visible: boolean;
  title: string;
  /** "HH:mm", as is what `onSure` gets. */
  time: string;
  onSure: (time: string) => void;
  onCancel: () => void;
}

/** A value that is on no wheel starts on the first entry. */
const below = (end: number, value: number) => (value >= 0 && value < end ? value : 0);

/** A sheet for a time of day. It reports what its wheels show; its owner hides it. */
export function TimeSelectPicker({ visible, title, time, onSure, onCancel }: TimeSelectPickerProps) {
  const { hour, min } = getTime(time);
  const start = { hour: below(24, hour), min: below(60, min) };
  const turned = React.useRef<HourAndMinute>(undefined);
  // the wheels are built anew at each opening
  React.useEffect(() => void (turned.current = undefined), [visible]);
  const report = () => onSure(clockText(turned.current ?? start));
  return (
    <Sheet ruled visible={visible} title={title} rightText={common.sure} onSure={report} onCancel={onCancel}>
      <TwoWheel
        initLeftIndex={start.hour}
        initRightIndex={start.min}
        itemHeight={scale(50)}
        onChange={(left, right) => (turned.current = { hour: left, min: right })}
      />
    </Sheet>
  );
}
