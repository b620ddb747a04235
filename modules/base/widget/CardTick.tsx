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
  type ViewStyle,
} from "react-native";
import { colors } from "../resource/colors";
import { dimens } from "../resource/dimens";
import { images } from "../resource/images";
import { CardBase, type CardBaseProps } from "./CardBase";

export interface CardTickProps extends CardBaseProps {
  /** Shown while ticked. */
  rightIcon?: ImageSourcePropType;
  rightIconStyle?: StyleProp<ImageStyle>;
  /** The card can't be chosen. */
  hiddenRightIcon?: boolean;
  isTick?: boolean;
  /** Title of a button before the tick. */
  buttonText?: string;
  buttonTextStyle?: StyleProp<TextStyle>;
  buttonViewStyle?: StyleProp<ViewStyle>;
  buttonOnPressEvent?: () => void;
}

export class CardTick extends CardBase<CardTickProps> {
  protected override isChosen() {
    const { hiddenRightIcon, isTick = true } = this.props;
    return hiddenRightIcon ? undefined : isTick;
  }

  override customComponent() {
    const { rightIcon, rightIconStyle, buttonText, buttonTextStyle, buttonViewStyle, buttonOnPressEvent } = this.props;
    const isChosen = this.isChosen();
    return (
      <>
        {Boolean(buttonText) && (
          <TouchableOpacity
            accessibilityRole="button"
            hitSlop={buttonReach}
            onPress={() => buttonOnPressEvent?.()}
            style={[styles.button, buttonViewStyle]}
          >
            <Text style={[styles.buttonText, buttonTextStyle]}>{buttonText}</Text>
          </TouchableOpacity>
        )}
        {isChosen !== undefined && (
          <Image
            source={isChosen ? (rightIcon ?? images.agreeSelectIcon()) : images.agreeUnSelectIcon()}
            style={[styles.tick, rightIconStyle]}
          />
        )}
      </>
    );
  }
}

const { scale } = dimens;
const buttonReach = { top: 8, bottom: 8 };
const styles = StyleSheet.create({
  button: {
    height: scale(30),
    alignItems: "center",
    justifyContent: "center",
    marginLeft: scale(8),
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: scale(15),
    backgroundColor: colors.colorBackground,
  },
  buttonText: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  tick: { width: scale(24), height: scale(24), marginLeft: scale(10) },
});
