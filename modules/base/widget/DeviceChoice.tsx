import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../resource/colors";
import { CardTick } from "./CardTick";

interface DeviceChoiceProps {
  width: number;
  /** Address of the device's picture. */
  picture?: string;
  name?: string;
  room?: string;
  isChosen: boolean;
  onChoose?: () => void;
  buttonText?: string;
  onButton?: () => void;
}

/** A device as every chooser shows it. Its button, if it has a text, makes the device show itself. */
export const DeviceChoice = ({ width, picture, name, room, isChosen, ...rest }: DeviceChoiceProps) => (
  <CardTick
    size="big"
    borderBottom
    viewStyle={[styles.card, { width }]}
    leftIcon={{ uri: picture }}
    leftTitle={name}
    leftTitleStyle={styles.name}
    leftRemarkText={room}
    isTick={isChosen}
    onPressEvent={() => rest.onChoose?.()}
    buttonText={rest.buttonText}
    buttonViewStyle={styles.button}
    buttonOnPressEvent={rest.onButton}
  />
);

const styles = StyleSheet.create({
  card: { borderRadius: 0, backgroundColor: colors.colorBackground },
  name: { fontWeight: "bold" },
  button: { backgroundColor: colors.white },
});
