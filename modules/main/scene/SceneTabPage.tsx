/*
 * Joins the titles, the two pages and the store of the scenes tab. The store's pageIndex is the
 * one source for the page in view: taps on titles, turns of the pager, the route parameter and
 * outside notices all go through setPageIndex. A reload starts the loads and hands them callbacks,
 * which offer a first-use guide on the first card of a block. Until the recommended scenes have
 * had an answer, the title bar is hidden and a loading view stands in for both pages.
 */
import * as React from "react";
import { StyleSheet, type View } from "react-native";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { throttle } from "../../base/util/throttle";
import { LoadingView } from "../../base/widget/state/LoadingView";
import { Pager } from "../../base/widget/layout/Pager";
import { NEWGUIDE_AUTOSCENE, NEWGUIDE_LIGHTSCENE, NEWGUIDE_MAULASCENE, TOUCH_SUCCESS_TYPE } from "../constant";
import type { HomeStore } from "../home/HomeStore";
import { MainTab, type NewCard } from "../MainTab";
import { dimens } from "../resource";
import { SceneScrollNotice } from "../SceneScrollNotice";
import { type FirstCards, OwnScenes } from "./OwnScenes";
import { PageTitles } from "./PageTitles";
import { RecommendedScenes } from "./RecommendedScenes";
import { OWN, type SceneStore } from "./SceneStore";

/** Requests to turn the pages count so seldom. */
const TURN_MS = 3000;

interface Stores {
  SceneStore: typeof SceneStore;
  HomeStore: typeof HomeStore;
}

/** Everything that moves many devices at once, or by itself: recommended scenes, and beside them the user's own. */
export class SceneTabPage extends MainTab<Stores> {
  /**
   * Made once for each page object and shared: OwnScenes receives these refs to attach to its
   * cards, and the guides read them later. Each is empty until its card is mounted.
   */
  private readonly firstCards: FirstCards = {
    manual: React.createRef<View>(),
    lighting: React.createRef<View>(),
    auto: React.createRef<View>(),
  };

  /**
   * Reading props in a field works because the base constructor has set them before the fields of
   * this class are initialised.
   */
  protected override readonly adding = this.props.SceneStore;

  override onOpen(): void {
    super.onOpen();
    // The page itself is the listener, so onClose has to remove the same object.
    SceneScrollNotice.addStoreListener(this);
    // whoever opens the tab for the first time finds nobody who listens yet
    const { scrollTo } = this.props.route.params;
    // This goes straight to the store and not through the throttle, so a notice that follows soon
    // after still counts. The check by type lets page 0 through, which a check for truth would
    // skip.
    if (typeof scrollTo === "number") this.props.SceneStore.setPageIndex(scrollTo);
  }

  override onClose(): void {
    super.onClose();
    SceneScrollNotice.removeStoreListener(this);
    this.props.SceneStore.clearData();
  }

  /**
   * The first notice turns the page and those in the next three seconds are dropped: with notices
   * at 0 s, 1 s and 3.5 s, the second does nothing.
   */
  readonly onSystemEvent = throttle(
    ({ scrollTo }: { scrollTo: number }) => this.props.SceneStore.setPageIndex(scrollTo),
    TURN_MS,
  );

  override reload(): void {
    const { SceneStore: store } = this.props;
    // None of these loads is awaited here, so a slow or failed one doesn't keep the others from
    // starting. Only the automations wait, inside the store, for the scenes run by hand.
    void store.getRecommendSceneList();
    this.props.HomeStore.getLightSceneList(this.guideToLighting);
    store.getCustomSceneList(this.guideToScene, this.guideToAutomation);
    store.getLightEffectList();
  }

  private readonly guideToLighting = () => {
    // The list may be empty, and then the guide gets no name.
    const name = this.props.HomeStore.lightEffectList[0]?.name;
    const card = this.firstCards.lighting;
    void this.tryGuide({ key: NEWGUIDE_LIGHTSCENE, type: TOUCH_SUCCESS_TYPE.LIGHTSCENE, name, card });
  };

  private readonly guideToScene = () => {
    const name = this.props.SceneStore.customSceneList.value[0]?.name;
    const card = this.firstCards.manual;
    void this.tryGuide({ key: NEWGUIDE_MAULASCENE, type: TOUCH_SUCCESS_TYPE.MAUALSCENE, name, card });
  };

  private readonly guideToAutomation = () =>
    void this.tryGuide({ key: NEWGUIDE_AUTOSCENE, type: TOUCH_SUCCESS_TYPE.AUTOSCENE, card: this.firstCards.auto });

  /** The cards stand on the second page: while the first is in view, a guide is kept for the next time. */
  protected override async tryGuide(card: NewCard): Promise<void> {
    // The page is looked up when the guide is due, not when the load began, so turning the page in
    // between decides whether it shows.
    if (this.props.SceneStore.pageIndex === OWN) await super.tryGuide(card);
  }

  override navigationOptions(): NavigationBarProps {
    const { SceneStore: store } = this.props;
    return {
      ...this.titleBar(<PageTitles page={store.pageIndex} onChoose={store.setPageIndex} />),
      hidden: store.isPageLoading,
    };
  }

  override renderContent(): React.ReactNode {
    const { SceneStore: store, HomeStore: home, UserStore: user, navigation } = this.props;
    // The store ends this state on a failed answer too, so a failure shows in its own block and
    // not as endless loading.
    if (store.isPageLoading) return <LoadingView />;
    const common = { store, navigation, onRetry: this.retry };
    // One bound action serves the pager and the titles, so a swipe moves the titles as well.
    return (
      <Pager width={dimens.screenWidth} page={store.pageIndex} onTurn={store.setPageIndex} style={styles.pages}>
        <RecommendedScenes {...common} user={user} />
        <OwnScenes {...common} home={home} scroll={this.scroll} firstCards={this.firstCards} />
      </Pager>
    );
  }
}

const styles = StyleSheet.create({ pages: { flex: 1 } });
