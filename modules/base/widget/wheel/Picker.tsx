import * as React from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { dimens, scale } from "../../resource/dimens";
import { Wheel } from "./Wheel";

type Entry = string | number;

interface PickerProps {
  /** One column for each list. */
  data: readonly (readonly Entry[])[];
  /** One start value for each column, read once. An empty one (also 0) starts its column at the first entry. */
  defaultValue: readonly (Entry | false | null | undefined)[];
  /** After each turn: the current values of all columns, always in the same list, and the entry chosen in its column. */
  callback: (result: (Entry | undefined)[], index: number) => void;
  /** What each column chooses, for those who can't see it. */
  labels?: readonly string[];
  /** Laid over the row and over each of its columns. */
  pickerViewStyle?: StyleProp<ViewStyle>;
}

/** A row of wheels. A start value that is not in its column leaves the band empty, and is reported until it is turned. */
export function Picker({ data, defaultValue, callback, labels, pickerViewStyle }: PickerProps) {
  const [{ start, result }] = React.useState(() => ({
    start: data.map((column, i) => (defaultValue[i] ? column.lastIndexOf(defaultValue[i]) : 0)),
    result: data.map((column, i) => defaultValue[i] || column[0]),
  }));
  return (
    <View style={[styles.row, pickerViewStyle]}>
      {data.map((column, i) => (
        <Wheel
          key={i}
          label={labels?.[i] ?? `第${i + 1}列`}
          items={column.map(String)}
          index={start[i]}
          itemHeight={scale(50)}
          onTurn={(index) => {
            result[i] = column[index];
            callback(result, index);
          }}
          style={[styles.column, { width: dimens.screenWidth / data.length }, pickerViewStyle]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", width: dimens.screenWidth, minHeight: scale(50) },
  column: { height: scale(150) },
});
