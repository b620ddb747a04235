import * as React from "react";
import { scale } from "../../base/resource/dimens";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { strings as kit } from "../../kit/curtain/resource/strings";
import { HourToSecond } from "../../kit/schedule/times";
import { TimeWheels } from "../../kit/schedule/TimeWheels";
import { strings } from "../strings";

interface AddCountDownModalProps {
  visible: boolean;
  /** Gets the length in seconds, for `addCountDown`. */
  onSure: (seconds: number) => void;
  onCancel: () => void;
}

const SIZE = { minHeight: scale(342) };

/** The length of a new common countdown. Its owner hides it. */
export function AddCountDownModal({ visible, onSure, onCancel }: AddCountDownModalProps) {
  const [time, setTime] = React.useState({ hour: 0, min: 0 });
  return (
    <Sheet
      ruled
      visible={visible}
      title={strings.countDown.addCommonChoose}
      rightText={kit.confirm}
      size={SIZE}
      onCancel={onCancel}
      onBack={onCancel}
      onSure={() => onSure(HourToSecond(time))}
    >
      <TimeWheels start={time} onChange={setTime} />
    </Sheet>
  );
}
