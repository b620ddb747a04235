/*
 * Supplies the right ends that rows and cards share: an arrow with an optional red point, and a
 * switch. The callers spread all their props into them, so the names here must not clash with
 * those of the line. Both return their parts for the caller's row to lay out and hold no state.
 */
import * as React from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";
import { scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { CustomSwitch, type CustomSwitchProps, flushRight } from "../input/CustomSwitch";
import type { LineProps } from "./LineLabel";

export interface ArrowEndProps {
  rightIcon?: ImageSourcePropType;
  rightIconStyle?: StyleProp<ImageStyle>;
  showRedPoint?: boolean;
  redPointStyle?: StyleProp<ViewStyle>;
  /**
   * Hides the arrow only; a red point that was asked for still shows.
   */
  hiddenRightRowIcon?: boolean;
}

/** A red point on demand, then the arrow that says that a page follows. */
export function ArrowEnd({ size, ...end }: ArrowEndProps & { size: number }) {
  return (
    <>
      {end.showRedPoint && <View style={[styles.redPoint, end.redPointStyle]} />}
      {!end.hiddenRightRowIcon && (
        <Image
          source={end.rightIcon ?? images.rightRowIcon()}
          style={[{ width: size, height: size }, end.rightIconStyle]}
        />
      )}
    </>
  );
}

export interface SwitchEndProps {
  switchViewStyle?: StyleProp<ViewStyle>;
  switchValue?: CustomSwitchProps["value"];
  switchIsAutoChange?: boolean;
  switchOnPressEvent?: CustomSwitchProps["onPressEvent"];
}

/** A switch that bears the name of its line, unless the line is itself a button of that name. */
export function SwitchEnd(end: SwitchEndProps & LineProps) {
  // The same test by which `LineLabel` makes the line a button, so the two must change together.
  const isButton = Boolean(end.onPressEvent ?? end.onLongPressEvent);
  // `||` lets an empty `leftTitle` give way to `title`: with "" and "Sound" the switch is called
  // "Sound".
  return (
    <CustomSwitch
      accessibilityLabel={isButton ? undefined : end.leftTitle || end.title}
      viewStyle={[flushRight, end.switchViewStyle]}
      value={end.switchValue}
      isAutoChange={end.switchIsAutoChange}
      onPressEvent={end.switchOnPressEvent}
    />
  );
}

const styles = StyleSheet.create({
  redPoint: {
    width: scale(8),
    height: scale(8),
    marginLeft: scale(4),
    borderRadius: scale(4),
    backgroundColor: colors.red,
  },
});
