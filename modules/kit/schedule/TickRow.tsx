import * as React from "react";
import { images } from "../../base/resource/images";
import { CardTick, type CardTickProps } from "../../base/widget/row/CardTick";

interface TickRowProps extends Pick<CardTickProps, "size" | "leftIcon" | "leftIconStyle"> {
  name: string;
  isTicked: boolean;
  onPress: () => void;
}

/** A row of a `CardGroup` that shows a plain tick while it is chosen, and nothing otherwise. */
export const TickRow = ({ name, isTicked, onPress, ...look }: TickRowProps) => (
  <CardTick
    {...look}
    leftTitle={name}
    isTick={isTicked}
    hiddenCircle
    rightIcon={images.tickIcon()}
    onPressEvent={onPress}
  />
);
