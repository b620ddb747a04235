import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import { strings } from "../../resource/strings";

const { ota: texts } = strings;
const PROGRESS = "升级进度";

/** How far a device is with its new firmware. */
export function UpgradeProgress({ percent }: { percent: number }) {
  if (percent === 0) return <Text style={styles.state}>{texts.upgrading}</Text>;
  if (percent === 100) return <Text style={styles.state}>{texts.installing}</Text>;
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={PROGRESS}
      aria-valuenow={percent}
      style={styles.progress}
    >
      <View style={styles.bar}>
        <View style={[styles.filled, { width: `${percent}%` }]} />
      </View>
      <Text style={styles.percent}>{`${percent}%`}</Text>
    </View>
  );
}

const { scale } = dimens;
const styles = StyleSheet.create({
  state: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  progress: { flexDirection: "row", alignItems: "center" },
  bar: {
    width: scale(80),
    height: scale(4),
    borderRadius: scale(2),
    backgroundColor: colors.colorBackground,
    overflow: "hidden",
  },
  filled: { height: "100%", borderRadius: scale(2), backgroundColor: colors.colorTheme },
  percent: { width: scale(40), textAlign: "right", fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
