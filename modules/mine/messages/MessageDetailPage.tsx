/*
 * Shows the title, time and content of a single message. The message comes whole in the route's
 * params, so the page has no store and loads nothing.
 */
import type * as React from "react";
import { StyleSheet, Text } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { colors, dimens, scale } from "../resource";
import type { MessageItem } from "./cloud";
import { strings } from "./strings";

/** One message, whole. */
export class MessageDetailPage extends BasePage<object, { messageDetail?: MessageItem }> {
  protected override readonly pageTitle = strings.detail;
  protected override readonly pageColor = colors.white;

  override renderContent(): React.ReactNode {
    // Without a messageDetail the empty object leaves all three undefined, and the page shows
    // blank texts instead of failing.
    const { title, createTime, content } = this.props.route.params.messageDetail ?? {};
    // The title is announced as a header by screen readers, and only the content can be selected
    // for copying.
    return (
      <PageScroll contentContainerStyle={styles.page}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.time}>{createTime}</Text>
        <Text selectable style={styles.content}>
          {content}
        </Text>
      </PageScroll>
    );
  }
}

/**
 * The content's line height is set apart from its font size, so a larger font needs a larger
 * lineHeight as well, or its lines will crowd.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: scale(24), paddingTop: scale(16) },
  title: { fontSize: dimens.fontSize20, fontWeight: "bold", color: colors.colorFontMain },
  time: { marginTop: scale(8), fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  content: {
    marginTop: scale(20),
    fontSize: dimens.fontSize16,
    lineHeight: dimens.setSpText(26),
    color: colors.colorFontMain,
  },
});
