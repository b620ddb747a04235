import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../resource/colors";
import { scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { CardTick } from "../row/CardTick";

interface DeviceChoiceProps {
  width: number;
  /** Address of the device's picture. */
  picture?: string;
  name?: string;
  room?: string;
  isChosen: boolean;
  /** Its tick is grey, and a tap does nothing. */
  isLocked?: boolean;
  /** It belongs to the entry above it. */
  isInset?: boolean;
  /** A line below it sets it apart from the next. */
  borderBottom?: boolean;
  onChoose?: () => void;
  buttonText?: string;
  onButton?: () => void;
}

/** A device as every chooser shows it. Its button, if it has a text, makes the device show itself. */
export const DeviceChoice = ({
  width,
  picture,
  name,
  room,
  isChosen,
  borderBottom = true,
  ...rest
}: DeviceChoiceProps) => (
  <CardTick
    size="big"
    borderBottom={borderBottom}
    viewStyle={[styles.card, rest.isInset && styles.inset, { width }]}
    leftIcon={picture ? { uri: picture } : images.default()}
    leftTitle={name}
    leftTitleStyle={styles.name}
    leftTitleLines={2}
    leftRemarkText={room}
    isTick={isChosen}
    rightIcon={rest.isLocked ? images.icon_unsel() : undefined}
    onPressEvent={rest.isLocked ? undefined : () => rest.onChoose?.()}
    buttonText={rest.buttonText}
    buttonViewStyle={styles.button}
    buttonOnPressEvent={rest.onButton}
  />
);

const styles = StyleSheet.create({
  card: { borderRadius: 0, backgroundColor: colors.colorBackground },
  inset: { paddingLeft: scale(32) },
  name: { fontWeight: "bold" },
  button: { backgroundColor: colors.white },
});
