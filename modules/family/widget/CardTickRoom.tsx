import * as React from "react";
import type { StyleProp, ViewStyle } from "react-native";
import { CardTick, type CardTickProps } from "../../base/widget/row/CardTick";
import { IconButton } from "../../base/widget/button/IconButton";

interface CardTickRoomProps extends CardTickProps {
  /** The touch area of the icon. */
  rightViewStyle?: StyleProp<ViewStyle>;
  rightIconOnPressEvent?: () => void;
  /** What the icon does. */
  rightIconLabel: string;
}

/** A card whose icon at the end is a button of its own. */
export class CardTickRoom extends CardTick<CardTickRoomProps> {
  /** The card itself can't be ticked. */
  protected override isChosen() {
    return undefined;
  }

  protected override renderRightIcon() {
    const { rightIconLabel, rightIconStyle, rightViewStyle, rightIconOnPressEvent } = this.props;
    return (
      <IconButton
        label={rightIconLabel}
        icon={this.rightIcon}
        onPress={() => rightIconOnPressEvent?.()}
        style={rightViewStyle}
        iconStyle={rightIconStyle}
      />
    );
  }
}
