/*
 * Draws the row of one device to which a scene is being pushed: a mark for its state, a line of
 * text and, if the push failed, the reason with buttons to retry or drop the device. The mark
 * follows the device's `configStatus`, while the failure part depends on whether the caller gives
 * a `reason`. The device's own flags then decide which buttons appear. The row sends nothing
 * itself; presses go to the caller.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import type { SceneSinkingDevice } from "../../base/cloud/api/scene";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { PillButton } from "../../base/widget/button/PillButton";
import { Turning } from "../../base/widget/state/Turning";
import { CONFIG_STATUS } from "./PushStatus";

const texts = { retry: "重试", drop: "删除" };

interface PushRowProps {
  device: SceneSinkingDevice;
  /** Its name and its state in words. */
  line: string;
  /** Why it failed. Without it there are no buttons either. */
  reason?: string;
  /** Also where they would fit beside the reason. */
  hasButtonsBelow?: boolean;
  /**
   * Colours the border and the text of the drop button; the retry button keeps the theme colour.
   */
  dropColor?: string;
  onRetry: () => void;
  onDrop: () => void;
}

function Mark({ configStatus }: Pick<SceneSinkingDevice, "configStatus">) {
  // `Number(null)` would be 0, which is `DONE`, so a missing state is turned into NaN. That equals
  // neither constant and ends at the failure mark. A state that comes as text still counts: "-1"
  // becomes -1 and turns the loading mark.
  const state = Number(configStatus ?? NaN);
  if (state === CONFIG_STATUS.SINKING)
    return <Turning source={images.icon_loading()} turnMs={1200} style={styles.mark} />;
  return (
    <Image source={state === CONFIG_STATUS.DONE ? images.icon_success() : images.icon_fail()} style={styles.mark} />
  );
}

/** One device of a push. */
export const PushRow = ({
  device,
  line,
  reason,
  hasButtonsBelow,
  dropColor = PALE_RED,
  onRetry,
  onDrop,
}: PushRowProps) => (
  <View style={styles.row}>
    <Mark configStatus={device.configStatus} />
    <View style={styles.texts}>
      <Text style={styles.line}>{line}</Text>
      {reason !== undefined && (
        <View style={styles.failure}>
          <Text style={[styles.reason, hasButtonsBelow && styles.wholeLine]}>{reason}</Text>
          <View style={styles.buttons}>
            {!!device.canBeRetry && <Outlined title={texts.retry} color={colors.colorTheme} onPress={onRetry} />}
            {!!device.canBeForceDelete && <Outlined title={texts.drop} color={dropColor} onPress={onDrop} />}
          </View>
        </View>
      )}
    </View>
  </View>
);

/**
 * The one colour serves border and text; title and handler pass through to `PillButton` unchanged.
 */
const Outlined = ({ color, ...button }: { title: string; color: string; onPress: () => void }) => (
  <PillButton {...button} style={{ borderWidth: 1, borderColor: color }} textStyle={{ color }} />
);

/**
 * It may stand below `PushRow`, because a default value is worked out when the row is drawn, after
 * the module has loaded.
 */
const PALE_RED = "rgba(254,56,36, 0.5)";
/**
 * `wholeLine` gives the reason the full width, which forces the buttons to wrap below it, and the
 * automatic left margin of `buttons` keeps them at the right edge in either place.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: scale(10), paddingHorizontal: scale(38), paddingVertical: scale(10) },
  mark: { width: scale(20), height: scale(20) },
  texts: { flex: 1 },
  line: { fontSize: dimens.fontSize14, lineHeight: dimens.setSpText(20), color: colors.colorFontMain },
  // a long reason sends the buttons to a line of their own
  failure: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: scale(8), marginTop: scale(6) },
  reason: { flexShrink: 1, fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  wholeLine: { width: "100%" },
  buttons: { flexDirection: "row", gap: scale(10), marginLeft: "auto" },
});
