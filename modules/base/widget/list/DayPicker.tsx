import * as React from "react";
import { ScrollView } from "react-native";
import { CardGroup } from "../row/CardGroup";
import { TIMEDAY } from "../../util/days";
import { FootButton } from "../button/FootButton";
import { OptionRow } from "../row/OptionRow";

interface DayPickerProps {
  /** The ticked day numbers. The owner keeps them: `toggled` and `sortDays` help. */
  days: readonly number[];
  onToggle: (day: number) => void;
  /** One for each row; "周一" to "周日" unless told otherwise. */
  names?: readonly string[];
  /** The day number of the first row: 0 where a single run is offered before Monday. */
  firstDay?: number;
  /** Without it there is no button. */
  onConfirm?: () => void;
  /** "确定" */
  confirmText?: string;
}

/** The content of a page on which weekdays are ticked. */
export function DayPicker({
  days,
  onToggle,
  names = TIMEDAY,
  firstDay = 1,
  onConfirm,
  confirmText = "确定",
}: DayPickerProps) {
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false}>
        <CardGroup>
          {names.map((name, i) => (
            <OptionRow
              key={name}
              name={name}
              isTicked={days.includes(firstDay + i)}
              onPress={() => onToggle(firstDay + i)}
            />
          ))}
        </CardGroup>
      </ScrollView>
      {onConfirm && <FootButton title={confirmText} onPress={onConfirm} />}
    </>
  );
}
