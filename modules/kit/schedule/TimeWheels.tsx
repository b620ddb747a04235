import * as React from "react";
import { StyleSheet, View } from "react-native";
import { scale } from "../../base/resource/dimens";
import { TwoWheel } from "../../base/widget/wheel/TwoWheel";
import type { HourAndMinute } from "./times";

interface TimeWheelsProps {
  /** Where the wheels open; not the time that they have reported since. */
  start: HourAndMinute;
  onChange: (time: HourAndMinute) => void;
}

/** The hour and minute wheels, as wide as a card. */
export const TimeWheels = ({ start, onChange }: TimeWheelsProps) => (
  <View style={styles.card}>
    <TwoWheel initLeftIndex={start.hour} initRightIndex={start.min} onChange={(hour, min) => onChange({ hour, min })} />
  </View>
);

const styles = StyleSheet.create({ card: { width: scale(343), alignSelf: "center" } });
