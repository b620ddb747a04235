/*
 * Draws the guide for a lock that is made known by a code: the characters stand in a dashed frame,
 * and the tips follow as plain lines. The code comes from the store, which asks for a new one on
 * focus, so the frame is blank until the cloud has answered.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { colors, dimens, scale } from "../resource";
import { BaseDeviceGuidePage } from "../road/BaseDeviceGuidePage";
import type { CodeMeshFyDeviceGuideStore } from "./CodeMeshFyDeviceGuideStore";

/** Shows the code that makes the lock known. */
export class CodeMeshFyDeviceGuidePage extends BaseDeviceGuidePage<CodeMeshFyDeviceGuideStore> {
  protected override readonly pictureSize = 190;

  /**
   * Runs again on each return to the page, and the store then unticks the box, asks for another
   * code and scans anew. Without a road there is no product to ask a code for.
   */
  override onFocus(): void {
    if (this.road) this.store.focus();
  }

  protected override renderContentOne(): React.ReactNode {
    // The label parts the characters with spaces, "K 7 Q", so that a screen reader spells them
    // out.
    const characters = this.store.verifyCode.split("");
    return (
      <View accessible aria-live="polite" accessibilityLabel={characters.join(" ")} style={styles.frame}>
        {characters.map((character, i) => (
          <Text key={i} style={styles.character}>
            {character}
          </Text>
        ))}
      </View>
    );
  }

  protected override renderTips(lines: string[]): React.ReactNode {
    return lines.map((line, i) => (
      <Text key={i} style={styles.line}>
        {line}
      </Text>
    ));
  }
}

/**
 * Six characters of 40 take 240 of the frame's 311. Seven still fit with 280, eight would need
 * 320.
 */
const styles = StyleSheet.create({
  frame: {
    width: scale(311),
    height: scale(76),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    marginTop: scale(24),
    marginBottom: scale(8),
    borderWidth: scale(1),
    borderStyle: "dashed",
    borderRadius: dimens.borderRadius,
    borderColor: colors.borderLightColor,
  },
  character: {
    width: scale(40),
    textAlign: "center",
    fontSize: dimens.fontSize36,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  line: {
    alignSelf: "stretch",
    marginTop: scale(8),
    fontSize: dimens.fontSize14,
    lineHeight: dimens.setSpText(22),
    color: colors.colorFontSubMain,
  },
});
