/*
 * Draws the mine bundle's main page: the user on top, then shortcuts, then cards of rows. The user
 * comes from MineMainStore, loaded on opening, while shortcuts and rows come from the lists in
 * `entries`. A press on any of them ends in `open`, which alone decides where an entry leads and
 * what it takes along.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { openBundle } from "../../base/bundle/openBundle";
import { DEVICE_QUESTION_URL } from "../../base/util/h5";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardText } from "../../base/widget/row/CardText";
import { LoadView } from "../../base/widget/state/LoadView";
import type { ProfileStores } from "../account/MineMainStore";
import { EntryPage } from "../EntryPage";
import { colors, dimens, images, scale } from "../resource";
import { type Entry, Mine_Main_Cards, profile, shortcuts } from "./entries";

/** The page on which the bundle opens when it is asked for none of its others. */
export class MineMainPage extends EntryPage<ProfileStores> {
  protected override readonly pageTitle = profile.title;

  override onOpen(): void {
    // Not awaited: LoadView follows the store's `user` and shows how the load goes, while the
    // entries below can be used already.
    void this.props.MineMainStore.getUserInfo();
  }

  private open({ title, navigatePageName: page }: Entry): void {
    const { navigation, MineMainStore: store } = this.props;
    // Family management belongs to another bundle, which `navigate` can't reach from here.
    if (page === "FamilyManagementPage") openBundle("family", { firstPage: page });
    else navigation.navigate(page, page === "H5Page" ? { title, url: DEVICE_QUESTION_URL } : store.user.value);
  }

  /**
   * While the user loads, an empty view of the same height keeps the place, so the entries don't
   * jump when the name arrives.
   */
  override renderContent(): React.ReactNode {
    return (
      <PageScroll>
        <LoadView compact of={this.props.MineMainStore.user} loading={<View style={styles.user} />}>
          {({ avatar, loginName }) => (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={loginName || profile.title}
              onPress={() => this.open(profile)}
              style={styles.user}
            >
              <Image source={avatar ? { uri: avatar } : images.default()} style={styles.avatar} />
              <Text numberOfLines={1} style={styles.name}>
                {loginName}
              </Text>
            </TouchableOpacity>
          )}
        </LoadView>
        <View style={styles.shortcuts}>{shortcuts.map(this.renderShortcut)}</View>
        {Mine_Main_Cards.map((group, i) => (
          <CardGroup key={i}>{group.map(this.renderRow)}</CardGroup>
        ))}
      </PageScroll>
    );
  }

  /**
   * An arrow function in a field, because `map` receives it without its object and `this.open`
   * would fail in a plain method.
   */
  private readonly renderShortcut = (entry: Entry) => (
    <TouchableOpacity key={entry.title} accessibilityRole="button" onPress={() => this.open(entry)} style={styles.half}>
      <Image source={images.default()} style={styles.icon} />
      <Text style={styles.label}>{entry.title}</Text>
    </TouchableOpacity>
  );

  /**
   * The title is the key, so titles within one group must differ.
   */
  private readonly renderRow = (entry: Entry) => (
    <CardText
      key={entry.title}
      leftIcon={images.default()}
      leftTitle={entry.title}
      onPressEvent={() => this.open(entry)}
    />
  );
}

/**
 * Every shortcut takes an equal share of the width through `flex: 1`, however many there are.
 */
const styles = StyleSheet.create({
  user: { height: scale(96), flexDirection: "row", alignItems: "center", padding: dimens.outEdgeDistance },
  avatar: { width: scale(64), height: scale(64), borderRadius: scale(32), backgroundColor: colors.white },
  name: { flex: 1, marginLeft: scale(14), fontSize: dimens.fontSize20, color: colors.colorFontMain },
  shortcuts: {
    flexDirection: "row",
    marginHorizontal: dimens.outEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  half: { flex: 1, alignItems: "center", paddingVertical: scale(16), rowGap: scale(8) },
  icon: { width: scale(40), height: scale(40) },
  label: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
});
