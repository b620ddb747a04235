/*
 * Ends a row with a tick while it is chosen and with nothing otherwise. The choice is the parent's
 * to keep, through `hiddenRightIcon`.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp, StyleSheet } from "react-native";
import { scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { RowBase, type RowBaseProps } from "./RowBase";

interface RowTickProps extends RowBaseProps {
  rightIcon?: ImageSourcePropType;
  rightIconStyle?: StyleProp<ImageStyle>;
  /** The row isn't chosen. */
  hiddenRightIcon?: boolean;
}

export function RowTick(props: RowTickProps) {
  const { hiddenRightIcon, rightIcon, rightIconStyle } = props;
  // `isChosen` is a boolean here, never undefined, so the row is always announced as a tick box,
  // and as ticked when `hiddenRightIcon` is left out.
  return (
    <RowBase {...props} isChosen={!hiddenRightIcon}>
      {!hiddenRightIcon && <Image source={rightIcon ?? images.tickIcon()} style={[styles.tick, rightIconStyle]} />}
    </RowBase>
  );
}

const styles = StyleSheet.create({ tick: { width: scale(24), height: scale(24) } });
