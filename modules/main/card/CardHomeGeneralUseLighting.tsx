/*
 * Draws a lighting scene as a card of half a line that acts as a switch. The state in the data
 * decides the colours, the text and the picture, and also which value a press asks for. The card
 * doesn't turn itself over: it looks the same until the caller hands in data with another state.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import type { LightingScene } from "../cloud";
import { Press } from "../Press";
import { colors, dimens, images, scale, scaleHeight, strings } from "../resource";
import { HALF_LINE } from "../Section";
import { EditCorner } from "./EditCorner";

interface CardHomeGeneralUseLightingProps {
  ref?: React.Ref<View>;
  data: LightingScene;
  /** Gets what the user wants: 1 to switch it on, 0 off. */
  onPressed: (value: 0 | 1) => void;
  /**
   * Without it the corner for editing isn't drawn.
   */
  onEditPressed?: () => void;
}

/** A lighting scene, and whether it shines. */
export function CardHomeGeneralUseLighting({ ref, data, onPressed, onEditPressed }: CardHomeGeneralUseLightingProps) {
  // The two pictures count as a pair: if either address is missing, the default picture stands for
  // both states.
  const { name, onOffState, onIcon, offIcon } = data;
  // Exactly "ON" counts as on. Any other value, or none, is drawn as off, and a press then asks
  // for 1.
  const isOn = onOffState === "ON";
  // The corner for editing stands beside the touch area, not within it, so that it has a press of
  // its own and doesn't switch the scene.
  return (
    <View ref={ref} style={[styles.card, !isOn && styles.off]}>
      <Press
        accessibilityRole="switch"
        accessibilityLabel={name}
        aria-checked={isOn}
        onPress={() => onPressed(isOn ? 0 : 1)}
        style={styles.body}
      >
        <Text numberOfLines={1} style={[styles.name, !isOn && styles.nameOff]}>
          {name}
        </Text>
        <Text style={[styles.state, !isOn && styles.stateOff]}>
          {isOn ? strings.familyMain.on : strings.familyMain.off}
        </Text>
        <Image
          source={onIcon && offIcon ? { uri: isOn ? onIcon : offIcon } : images.default()}
          style={styles.picture}
        />
      </Press>
      {onEditPressed && <EditCorner name={name} icon={images.homeIntoIconGray()} onPress={onEditPressed} />}
    </View>
  );
}

/** Dimmed as they are, letters would be lost on the grey: a shadow no wider than they are gives them body. */
const readable = {
  textShadowColor: "rgba(23, 28, 38, 0.75)",
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: 0.5,
};
/**
 * The styles for off come after the basic ones in each array and override their colours. The card
 * clips its content, as the darker colour of a pressed body would otherwise fill the rounded
 * corners.
 */
const styles = StyleSheet.create({
  card: {
    width: HALF_LINE,
    height: scaleHeight(118),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
    overflow: "hidden",
  },
  off: { backgroundColor: colors.cardLightOffBg },
  body: { flex: 1, padding: scale(14) },
  name: {
    maxWidth: scale(120),
    fontSize: dimens.fontSize16,
    lineHeight: dimens.setSpText(22),
    color: colors.colorFontMain,
  },
  nameOff: { ...readable, color: colors.cardLightOffTitle },
  state: { marginTop: scale(2), fontSize: dimens.fontSize12, lineHeight: dimens.setSpText(18), color: colors.textOn },
  stateOff: { ...readable, color: colors.cardLightOffText },
  picture: { position: "absolute", right: scale(12), bottom: scale(12), width: scale(44), height: scale(44) },
});
