/*
 * Draws a centred button with an optional icon before its title, inside a box that takes the outer
 * style. The variants pass their looks in as styles, which are laid over the defaults here. The
 * button sets no width of its own, so that is left to the styles passed in.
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
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { reachOf } from "../touch/reach";

export interface WideButtonProps {
  viewStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Icon before the title. */
  imageSrc?: ImageSourcePropType;
  imageStyle?: StyleProp<ImageStyle>;
  /**
   * Counts as true when left out; false disables the touchable but doesn't change the look, which
   * is up to the variants.
   */
  isCanClick?: boolean;
  onPressEvent?: () => void;
  /** Opacity under the finger. */
  activeOpacity?: number;
}

/** The button behind `BigButton`, `BigWhiteButton` and `BigCardButton`, which give it their looks. */
export function WideButton(props: WideButtonProps) {
  const { isCanClick = true, activeOpacity = 0.5, onPressEvent, buttonStyle } = props;
  // The style may be a nested list with gaps, as the variants pass it, so it is flattened to find
  // the height that wins. The touch area is worked out from that height; one that is missing or a
  // text such as "50%" falls back to HEIGHT.
  const height = StyleSheet.flatten(buttonStyle)?.height;
  return (
    <View style={[styles.box, props.viewStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={!isCanClick}
        activeOpacity={activeOpacity}
        hitSlop={reachOf(typeof height === "number" ? height : HEIGHT)}
        onPress={() => onPressEvent?.()}
        style={[styles.button, buttonStyle]}
      >
        {props.imageSrc && <Image source={props.imageSrc} style={[styles.image, props.imageStyle]} />}
        <Text numberOfLines={1} style={[styles.title, props.titleStyle]}>
          {props.title}
        </Text>
      </TouchableOpacity>
    </View>
  );
}

/**
 * Must stand before the styles, which read it while the module loads.
 */
const HEIGHT = scaleHeight(50);
const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center" },
  button: { height: HEIGHT, flexDirection: "row", alignItems: "center", justifyContent: "center" },
  image: { width: scale(16), height: scale(16), marginRight: scale(8) },
  title: { flexShrink: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
