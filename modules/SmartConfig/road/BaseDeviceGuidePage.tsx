/*
 * Draws the guide step: the picture and lines of the product's first net model, a checkbox, and a
 * button that leads on once the box is ticked. The tick lives in the store: a press on the box
 * writes it there, and the value read while rendering decides both the box's icon and whether the
 * button works. Subclasses change the content through the three hooks or `pictureSize`; checkbox
 * and button stay outside the scrolled part, so long texts can't push them away.
 */
import * as React from "react";
import { Image, ScrollView, StyleSheet, Text } from "react-native";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { linesOf } from "../product";
import { colors, dimens, images, scale, scaleHeight, strings } from "../resource";
import type { BaseDeviceGuideStore } from "./BaseDeviceGuideStore";
import { BottomButtons } from "./BottomButtons";
import { RoadPage } from "./RoadPage";

/** Shows how to make a device ready to be added. */
export class BaseDeviceGuidePage<Store extends BaseDeviceGuideStore = BaseDeviceGuideStore> extends RoadPage<Store> {
  /**
   * A key of `StoreConfig`; the road's entry under it names this page's store, such as
   * "MeshDeviceGuideStore".
   */
  protected override readonly role = "deviceGuideStore";
  /** In design units. */
  protected readonly pictureSize: number = 260;

  protected override renderStep(): React.ReactNode {
    // The first net model is also the one whose net type `productRoadOf` looks up. A missing or an
    // empty list both give undefined here, and the step then draws nothing.
    const [netModel] = this.road.categoryInfo.netModels ?? [];
    if (!netModel) return null;
    const { hasChecked } = this.store;
    // smaller on a low screen, which leaves room for the lines
    const size = Math.min(scale(this.pictureSize), scaleHeight(this.pictureSize));
    return (
      <>
        <ScrollView contentContainerStyle={styles.guide}>
          <Image source={{ uri: netModel.image }} resizeMode="contain" style={{ width: size, height: size }} />
          {this.renderContentOne()}
          {this.renderTips(linesOf(netModel.messages))}
          {this.renderContentTwo()}
        </ScrollView>
        <DebounceTouchableOpacity
          accessibilityRole="checkbox"
          accessibilityLabel={strings.deviceGuidePage.hasClicked}
          aria-checked={hasChecked}
          onPress={() => this.store.setHasChecked(!hasChecked)}
          style={styles.confirmation}
        >
          <Image source={hasChecked ? images.agreeSelectIcon() : images.agreeUnSelectIcon()} style={styles.box} />
          <Text style={styles.confirmationText}>{strings.deviceGuidePage.hasClicked}</Text>
        </DebounceTouchableOpacity>
        <BottomButtons
          buttons={[
            {
              text: strings.next,
              // The route that a found device opens first, so the ways with and without a guide
              // meet there.
              onPress: () => this.goOn(this.road.pageConfig.bindStartPage),
              look: "filled",
              disabled: !hasChecked,
            },
          ]}
        />
      </>
    );
  }

  /** Hook: between picture and lines. */
  protected renderContentOne(): React.ReactNode {
    return null;
  }

  /** Hook: the first line is the headline. */
  protected renderTips(lines: string[]): React.ReactNode {
    // With three lines, index 0 becomes the headline and 1 and 2 plain lines; an empty list draws
    // nothing.
    return lines.map((line, i) => (
      <Text key={i} accessibilityRole={i === 0 ? "header" : undefined} style={i === 0 ? styles.headline : styles.line}>
        {line}
      </Text>
    ));
  }

  /** Hook: below the lines. */
  protected renderContentTwo(): React.ReactNode {
    return null;
  }
}

/**
 * The picture has no entry here, since its size depends on `pictureSize`, which a subclass may
 * override.
 */
const styles = StyleSheet.create({
  guide: { alignItems: "center", padding: scale(32), paddingTop: scale(24) },
  headline: {
    marginTop: scale(24),
    marginBottom: scale(4),
    fontSize: dimens.fontSize20,
    fontWeight: "bold",
    textAlign: "center",
    color: colors.colorFontMain,
  },
  line: {
    marginTop: scale(8),
    fontSize: dimens.fontSize16,
    lineHeight: dimens.setSpText(24),
    textAlign: "center",
    color: colors.colorFontSubMain,
  },
  confirmation: {
    alignSelf: "center",
    flexDirection: "row",
    alignItems: "center",
    height: scale(48),
    paddingHorizontal: scale(24),
  },
  box: { width: scale(22), height: scale(22), marginRight: scale(10) },
  confirmationText: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
});
