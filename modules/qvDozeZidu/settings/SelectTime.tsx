/*
 * Lets the user choose a start and an end hour on two wheels and reports both as one time window.
 * The wheels keep their own positions; these are read through refs when the sheet is confirmed, so
 * turning a wheel reports nothing and cancelling has nothing to undo.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { twoDigits } from "../../base/util/twoDigits";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { Wheel } from "../../base/widget/wheel/Wheel";
import { CMD, type TimeWindow } from "../constant/commands";
import { colors, dimens, scale, strings as common } from "../resource";
import { strings } from "./strings";

const DIGITS = Array.from({ length: 24 }, (_, hour) => twoDigits(hour));
/**
 * An item's position is its hour, so a wheel's index serves as the hour without conversion.
 */
const HOURS = DIGITS.map(strings.hour);

interface SelectTimeProps {
  visible: boolean;
  /** The hours at which the wheels start. */
  initLeftIndex?: number;
  initRightIndex?: number;
  onSure: (hours: TimeWindow) => void;
  onCancel: () => void;
}

/** A sheet for a start and an end, in whole hours. Its owner hides it. */
export function SelectTime({ visible, initLeftIndex = 0, initRightIndex = 0, onSure, onCancel }: SelectTimeProps) {
  const start = React.useRef<Wheel>(null);
  const end = React.useRef<Wheel>(null);
  // Falls back to the initial hour while the wheel isn't mounted. Index 22 gives "22:00".
  const timeOf = (wheel: Wheel | null, initial: number) => `${DIGITS[wheel?.index ?? initial]}:00`;
  // The two hours aren't compared, so a window may run past midnight, such as 22 to 6.
  const report = () =>
    onSure(
      CMD.NightModeStartAndEndTime.params(timeOf(start.current, initLeftIndex), timeOf(end.current, initRightIndex)),
    );
  const look = { items: HOURS, itemHeight: Math.floor(scale(50)), style: styles.wheel };
  return (
    <Sheet ruled visible={visible} rightText={common.sure} onSure={report} onCancel={onCancel}>
      <View style={styles.row}>
        <Text style={styles.label}>{strings.startTime}</Text>
        <Wheel {...look} ref={start} label={strings.startTime} index={initLeftIndex} />
        <Text style={styles.label}>{strings.endTime}</Text>
        <Wheel {...look} ref={end} label={strings.endTime} index={initRightIndex} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-evenly", paddingHorizontal: scale(8) },
  label: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  wheel: { width: Math.floor(scale(80)) },
});
