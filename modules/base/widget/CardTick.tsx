/*
 * Adds a tick, and before it an optional button, to what CardBase offers. The state comes from
 * isChosen alone: true draws the tick, false the empty circle unless that is hidden, and undefined
 * draws neither. The card keeps no state of its own, so its owner must pass a new isTick to change
 * the picture.
 */
import * as React from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from "react-native";
import { colors } from "../resource/colors";
import { dimens } from "../resource/dimens";
import { images } from "../resource/images";
import { CardBase, type CardBaseProps } from "./CardBase";
import { PillButton } from "./PillButton";

export interface CardTickProps extends CardBaseProps {
  /** Shown while ticked. */
  rightIcon?: ImageSourcePropType;
  /**
   * Applies to the empty circle too, whereas rightIcon replaces the tick alone.
   */
  rightIconStyle?: StyleProp<ImageStyle>;
  /** The card can't be chosen. */
  hiddenRightIcon?: boolean;
  isTick?: boolean;
  /** Nothing stands in place of the tick while the card isn't chosen: for lists in which one card always is. */
  hiddenCircle?: boolean;
  /** Title of a button before the tick. */
  buttonText?: string;
  buttonTextStyle?: StyleProp<TextStyle>;
  /**
   * Comes after the card's own button style and so wins over it, as with the white background in
   * DeviceChoice.
   */
  buttonViewStyle?: StyleProp<ViewStyle>;
  buttonOnPressEvent?: () => void;
}

export class CardTick extends CardBase<CardTickProps> {
  /**
   * A card given no isTick counts as ticked, and hiddenRightIcon outweighs isTick.
   */
  protected override isChosen() {
    const { hiddenRightIcon, isTick = true } = this.props;
    return hiddenRightIcon ? undefined : isTick;
  }

  override customComponent() {
    const { rightIcon, rightIconStyle, hiddenCircle } = this.props;
    const { buttonText, buttonTextStyle, buttonViewStyle, buttonOnPressEvent } = this.props;
    const isChosen = this.isChosen();
    return (
      <>
        {buttonText && (
          <PillButton
            title={buttonText}
            onPress={() => buttonOnPressEvent?.()}
            style={[styles.button, buttonViewStyle]}
            textStyle={buttonTextStyle}
          />
        )}
        {isChosen !== undefined && (isChosen || !hiddenCircle) && (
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
const styles = StyleSheet.create({
  button: { marginLeft: scale(8), backgroundColor: colors.colorBackground },
  tick: { width: scale(24), height: scale(24), marginLeft: scale(10) },
});
