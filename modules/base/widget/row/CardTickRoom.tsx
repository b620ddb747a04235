import * as React from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { IconButton } from "../button/IconButton";
import { CardTick, type CardTickProps } from "./CardTick";

interface CardTickRoomProps extends CardTickProps {
  /** What the icon does. */
  rightIconLabel: string;
  /** In design units. */
  rightIconSize?: number;
  rightViewStyle?: StyleProp<ViewStyle>;
  rightIconOnPressEvent: () => void;
}

/** A card whose icon at the end is a button of its own. The card itself can't be ticked. */
export class CardTickRoom extends CardTick<CardTickRoomProps> {
  protected override isChosen() {
    return undefined;
  }

  protected override renderRightIcon() {
    const { rightIconLabel, rightIconSize, rightViewStyle, rightIconOnPressEvent } = this.props;
    return (
      <View style={rightViewStyle}>
        <IconButton label={rightIconLabel} icon={this.rightIcon} size={rightIconSize} onPress={rightIconOnPressEvent} />
      </View>
    );
  }
}
