/*
 * Lays out a bar of three parts, in which the middle takes the width that the sides leave. Each
 * part is either a node from the caller or a default one drawn from the same props. The default
 * sides share one width, which keeps the title centred, and hiding a side changes that balance.
 */
import * as React from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { images } from "../../resource/images";

export interface NavigationBarProps {
  /** Draws nothing and takes no height. */
  hidden?: boolean;
  /** In place of the whole left part; `titleComponent` and `rightComponent` likewise. */
  LeftComponent?: React.ReactNode;
  titleComponent?: React.ReactNode;
  rightComponent?: React.ReactNode;
  navigationContainerStyle?: StyleProp<ViewStyle>;
  /** Width of both touch areas; widen it for a longer right text, so that the title stays in the middle. */
  leftRightWidth?: number;
  /** An empty box stands in place of the arrow. */
  hiddenLeft?: boolean;
  leftContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Without a handler the arrow can still be pressed, and nothing happens.
   */
  onLeftPress?: () => void;
  leftImageSrc?: ImageSourcePropType;
  leftImageStyle?: StyleProp<ImageStyle>;
  leftText?: string;
  leftTextStyle?: StyleProp<TextStyle>;
  /**
   * Without this the middle is a plain view and `onMiddlePress` is never called.
   */
  middleCanClick?: boolean;
  middleContainerStyle?: StyleProp<ViewStyle>;
  onMiddlePress?: () => void;
  middleImageSrc?: ImageSourcePropType;
  middleImageStyle?: StyleProp<ImageStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Nothing stands in its place. */
  hiddenRight?: boolean;
  rightContainerStyle?: StyleProp<ViewStyle>;
  onRightPress?: () => void;
  rightImageSrc?: ImageSourcePropType;
  rightImageStyle?: StyleProp<ImageStyle>;
  rightText?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  /** What a screen reader says of a right part that shows a picture alone. */
  rightLabel?: string;
}

const BACK = "返回";
const MORE = "更多";

export function NavigationBar(props: NavigationBarProps): React.ReactNode {
  if (props.hidden) return null;
  // Null counts as not given, so it brings the default part back. To leave a side out, use
  // `hiddenLeft` or `hiddenRight`.
  return (
    <View style={[styles.bar, props.navigationContainerStyle]}>
      {props.LeftComponent ?? <Left {...props} />}
      {props.titleComponent ?? <Middle {...props} />}
      {props.rightComponent ?? <Right {...props} />}
    </View>
  );
}

/**
 * Left out, the width is 44 before scaling; a 0 passed on purpose gives 36, not a side without
 * width.
 */
const sideWidth = ({ leftRightWidth = scale(44) }: NavigationBarProps) => leftRightWidth || scale(36);

function Left(props: NavigationBarProps) {
  // This box keeps its own width of 36, whatever `leftRightWidth` says.
  if (props.hiddenLeft) return <View style={styles.noLeft} />;
  // The width comes last in the style, so `leftContainerStyle` can't change it and put the title
  // off centre. Words beside the arrow also become what a screen reader says.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={props.leftText || BACK}
      style={[styles.left, props.leftContainerStyle, { width: sideWidth(props) }]}
      onPress={() => props.onLeftPress?.()}
    >
      <Image source={props.leftImageSrc ?? images.backIcon()} style={[styles.icon, props.leftImageStyle]} />
      {!!props.leftText && <Text style={[styles.leftText, props.leftTextStyle]}>{props.leftText}</Text>}
    </TouchableOpacity>
  );
}

function Middle({ title, middleImageSrc, middleCanClick, onMiddlePress, ...props }: NavigationBarProps) {
  // The `!!` turns an empty title into false, so that no bare string ends up in a view. In a
  // pressable middle the title gives up its header role, since the whole part is announced as a
  // button.
  const content = (
    <>
      {middleImageSrc && <Image source={middleImageSrc} style={props.middleImageStyle} />}
      {!!title && (
        <Text
          accessibilityRole={middleCanClick ? undefined : "header"}
          numberOfLines={1}
          style={[styles.title, props.titleStyle]}
        >
          {title}
        </Text>
      )}
    </>
  );
  const style = [styles.middle, props.middleContainerStyle];
  if (!middleCanClick) return <View style={style}>{content}</View>;
  return (
    <TouchableOpacity accessibilityRole="button" style={style} onPress={() => onMiddlePress?.()}>
      {content}
    </TouchableOpacity>
  );
}

function Right({ rightText, rightImageSrc, onRightPress, ...props }: NavigationBarProps) {
  // Here no box stays behind, so the middle grows to the right edge: with a left side of 44 its
  // centre moves right by 22, before scaling.
  if (props.hiddenRight) return null;
  // With neither text nor picture the area stays, because its width balances the left side, but
  // screen readers and keyboard focus pass it by. A tap on it still calls `onRightPress`.
  const isEmpty = !rightText && !rightImageSrc;
  // `rightLabel` wins over the visible text as the spoken name; with neither of them it is the
  // general word for more.
  return (
    <TouchableOpacity
      accessible={!isEmpty}
      focusable={!isEmpty}
      accessibilityRole={isEmpty ? undefined : "button"}
      accessibilityLabel={isEmpty ? undefined : (props.rightLabel ?? (rightText || MORE))}
      style={[styles.right, props.rightContainerStyle, { width: sideWidth(props) }]}
      onPress={() => onRightPress?.()}
    >
      {rightImageSrc && <Image source={rightImageSrc} style={[styles.icon, props.rightImageStyle]} />}
      {!!rightText && (
        <Text style={[styles.rightText, !rightImageSrc && styles.roomy, props.rightTextStyle]}>{rightText}</Text>
      )}
    </TouchableOpacity>
  );
}

/**
 * At the default width the right side has 44 - 12 = 32 for its content, and `roomy` lets a text
 * without a picture reach 8 further left, which makes 40. The title gets 375 - 2 * 44 - 2 * 20 =
 * 247, all before scaling, and is cut to one line beyond that.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", width: scale(375), height: scale(44) },
  noLeft: { width: scale(36), height: scale(44) },
  left: { height: scale(44), paddingLeft: scale(12), flexDirection: "row", alignItems: "center" },
  leftText: { color: colors.colorFontMain },
  middle: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: scale(20),
  },
  right: {
    height: scale(44),
    paddingRight: scale(12),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
  },
  icon: { width: scale(24), height: scale(24) },
  // not a font size of `dimens`: the system's text size still enlarges titles
  title: { flexShrink: 1, fontSize: scale(18), color: colors.colorFontMain },
  rightText: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  // two characters fill the touch area exactly, and a phone that rounds its font up would break the line between them
  roomy: { marginLeft: -scale(8) },
});
