/*
 * Shows a scheme and takes the user on to configuring it. The scheme's id, type and picture come
 * with the route, so the facts are the only part that needs the loaded detail. A press of the
 * button either matches a static scheme at once or, for any other, looks at how many large screens
 * there are to decide on the next page. The list of screens is requested on opening, and again on
 * the press if it isn't there. Both ways run as actions tied to this page being in focus.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import type { LightBoxScheme } from "../../../base/cloud/api/lightBox";
import type { LargeScreenGateway } from "../../../base/cloud/api/lightTemplate";
import { SCENETYPE } from "../../../base/constant/light";
import { runAction } from "../../../base/dialog/runAction";
import { BasePage } from "../../../base/page/BasePage";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { colors } from "../../../base/resource/colors";
import { scale } from "../../../base/resource/dimens";
import { refuse } from "../../../base/util/Outcome";
import { throttle } from "../../../base/util/throttle";
import { LoadingView } from "../../../base/widget/state/LoadingView";
import { LoadView } from "../../../base/widget/state/LoadView";
import { FootButton } from "../../../base/widget/button/FootButton";
import { BackOnPicture } from "../BackOnPicture";
import type { LightBoxConfigSource } from "../config/LightBoxConfigStore";
import type { SelectLargeScreenStore } from "../template/SelectLargeScreenStore";
import type { LightBoxDetailSource } from "./LightBoxDetailStore";
import { Cover } from "./parts";
import { SchemeFacts } from "./SchemeFacts";
import { strings } from "./strings";

interface Stores {
  LightBoxDetailStore: LightBoxDetailSource;
  LightBoxConfigStore: LightBoxConfigSource;
  SelectLargeScreenStore: typeof SelectLargeScreenStore;
}

/** One scheme of the catalogue. Every way forward replaces this page, so that the way back leads to the catalogue. */
export class LightBoxDetailPage extends BasePage<Stores, { value: LightBoxScheme }> {
  protected override readonly pageColor = colors.white;

  /** Over once the user has left. */
  private get stay() {
    const { navigation } = this.props;
    return {
      // A getter, so that focus is checked at each reading; a plain value would stay as it was
      // when the action began.
      get over() {
        return !navigation.isFocused();
      },
    };
  }

  override navigationOptions() {
    return { hidden: true };
  }

  override onOpen() {
    const { LightBoxDetailStore: store, SelectLargeScreenStore: screens, route } = this.props;
    this.holdStore(screens, () => screens.getList());
    // initData goes first, because getSceneDetail takes the id from the store.
    this.holdStore(store, () => {
      store.initData({ sceneId: route.params.value.id });
      return store.getSceneDetail();
    });
  }

  /**
   * Read from the route and not from the detail, so the button is right even if the detail fails
   * to load. A type that is missing or no number counts as not static.
   */
  private get isStatic() {
    return Number(this.props.route.params.value.sceneType) === SCENETYPE.STATIC;
  }

  /**
   * Keeps a double tap from starting the way forward twice.
   */
  private readonly goOn = throttle(() => void (this.isStatic ? this.match() : this.chooseScreen()), 1000);

  private async match() {
    const { LightBoxConfigStore: config, route, navigation } = this.props;
    const templateSceneId = route.params.value.id;
    // With failure false the message is left to the alert below. That stays away when the action
    // was dropped, so it doesn't appear over another page.
    const { ok, failure, isDropped } = await runAction(
      { key: `match ${templateSceneId}`, loading: strings.matching, failure: false, visit: this.stay },
      () => config.getSceneConfig(templateSceneId, undefined, refuse),
    );
    if (ok) navigation.replace("LightBoxConfigPage", { templateSceneId });
    else if (!isDropped) CommonModal.singleAlert("", failure.message ?? "", strings.ok);
  }

  private async chooseScreen() {
    const { id: sceneId, sceneType } = this.props.route.params.value;
    const { navigation } = this.props;
    const screens = await this.largeScreens();
    // Undefined means that the list couldn't be had or the user has left; an empty list goes on
    // and ends in the noLargeScreen toast. A single screen is taken without asking, and two or
    // more lead to the choice.
    if (!screens) return;
    if (screens.length > 1) navigation.replace("SelectLargeScreen", { sceneType, sceneId });
    else if (screens[0])
      navigation.replace("SelectGroupTemplate", { sceneId, largeScreenIotId: screens[0].iotId, sceneType });
    else CommonModal.showShort(strings.noLargeScreen);
  }

  /** Asks again when the answer isn't in yet, or has failed. Nothing when that fails too. */
  private async largeScreens(): Promise<LargeScreenGateway[] | undefined> {
    const store = this.props.SelectLargeScreenStore;
    if (store.screenList.isLoaded) return store.screenList.value;
    const options = { key: "large screens", loading: strings.loading, failure: strings.largeScreensFailed };
    // getList reports a failure in its outcome, so it is turned into a refusal here; returned as a
    // plain value it would pass for a success without screens.
    const { value } = await runAction({ ...options, visit: this.stay }, async () => {
      const { ok, value: screens, failure } = await store.getList();
      return ok ? screens : refuse(failure);
    });
    return value;
  }

  /**
   * LoadView wraps the facts alone, so the picture and the button stay usable when the detail
   * fails.
   */
  private renderScheme() {
    const { LightBoxDetailStore: store, route } = this.props;
    return (
      <>
        <Cover uri={route.params.value.largeCoverImage} style={styles.banner} />
        <View style={styles.panel}>
          <LoadView of={store.sceneDetail}>{() => <SchemeFacts store={store} />}</LoadView>
          <FootButton title={this.isStatic ? strings.match : strings.next} onPress={this.goOn} />
        </View>
      </>
    );
  }

  /**
   * The page has no header, so the back button is drawn in both cases, and last, to lie on top of
   * the picture.
   */
  override renderContent() {
    return (
      <View style={styles.fill}>
        {this.props.LightBoxDetailStore.sceneDetail.isLoading ? <LoadingView /> : this.renderScheme()}
        <BackOnPicture onPress={this.onLeftPress} style={styles.back} />
      </View>
    );
  }
}

/**
 * The panel is pulled up by its own corner radius, so the picture shows behind the rounded
 * corners; of its 320 the lowest 24 are covered.
 */
const CORNER = scale(24);
const styles = StyleSheet.create({
  fill: { flex: 1 },
  banner: { width: "100%", height: scale(320) },
  back: { position: "absolute", top: 0, left: 0 },
  panel: {
    flex: 1,
    marginTop: -CORNER,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    backgroundColor: colors.white,
  },
});
