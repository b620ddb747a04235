import * as React from "react";
import { dimens } from "../../base/resource/dimens";
import { CardText } from "../../base/widget/row/CardText";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { clockText, getNowTime, type HourAndMinute } from "../../kit/schedule/times";
import { TimeWheels } from "../../kit/schedule/TimeWheels";
import { strings } from "../resource";

interface TimeCardProps {
  title: string;
  time: HourAndMinute | undefined;
  onChange: (time: HourAndMinute) => void;
}

/** A wheel that still turns comes to rest in this time. */
const SETTLING = dimens.isIOS ? 500 : 100;

/** A card with a time of day, and the picker that it opens: at that time, or at the present one while none is set. */
export function TimeCard({ title, time, onChange }: TimeCardProps) {
  const [opened, setOpened] = React.useState<{ at: HourAndMinute; isConfirmed?: boolean }>();
  const turnedTo = React.useRef<HourAndMinute>(undefined);
  const report = React.useEffectEvent(onChange);

  React.useEffect(() => {
    if (!opened?.isConfirmed) return undefined;
    const timer = setTimeout(() => {
      report(turnedTo.current ?? opened.at);
      setOpened(undefined);
    }, SETTLING);
    return () => clearTimeout(timer);
  }, [opened]);

  const open = () => {
    turnedTo.current = undefined;
    setOpened({ at: time ?? getNowTime() });
  };
  return (
    <>
      <CardText leftTitle={title} title={time ? clockText(time) : strings.pleaseSet} onPressEvent={open} />
      <Sheet
        ruled
        visible={!!opened}
        title={title}
        rightText={strings.confirm}
        onCancel={() => setOpened(undefined)}
        onSure={() => setOpened(opened && { ...opened, isConfirmed: true })}
      >
        {opened && <TimeWheels start={opened.at} onChange={(turned) => (turnedTo.current = turned)} />}
      </Sheet>
    </>
  );
}
