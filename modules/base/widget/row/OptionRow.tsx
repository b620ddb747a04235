import * as React from "react";
import { images } from "../../resource/images";
import { CardTick, type CardTickProps } from "./CardTick";

interface OptionRowProps extends Pick<CardTickProps, "size" | "leftIcon" | "leftIconStyle"> {
  name: string;
  isTicked: boolean;
  onPress: () => void;
}

/** A row of a `CardGroup` that shows a plain tick while it is chosen, and nothing otherwise. */
export const OptionRow = ({ name, isTicked, onPress, ...look }: OptionRowProps) => (
  <CardTick
    {...look}
    leftTitle={name}
    isTick={isTicked}
    hiddenCircle
    rightIcon={images.tickIcon()}
    onPressEvent={onPress}
  />
);
