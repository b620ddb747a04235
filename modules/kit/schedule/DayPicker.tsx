import * as React from "react";
import { ScrollView } from "react-native";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { TIMEDAY } from "./days";
import { FootButton } from "./FootButton";
import { strings } from "./resource/strings";
import { TickRow } from "./TickRow";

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
  confirmText?: string;
}

/** The content of a page on which weekdays are ticked. */
export function DayPicker({ days, onToggle, names = TIMEDAY, firstDay = 1, onConfirm, confirmText }: DayPickerProps) {
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false}>
        <CardGroup>
          {names.map((name, i) => (
            <TickRow
              key={name}
              name={name}
              isTicked={days.includes(firstDay + i)}
              onPress={() => onToggle(firstDay + i)}
            />
          ))}
        </CardGroup>
      </ScrollView>
      {onConfirm && <FootButton title={confirmText ?? strings.confirm} onPress={onConfirm} />}
    </>
  );
}
