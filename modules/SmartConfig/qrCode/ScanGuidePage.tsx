/*
 * Draws one step of the catalogue's instructions and leads on to the connect page. It changes
 * nothing in the store: what it shows is read from the road's `categoryInfo`, and its button opens
 * the road's `connectDevicePage`. Opening that page is what starts the adding, so the user can
 * take any time here.
 */
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text } from "react-native";
import { linesOf } from "../product";
import { colors, dimens, scale, strings } from "../resource";
import { BottomButtons } from "../road/BottomButtons";
import { RoadPage } from "../road/RoadPage";
import type { RoadStore } from "../road/RoadStore";

/** Shows how to hold the phone before the device, while there is no QR code yet that would run out of time. */
export class ScanGuidePage extends RoadPage<RoadStore> {
  protected override readonly pageTitle = strings.connectDevicePage.scanQrCode;

  protected override renderStep(): React.ReactNode {
    // Only the first net model counts, and of its steps only the first is shown. A product without
    // one gets an empty page, as a link missing anywhere in this chain gives `undefined`.
    const step = this.road.categoryInfo.netModels?.[0]?.steps?.[0];
    if (!step) return null;
    return (
      <>
        <ScrollView contentContainerStyle={styles.guide}>
          <Text accessibilityRole="header" style={styles.headline}>
            {step.stepName}
          </Text>
          <Text style={styles.line}>{linesOf(step.messages)[0]}</Text>
          <Image source={{ uri: step.image }} resizeMode="contain" style={styles.picture} />
        </ScrollView>
        <BottomButtons
          buttons={[
            { text: strings.next, onPress: () => this.goOn(this.road.pageConfig.connectDevicePage), look: "filled" },
          ]}
        />
      </>
    );
  }
}

/**
 * The picture has a fixed height and is fitted into it whole, so its proportions don't shift the
 * layout.
 */
const styles = StyleSheet.create({
  guide: { alignItems: "center", paddingTop: scale(24) },
  headline: { fontSize: dimens.fontSize20, fontWeight: "bold", textAlign: "center", color: colors.colorFontMain },
  line: {
    marginTop: scale(12),
    marginHorizontal: scale(32),
    fontSize: dimens.fontSize16,
    lineHeight: dimens.setSpText(24),
    textAlign: "center",
    color: colors.colorFontSubMain,
  },
  picture: { width: dimens.screenWidth, height: scale(189), marginTop: scale(32) },
});
