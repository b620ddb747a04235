import * as React from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { BasePage, type InitProps } from "../base/page/BasePage";
import type { RouteParams } from "../base/page/Navigation";
import type { UserStore } from "../base/store/UserStore";
import type { NavigationBarProps } from "../base/widget/layout/NavigationBar";
import { AddModal } from "./AddModal";
import { bringIntoSight } from "./guide/bringIntoSight";
import type { NewGuideStore } from "./guide/NewGuideStore";
import { type Guide, NewGuideView } from "./guide/NewGuideView";
import { HomeChangedNotice } from "./HomeChangedNotice";
import { openBundle } from "../base/bundle/openBundle";
import { images } from "./resource";

const add = "添加";

interface TabStores {
  NewGuideStore: typeof NewGuideStore;
  UserStore: typeof UserStore;
}

interface TabState {
  isMenuShown: boolean;
  guide?: Guide;
}

export interface NewCard extends Omit<Guide, "place"> {
  /** Under which the phone remembers the guide, one of `NEWGUIDE_…`. */
  key: string;
  card: React.RefObject<View | null>;
  /** For a card that may stand too far down to be drawn yet. */
  drawCard?: () => void;
}

/**
 * One of the tabs of the user's home. It loads anew whenever it comes in front: chosen in the bar, uncovered when the
 * bundle above closes, or found again when the user comes back to the app.
 */
export abstract class MainTab<Stores extends object> extends BasePage<Stores & TabStores, RouteParams, TabState> {
  override state: TabState = { isMenuShown: false };

  /** For the list that holds the tab's cards. */
  protected readonly scroll = React.createRef<ScrollView>();

  private readonly homeListener = { onSystemEvent: () => this.props.navigation.isFocused() && this.reload() };

  /** `isWaking`: the app has come back to the foreground, or its network is back. */
  abstract reload(isWaking?: boolean): void;

  protected readonly retry = () => this.reload();

  /** Remembers that the user left the tab to add something. */
  protected abstract get adding(): { readonly isAddShow: boolean; setIsAddShow(isAddShow: boolean): void };

  override getInitProps(): InitProps {
    return { edges: ["top", "left", "right"] }; // the tab bar lies below
  }

  override onOpen(): void {
    HomeChangedNotice.addStoreListener(this.homeListener);
  }

  override onClose(): void {
    HomeChangedNotice.removeStoreListener(this.homeListener);
  }

  override onFocus(): void {
    this.loadAnew();
  }

  override onReturn(): void {
    this.loadAnew();
  }

  /** A phone that sleeps, or has no network, hears of nothing that happens at home. */
  override onCatchUp(): void {
    this.loadAnew(true);
  }

  /** Somebody else may have taken the user out of the home, or changed his part in it. */
  private loadAnew(isWaking?: boolean): void {
    this.reload(isWaking);
    const { home } = this.props.UserStore;
    if (!home.isUnderWay) void home.fetch();
  }

  /** What stands at its left, and the "+" for those who may add something. */
  protected titleBar(left: React.ReactNode): NavigationBarProps {
    return {
      LeftComponent: left,
      titleComponent: <View style={styles.space} />,
      hiddenRight: this.props.UserStore.isVisitor(),
      rightImageSrc: images.addBoldIcon(),
      rightLabel: add,
    };
  }

  override onRightPress(): void {
    this.showAddMenu();
  }

  readonly showAddMenu = (): void => this.setState({ isMenuShown: true });
  private readonly hideAddMenu = () => this.setState({ isMenuShown: false });

  /** In the order of the menu's entries. */
  private readonly ways = [
    () => openBundle("SmartConfig"),
    () => this.props.navigation.navigate("SelectLampPage"),
    () => openBundle("Scene"),
  ];

  private readonly goToPage = (index: number) => {
    this.adding.setIsAddShow(true);
    // An iPhone takes the menu's window away only after the present task. A host that shows bundles from the topmost
    // window would close the next one with it.
    this.setState({ isMenuShown: false }, () => setTimeout(() => this.ways[index]?.()));
  };

  /** A card is new: the first time that the user added one of its kind from this tab, a guide tells what to do with it. */
  protected async tryGuide({ key, card, drawCard, ...guide }: NewCard): Promise<void> {
    const { NewGuideStore: guides, navigation } = this.props;
    const isDue = () => this.adding.isAddShow && navigation.isFocused();
    if (!isDue() || (await guides.getCacheNewGuide(key)) || !isDue()) return;
    this.adding.setIsAddShow(false);
    guides.saveCacheNewGuide(key);
    drawCard?.();
    const place = await bringIntoSight(this.scroll.current, card);
    this.setState({ guide: { ...guide, place } });
  }

  private readonly closeGuide = () => this.setState({ guide: undefined });

  override onCustomizeView(): React.ReactNode {
    const { isMenuShown, guide } = this.state;
    return (
      <>
        {isMenuShown && <AddModal show onCancle={this.hideAddMenu} onGoToPange={this.goToPage} />}
        {guide && <NewGuideView guide={guide} onRequestClose={this.closeGuide} />}
      </>
    );
  }
}

const styles = StyleSheet.create({ space: { flex: 1 } });
