import * as React from "react";
import { type StyleProp, Text, type TextStyle, TouchableOpacity, type ViewStyle } from "react-native";
import { scaleHeight } from "../../resource/dimens";
import { strings } from "../../resource/strings";
import { reachOf } from "../touch/reach";

/** What every sheet and dialog with two answers takes from its owner. */
export interface TwoAnswers {
  visible?: boolean;
  title?: string;
  leftText?: string;
  rightText?: string;
  onCancel?: () => void;
  onSure?: () => void;
}

export const CANCEL = "取消";
export const CONFIRM = strings.sure_string;

const reach = reachOf(scaleHeight(50));

interface AnswerProps {
  text: string;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
}

/** One of the two answers of a sheet or dialog. */
export function Answer({ text, onPress, style, textStyle }: AnswerProps) {
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onPress?.()} hitSlop={reach} style={style}>
      <Text style={textStyle}>{text}</Text>
    </TouchableOpacity>
  );
}
