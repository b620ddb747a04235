import * as React from "react";
import { type Insets, type StyleProp, TouchableOpacity, View, type ViewStyle } from "react-native";

export interface PressEvents {
  onPressEvent?: () => void;
  onLongPressEvent?: () => void;
}

interface TouchBoxProps extends PressEvents {
  style?: StyleProp<ViewStyle>;
  /** How far the finger may miss it. */
  reach?: Insets;
  children?: React.ReactNode;
}

/**
 * The shell of a row or card: fades under the finger if there is something to call, else a plain box.
 * Screen readers don't see it, but the label and the controls inside, which could not be told apart otherwise.
 */
export function TouchBox({ onPressEvent, onLongPressEvent, style, reach, children }: TouchBoxProps) {
  if (!onPressEvent && !onLongPressEvent) return <View style={style}>{children}</View>;
  return (
    <TouchableOpacity
      accessible={false}
      focusable={false}
      hitSlop={reach}
      onPress={onPressEvent && (() => onPressEvent())}
      onLongPress={onLongPressEvent && (() => onLongPressEvent())}
      style={style}
    >
      {children}
    </TouchableOpacity>
  );
}
