import * as React from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from "react-native";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import type { PressEvents } from "../button/TouchBox";

/** What every row and card says, left to right; its right end is its own. */
export interface LineProps extends PressEvents {
  leftIcon?: ImageSourcePropType;
  leftIconStyle?: StyleProp<ImageStyle>;
  leftTitle?: string;
  leftTitleStyle?: StyleProp<TextStyle>;
  /** For a title that must not be cut; else as the kind of line has it. */
  leftTitleLines?: number;
  leftRemarkText?: string;
  leftRemarkTextStyle?: StyleProp<TextStyle>;
  /** Most lines of the remark, where it needs more than its kind of line gives it. */
  leftRemarkLines?: number;
  /** Right text. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Most lines of the right text; 0 and nothing mean one. */
  numberLines?: number;
}

/** The sizes in which rows and cards differ. */
export interface LineLook {
  leftIcon: ImageStyle;
  leftTitle: TextStyle;
  leftRemarkText: TextStyle;
  title: TextStyle;
  /** Most lines of each left text. */
  leftLines?: number;
}

interface LineLabelProps {
  line: LineProps;
  look: LineLook;
  /** Whether a line that can be chosen is chosen. */
  isChosen?: boolean;
}

/** Icon and texts of a row or card. They are the name of its button, or of its tick box if `isChosen` is given. */
export function LineLabel({ line, look, isChosen }: LineLabelProps) {
  const isPressable = Boolean(line.onPressEvent ?? line.onLongPressEvent);
  const isTickBox = isChosen !== undefined;
  return (
    <View
      {...((isPressable || isTickBox) && {
        accessible: true,
        accessibilityRole: isTickBox ? "checkbox" : "button",
        "aria-checked": isChosen,
        "aria-disabled": !isPressable,
      })}
      style={styles.label}
    >
      {line.leftIcon && <Image source={line.leftIcon} style={[look.leftIcon, line.leftIconStyle]} />}
      <View style={styles.left}>
        {Boolean(line.leftTitle) && (
          <Text
            numberOfLines={line.leftTitleLines ?? look.leftLines}
            style={[look.leftTitle, line.leftTitleLines ? styles.close : undefined, line.leftTitleStyle]}
          >
            {line.leftTitle}
          </Text>
        )}
        {Boolean(line.leftRemarkText) && (
          <Text
            numberOfLines={line.leftRemarkLines ?? look.leftLines}
            style={[look.leftRemarkText, line.leftRemarkTextStyle]}
          >
            {line.leftRemarkText}
          </Text>
        )}
      </View>
      {Boolean(line.title) && (
        <Text numberOfLines={line.numberLines || 1} style={[styles.title, look.title, line.titleStyle]}>
          {line.title}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flex: 1, flexDirection: "row", alignItems: "center" },
  // two lines and a remark fit a big card
  close: { lineHeight: dimens.setSpText(20) },
  left: { flexGrow: 1, flexShrink: 1, paddingVertical: scaleHeight(4) },
  // gives way to the left texts until a few letters are left; a text that loses a thousandth of a pixel is cut already
  title: { flexShrink: 1e5, minWidth: scale(64), marginLeft: scale(8), textAlign: "right" },
});
