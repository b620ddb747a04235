/*
 * Shows the user's own tab: the profile header, two shortcuts, a banner for the light shop, and
 * rows for services, settings and support. The entries come as data from the entries module, and
 * each tap on one goes through openEntry, which picks the page or bundle. User data is read from
 * UserStore while drawing and asked for again whenever the tab gets the focus.
 */
import * as React from "react";
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { phone } from "../../base/phone";
import { BasePage, type InitProps } from "../../base/page/BasePage";
import type { UserStore } from "../../base/store/UserStore";
import { SUPPORT_PHONE } from "../../base/util/settings";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LightBoxBanner } from "../LightBoxBanner";
import { Press } from "../Press";
import { colors, dimens, images, scale } from "../resource";
import { type Entry, openEntry, profile, service, setting, shortcuts } from "./entries";

const support = "技术支持";

/** Who uses the app, and the ways to all that is theirs. */
export class MineTabPage extends BasePage<{ UserStore: typeof UserStore }> {
  override getInitProps(): InitProps {
    return { edges: ["top", "left", "right"] }; // the tab bar lies below
  }

  /**
   * Name, avatar and role may have changed elsewhere while another tab was open. The result isn't
   * awaited: the tab shows what the store has until the answer is in.
   */
  override onFocus(): void {
    void this.props.UserStore.getUserInfo();
  }

  /**
   * The header with the user takes the place of a navigation bar.
   */
  override renderNavigationBar(): React.ReactNode {
    return null;
  }

  /**
   * An arrow function in a field keeps its this, and navigation is read from the props at the time
   * of the tap.
   */
  private readonly open = (entry: Entry) => openEntry(entry, this.props.navigation);

  /**
   * Handed to map as it is, so it must stay an arrow function: as a plain method it would lose
   * this and fail on the tap. The title serves as the key, so titles within one list must differ.
   */
  private readonly row = (entry: Entry) => (
    <CardText
      key={entry.title}
      leftIcon={entry.icon?.()}
      leftIconStyle={styles.rowIcon}
      leftTitle={entry.title}
      onPressEvent={() => this.open(entry)}
    />
  );

  override renderContent(): React.ReactNode {
    // A visitor gets no banner for the light shop. The support row is built by hand because it
    // places a call instead of opening an entry; hyphens in the number are shown but taken out of
    // the tel: address.
    const { UserStore: user, navigation } = this.props;
    return (
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {this.renderUser()}
        <View style={styles.shortcuts}>{shortcuts.map(this.renderShortcut)}</View>
        {!user.isVisitor() && <LightBoxBanner navigation={navigation} />}
        <CardGroup viewStyle={styles.group}>{service.map(this.row)}</CardGroup>
        <CardGroup viewStyle={styles.group}>
          {this.row(setting)}
          <CardText
            leftIcon={images.supportPhone()}
            leftIconStyle={styles.rowIcon}
            leftTitle={support}
            title={SUPPORT_PHONE}
            hiddenRightRowIcon
            onPressEvent={() => void phone.openAddress(`tel:${SUPPORT_PHONE.replaceAll("-", "")}`)}
          />
        </CardGroup>
      </ScrollView>
    );
  }

  private renderUser() {
    // The default covers only a missing name, and without an avatar the stock picture is drawn. So
    // the header keeps its shape before the user's data has loaded.
    const { avatar, userName = "" } = this.props.UserStore.userInfo;
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={profile.title}
        onPress={() => this.open(profile)}
        style={({ pressed }) => [styles.user, pressed && styles.userPressed]}
      >
        <Image source={avatar ? { uri: avatar } : images.default()} style={styles.avatar} />
        <Text numberOfLines={1} style={styles.name}>
          {userName}
        </Text>
        <Image source={images.moreActionIcon()} style={styles.arrow} />
      </Pressable>
    );
  }

  /**
   * Also handed to map directly, and so bound through the arrow. The optional call on the icon
   * allows for entries that have none, such as the profile.
   */
  private readonly renderShortcut = (entry: Entry) => (
    <Press key={entry.title} accessibilityRole="button" onPress={() => this.open(entry)} style={styles.shortcut}>
      <View style={styles.disc}>
        <Image source={entry.icon?.()} style={styles.shortcutIcon} />
      </View>
      <Text style={styles.shortcutTitle}>{entry.title}</Text>
    </Press>
  );
}

/**
 * Gaps between the blocks come from rowGap alone, which is why the groups set their top margin to
 * 0. A radius of half the side makes circles: 32 for the avatar of 64, 22 for the disc of 44. The
 * shortcuts clip their overflow so that a pressed one stays within the rounded corners.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: dimens.outEdgeDistance, paddingBottom: scale(20), rowGap: dimens.upAndDownSpacing },
  user: { flexDirection: "row", alignItems: "center", paddingVertical: scale(16) },
  userPressed: { opacity: 0.6 },
  avatar: { width: scale(64), height: scale(64), borderRadius: scale(32), backgroundColor: colors.white },
  name: {
    flex: 1,
    marginHorizontal: scale(14),
    fontSize: dimens.fontSize22,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  arrow: { width: scale(20), height: scale(20) },
  shortcuts: {
    flexDirection: "row",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
    overflow: "hidden",
  },
  shortcut: { flex: 1, height: scale(76), flexDirection: "row", alignItems: "center", paddingLeft: scale(16) },
  disc: {
    width: scale(44),
    height: scale(44),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(22),
    backgroundColor: "rgba(255, 175, 58, 0.18)",
  },
  shortcutIcon: { width: scale(24), height: scale(24) },
  shortcutTitle: { marginLeft: scale(12), fontSize: dimens.fontSize16, color: colors.colorFontMain },
  group: { marginTop: 0 },
  rowIcon: { width: scale(24), height: scale(24), marginRight: scale(12) },
});
