/*
 * Draws a row of options on a control card that scrolls sideways, and marks the one at the current
 * index. It keeps no state: a press goes up to the owner with the option and its position, and the
 * mark moves when the owner passes another index.
 */
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import type { AirConditionOption } from "../constants";
import { ControlCard, type ControlCardProps } from "./ControlCard";

interface MonitorItemProps extends ControlCardProps {
  childData?: readonly AirConditionOption[];
  /**
   * Counted from 0, and 0 when left out. An index that no option has, such as -1, marks none.
   */
  currentIndex?: number;
  /** Also for the current entry. */
  onPressEvent: (option: AirConditionOption, position: number) => void;
}

/** A row of modes or wind speeds, of which one is current. */
export function MonitorItem({ childData = [], currentIndex = 0, onPressEvent, ...card }: MonitorItemProps) {
  return (
    <ControlCard {...card}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {childData.map((option, position) => (
          <Choice
            key={position}
            option={option}
            isCurrent={position === currentIndex}
            onPress={() => onPressEvent(option, position)}
          />
        ))}
      </ScrollView>
    </ControlCard>
  );
}

interface ChoiceProps {
  option: AirConditionOption;
  isCurrent: boolean;
  onPress: () => void;
}

function Choice({ option, isCurrent, onPress }: ChoiceProps) {
  const icon = isCurrent ? option.imageOnUrl : option.imageOffUrl;
  // A string is taken as an address, and an empty one gives no picture. Anything else is used as
  // it stands, but only for an option with `isLocal`. Without a source the holder stays as a bare
  // circle, so the labels keep their line.
  const source = typeof icon === "string" ? icon && { uri: icon } : option.isLocal && icon;
  return (
    <TouchableOpacity accessibilityRole="radio" aria-checked={isCurrent} onPress={onPress} style={styles.choice}>
      <View style={[styles.holder, isCurrent && styles.lit]}>
        {source ? <Image source={source} style={styles.icon} /> : null}
      </View>
      <Text numberOfLines={1} style={[styles.label, isCurrent && styles.litLabel]}>
        {option.title}
      </Text>
    </TouchableOpacity>
  );
}

/**
 * `flexGrow` stretches a short row to the card's width, which gives `space-around` room to spread
 * the choices. A longer row outgrows the card and scrolls.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 1, justifyContent: "space-around", paddingTop: scale(12) },
  // four fit, and a fifth shows its edge
  choice: { width: scale(74), alignItems: "center", rowGap: scale(6) },
  holder: {
    width: scale(46),
    height: scale(46),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(23),
    borderWidth: 1,
    borderColor: colors.colorBorder,
  },
  lit: { backgroundColor: colors.colorTheme, borderColor: colors.colorTheme },
  icon: { width: scale(24), height: scale(24) },
  label: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  litLabel: { color: colors.colorTheme },
});
