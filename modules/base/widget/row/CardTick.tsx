/*
 * Ends a card with a tick or an empty circle, after an optional button. Whether it is ticked comes
 * from the props, so the parent must pass a new `isTick` after a press. `isChosen` tells screen
 * readers the same state that `rightIcon` turns into a picture. Picking the picture is kept apart
 * from `renderRightIcon`, so a subclass can wrap the same picture differently.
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
import { colors } from "../../resource/colors";
import { scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { CardBase, type CardBaseProps } from "./CardBase";
import { PillButton } from "../button/PillButton";

export interface CardTickProps extends CardBaseProps {
  /** Shown while ticked. */
  rightIcon?: ImageSourcePropType;
  rightIconStyle?: StyleProp<ImageStyle>;
  /** The card can't be chosen. */
  hiddenRightIcon?: boolean;
  isTick?: boolean;
  /** Nothing stands in place of the tick while the card isn't chosen: for lists in which one card always is. */
  hiddenCircle?: boolean;
  /** Title of a button before the tick. */
  buttonText?: string;
  buttonTextStyle?: StyleProp<TextStyle>;
  buttonViewStyle?: StyleProp<ViewStyle>;
  buttonOnPressEvent?: () => void;
}

export class CardTick<Props extends CardTickProps = CardTickProps> extends CardBase<Props> {
  protected override isChosen() {
    // A card without `isTick` counts as ticked, and the same default stands in each method that
    // reads it.
    const { hiddenRightIcon, isTick = true } = this.props;
    return hiddenRightIcon ? undefined : isTick;
  }

  override customComponent() {
    const { hiddenRightIcon, isTick = true, hiddenCircle } = this.props;
    const { buttonText, buttonTextStyle, buttonViewStyle, buttonOnPressEvent } = this.props;
    // The button doesn't depend on `hiddenRightIcon`. With `isTick` false, `hiddenCircle` leaves
    // the end empty; without it the circle is drawn.
    return (
      <>
        {!!buttonText && (
          <PillButton
            title={buttonText}
            onPress={() => buttonOnPressEvent?.()}
            style={[styles.button, buttonViewStyle]}
            textStyle={buttonTextStyle}
          />
        )}
        {!hiddenRightIcon && (isTick || !hiddenCircle) && this.renderRightIcon()}
      </>
    );
  }

  protected get rightIcon(): ImageSourcePropType {
    const { rightIcon, isTick = true } = this.props;
    // A custom `rightIcon` replaces only the ticked picture; the unticked one stays the same.
    return isTick ? (rightIcon ?? images.agreeSelectIcon()) : images.agreeUnSelectIcon();
  }

  protected renderRightIcon(): React.ReactNode {
    return <Image source={this.rightIcon} style={[styles.tick, this.props.rightIconStyle]} />;
  }
}

const styles = StyleSheet.create({
  button: { marginLeft: scale(8), backgroundColor: colors.colorBackground },
  tick: { width: scale(24), height: scale(24), marginLeft: scale(10) },
});
