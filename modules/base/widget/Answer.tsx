import * as React from "react";
import { type StyleProp, Text, type TextStyle, TouchableOpacity, type ViewStyle } from "react-native";
import { dimens } from "../resource/dimens";
import { strings } from "../resource/strings";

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

/** Answers follow the height of the screen; on a short phone a finger still finds 44 units. */
const beyond = Math.max(0, (44 - dimens.scaleHeight(50)) / 2);

interface AnswerProps {
  text: string;
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
}

/** One of the two answers of a sheet or dialog. */
export function Answer({ text, onPress, style, textStyle }: AnswerProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => onPress?.()}
      hitSlop={{ top: beyond, bottom: beyond }}
      style={style}
    >
      <Text style={textStyle}>{text}</Text>
    </TouchableOpacity>
  );
}
