/*
 * Shows a sent feedback with its text, its pictures and a line saying what it was about and when
 * it was created. The whole record arrives in the route's parameters, so the page has no store and
 * loads nothing.
 */
import type * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { timestampToTimeChar } from "../dates";
import { colors, dimens, scale } from "../resource";
import { type FeedbackRecord, isAboutApp } from "./cloud";
import { strings } from "./strings";

const texts = strings.detail;

/** One feedback, as it was sent. */
export class FeedbackDetailPage extends BasePage<object, { feedbackDetail?: FeedbackRecord }> {
  protected override readonly pageTitle = texts.title;

  override renderContent(): React.ReactNode {
    const record = this.props.route.params.feedbackDetail;
    // Opened without a record, the page shows no content under its title.
    if (!record) return null;
    // Goes before the bar in the remark. A missing product name gives "", and a missing createTime
    // likewise leaves the part after the bar empty.
    const origin = isAboutApp(record) ? texts.aboutApp : (record.productName ?? "");
    // Anything but an array counts as no pictures, and empty entries are dropped because each one
    // left becomes an image's uri. For example, ["a", "", null] leaves one picture.
    const pictures = Array.isArray(record.imageList) ? record.imageList.filter(Boolean) : [];
    return (
      <PageScroll>
        <View style={styles.card}>
          <Text selectable style={styles.content}>
            {record.content}
          </Text>
          {pictures.length > 0 && (
            <View style={styles.pictures}>
              {pictures.map((uri, position) => (
                <Image key={position} source={{ uri }} style={styles.picture} />
              ))}
            </View>
          )}
          <Text style={styles.remark}>{`${origin} | ${timestampToTimeChar(record.createTime)}`}</Text>
        </View>
        <Text style={[styles.remark, styles.submitted]}>{texts.submitted}</Text>
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  card: {
    rowGap: scale(12),
    marginTop: dimens.upAndDownSpacing,
    marginHorizontal: dimens.outEdgeDistance,
    padding: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  content: { fontSize: dimens.fontSize16, lineHeight: dimens.setSpText(24), color: colors.colorFontMain },
  pictures: { flexDirection: "row", flexWrap: "wrap", gap: scale(10) },
  picture: { width: scale(70), height: scale(70), borderRadius: scale(8), backgroundColor: colors.colorWeakBorder },
  remark: { fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  submitted: { marginTop: scale(20), textAlign: "center" },
});
