/*
 * Draws two fixed version lines in a scrolling page, with the start button handed over as the
 * page's bar. It reads no store and no route parameter, so it looks the same whatever the device.
 */
import * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scaleHeight } from "../../resource/dimens";
import { strings } from "../../resource/strings";
import { PageScroll } from "../../widget/layout/PageScroll";
import { BigWhiteButton } from "../../widget/button/BigWhiteButton";
import { BasePage } from "../BasePage";

/**
 * The text of a line is also its React key, so two equal texts would clash.
 */
const versions = ["当前版本：1.0.0", "最新版本：1.0.1"];

/** How an upgrade page looks before anything is known of a device. No bundle has a route to it. */
export class OTAInitPage extends BasePage {
  protected override readonly pageTitle = strings.firmware_update;

  override renderContent(): React.ReactNode {
    return (
      <PageScroll bar={<BigWhiteButton title={strings.start_update} />} contentContainerStyle={styles.versions}>
        {versions.map((text) => (
          <Text key={text} style={styles.version}>
            {text}
          </Text>
        ))}
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  versions: { alignItems: "center", paddingTop: scaleHeight(80) },
  version: { marginBottom: dimens.upAndDownSpacing, fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
