import * as React from "react";
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { twoDigits } from "../../util/twoDigits";
import { Wheel } from "./Wheel";

const numbered = (count: number, unit: string) => Array.from({ length: count }, (_, i) => `${twoDigits(i)} ${unit}`);
const HOURS = numbered(24, "时");
const MINUTES = numbered(60, "分");

interface TwoWheelProps {
  initLeftData?: readonly string[];
  initRightData?: readonly string[];
  /** The wheels go to these entries whenever they change. */
  initLeftIndex?: number;
  initRightIndex?: number;
  /** What each wheel chooses, for those who can't see it. */
  leftLabel?: string;
  rightLabel?: string;
  /** After each turn, with what both wheels then show; no text for a wheel that stands outside its list. */
  onChange?: (leftIndex: number, rightIndex: number, leftText?: string, rightText?: string) => void;
  itemHeight?: number;
  itemTextStyle?: StyleProp<TextStyle>;
  selectedIndicatorStyle?: StyleProp<ViewStyle>;
}

/** Two wheels side by side: the hours and minutes of a day, unless other lists are given. */
export function TwoWheel({
  initLeftData = HOURS,
  initRightData = MINUTES,
  initLeftIndex = 0,
  initRightIndex = 0,
  leftLabel = "小时",
  rightLabel = "分钟",
  onChange,
  itemHeight = scale(50),
  itemTextStyle,
  selectedIndicatorStyle,
}: TwoWheelProps) {
  const left = React.useRef<Wheel>(null);
  const right = React.useRef<Wheel>(null);
  const report = (leftIndex: number, rightIndex: number) =>
    onChange?.(leftIndex, rightIndex, initLeftData[leftIndex], initRightData[rightIndex]);

  const look = {
    itemHeight: Math.floor(itemHeight),
    itemTextStyle: [styles.entry, itemTextStyle],
    bandStyle: selectedIndicatorStyle,
    style: styles.wheel,
  };
  return (
    <View style={styles.pair}>
      <Wheel
        {...look}
        ref={left}
        label={leftLabel}
        items={initLeftData}
        index={initLeftIndex}
        onTurn={(index) => report(index, right.current?.index ?? initRightIndex)}
      />
      <Wheel
        {...look}
        ref={right}
        label={rightLabel}
        items={initRightData}
        index={initRightIndex}
        onTurn={(index) => report(left.current?.index ?? initLeftIndex, index)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: "row", alignSelf: "center" },
  wheel: { width: Math.floor(scale(150)) },
  entry: { color: colors.colorFontMain, fontSize: dimens.fontSize18 },
});
