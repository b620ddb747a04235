/*
 * Shows tiles for what a feedback can be about: the user's products from the cloud, if there are
 * any, and below them two fixed entries. UserFeedBackStore loads the products when the page opens.
 * A tap on a tile opens the edit page with that entry as its parameters, except for the log tile,
 * which uploads the log through the store. The right side of the bar leads to the feedback already
 * sent.
 */
import type * as React from "react";
import { type ImageSourcePropType, StyleSheet, View } from "react-native";
import { BasePage } from "../../base/page/BasePage";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { PageScroll } from "../../base/widget/layout/PageScroll";
import { Caption } from "../../base/widget/row/Caption";
import { LoadView } from "../../base/widget/state/LoadView";
import { leaveAndTell, type ToldParams } from "../leaveAndTell";
import { dimens, images, scale } from "../resource";
import { ASFeedbackItem } from "./ASFeedbackItem";
import type { FeedbackProduct } from "./cloud";
import { strings } from "./strings";
import type { FeedbackStores } from "./UserFeedBackStore";

interface FeedbackEntry extends FeedbackProduct {
  imageSrc?: ImageSourcePropType;
}

/**
 * A function, so the pictures are looked up at each render and not once at module load.
 */
const fixedEntries = (): FeedbackEntry[] => [
  { productName: strings.aboutApp, imageSrc: images.appLogo() },
  { productName: strings.uploadLog, imageSrc: images.updateLog() },
];

/** Chooses what a feedback is about. */
export class FeedbackCenterPage extends BasePage<FeedbackStores, ToldParams> {
  private readonly store = this.props.UserFeedBackStore;

  override navigationOptions(): NavigationBarProps {
    return { title: strings.title, rightImageSrc: images.downMore(), rightLabel: strings.records.title };
  }

  override onLeftPress(): void {
    leaveAndTell(this.props);
  }

  override onRightPress(): void {
    this.props.navigation.navigate("FeedbackListPage");
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getProductFeedbackList());
  }

  private open(entry: FeedbackEntry): void {
    // The log tile is recognised by its text alone, so fixedEntries and this check have to use the
    // same string.
    if (entry.productName === strings.uploadLog) void this.store.uploadLog();
    else this.props.navigation.navigate("FeedbackEditPage", entry);
  }

  override renderContent(): React.ReactNode {
    // Never treated as empty: with no products the fixed entries must still be offered.
    return (
      <LoadView of={this.store.productList} isEmpty={() => false}>
        {(products) => (
          <PageScroll>
            {products.length > 0 && this.renderSection(strings.myDevices, products)}
            {this.renderSection(strings.more, fixedEntries())}
          </PageScroll>
        )}
      </LoadView>
    );
  }

  /**
   * Positions do as keys because the tiles hold no state, and product names might repeat.
   */
  private renderSection(title: string, entries: readonly FeedbackEntry[]) {
    return (
      <>
        <Caption text={title} />
        <View style={styles.tiles}>
          {entries.map((entry, position) => (
            <ASFeedbackItem
              key={position}
              imageUrl={entry.productImage}
              imageSrc={entry.imageSrc}
              name={entry.productName}
              onPressEvent={() => this.open(entry)}
            />
          ))}
        </View>
      </>
    );
  }
}

/**
 * Three tiles with two gaps take 3 × 107 + 2 × 11 = 343 units before scaling, to which the left
 * margin is added.
 */
const styles = StyleSheet.create({
  // no right margin: rounding must not push the third tile into the next row
  tiles: {
    flexDirection: "row",
    flexWrap: "wrap",
    gap: scale(11),
    marginTop: dimens.upAndDownSpacing,
    marginLeft: dimens.outEdgeDistance,
  },
});
