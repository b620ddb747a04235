/*
 * Draws a card of command buttons with a picture and a name each. `CurtainButtons` turns its fixed
 * commands into a list and hands that to `CommandRow`, which draws whatever list it gets. Nothing
 * is sent or remembered here: a press runs the callback that came with its button.
 */
import * as React from "react";
import { Image, type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import type { CurtainCommand } from "./properties";
import { images } from "./resource/images";

/**
 * This order is the order on the card, from left to right.
 */
const COMMANDS = ["open", "pause", "close"] as const;
/**
 * These are functions, called at each drawing. A new command needs an entry here, or its button
 * fails to draw.
 */
const COMMAND_PICTURES = { open: images.curtainOpen, pause: images.curtainPause, close: images.curtainClose };

interface CurtainButtonsProps {
  /** What stands under each button. */
  names: Record<CurtainCommand, string>;
  onPress: (command: CurtainCommand) => void;
  style?: StyleProp<ViewStyle>;
}

/** Open, pause and close, side by side on a card. */
export const CurtainButtons = ({ names, onPress, style }: CurtainButtonsProps) => (
  <CommandRow
    buttons={COMMANDS.map((command) => ({ name: names[command], command, onPress: () => onPress(command) }))}
    style={style}
  />
);

interface CommandRowProps extends Pick<CurtainButtonsProps, "style"> {
  /**
   * Buttons are keyed by position, so a command may occur twice in one list.
   */
  buttons: readonly { name: string; command: CurtainCommand; onPress: () => void }[];
}

/** The same card for any list of commands. */
export const CommandRow = ({ buttons, style }: CommandRowProps) => (
  <View style={[styles.card, style]}>
    {buttons.map(({ name, command, onPress }, position) => (
      <TouchableOpacity key={position} accessibilityRole="button" onPress={() => onPress()} style={styles.button}>
        <Image source={COMMAND_PICTURES[command]()} style={styles.picture} />
        <Text style={styles.name}>{name}</Text>
      </TouchableOpacity>
    ))}
  </View>
);

/**
 * With `flex: 1` the buttons share the card's width equally, however many there are.
 */
const styles = StyleSheet.create({
  card: {
    width: scale(343),
    flexDirection: "row",
    alignSelf: "center",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  button: { flex: 1, alignItems: "center", gap: scale(6), paddingVertical: scale(14) },
  picture: { width: scale(52), height: scale(52) },
  name: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
});
