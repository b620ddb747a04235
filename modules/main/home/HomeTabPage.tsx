/*
 * Puts the Home tab together: a reload starts the loads of the store, the sections below draw what
 * the store holds, and their taps go back to the store or lead to the Scene tab and bundle. The
 * page itself keeps what several parts share, namely the refs of the first cards for the first-use
 * guides and the scroll depth for the rooms. Opening and closing frame a signed-in user's stay, so
 * closing also empties the stores.
 */
import * as React from "react";
import { ScrollView, StyleSheet, type View } from "react-native";
import { LoadFailed } from "../../base/widget/state/Blank";
import type { SceneBrief } from "../cloud";
import { NEWGUIDE_MAINLIGHTSCENE, NEWGUIDE_MAINMAULASCENE, TOUCH_SUCCESS_TYPE } from "../constant";
import { ScrollDepth } from "../DrawnAhead";
import { editScene } from "../editScene";
import { MainTab } from "../MainTab";
import { openBundle } from "../../base/bundle/openBundle";
import { scale, strings } from "../resource";
import { SceneScrollNotice } from "../SceneScrollNotice";
import { AppDuties } from "./AppDuties";
import { HomeHeader } from "./HomeHeader";
import type { HomeStore } from "./HomeStore";
import { LastLook } from "./LastLook";
import { LightingScenes } from "./LightingScenes";
import { RoomLights } from "./RoomLights";
import { Scenes } from "./Scenes";
import { Section } from "../Section";

interface Stores {
  HomeStore: typeof HomeStore;
}

/** The user's home at a glance: scenes to run, and the lighting of each room. */
export class HomeTabPage extends MainTab<Stores> {
  /**
   * Field initialisers run after the base constructor, so the props are there already; the
   * navigation is taken once, at that moment.
   */
  private readonly duties = new AppDuties(this.props.navigation);
  private readonly lastLook = new LastLook();
  private readonly depth = new ScrollDepth();
  private readonly firstScene = React.createRef<View>();
  private readonly firstLighting = React.createRef<View>();

  protected override readonly adding = this.props.HomeStore;

  override reload(isWaking = false): void {
    // The two loads run apart: either may fail or be late without holding up the other, and each
    // has its own guide.
    this.props.HomeStore.getHomeData(this.guideToScene);
    this.props.HomeStore.getLightSceneList(this.guideToLighting);
    this.duties.startServices(isWaking);
  }

  private readonly guideToScene = () => {
    // The cloud puts the newest scene first, so the name and the card of the guide both belong to
    // entry 0. The name is undefined if the list is empty.
    const name = this.props.HomeStore.sceneList[0]?.name;
    const type = TOUCH_SUCCESS_TYPE.MAUALSCENE;
    void this.tryGuide({ key: NEWGUIDE_MAINMAULASCENE, type, name, card: this.firstScene });
  };

  private readonly guideToLighting = () => {
    const name = this.props.HomeStore.lightEffectList[0]?.name;
    const type = TOUCH_SUCCESS_TYPE.LIGHTSCENE;
    void this.tryGuide({ key: NEWGUIDE_MAINLIGHTSCENE, type, name, card: this.firstLighting });
  };

  override onOpen(): void {
    super.onOpen();
    this.duties.begin();
    this.lastLook.begin();
  }

  override onClose(): void {
    super.onClose();
    this.duties.end();
    this.lastLook.end();
    const { HomeStore, UserStore } = this.props;
    // Must come after `lastLook.end()`: its autorun watches these stores, and has to be stopped
    // before they are emptied.
    HomeStore.clearData();
    UserStore.clearData();
  }

  private readonly createScene = () => this.create({});
  private readonly createLighting = () =>
    this.create({ firstPage: "CreatManualScenePage", scene_type: 4, sceneId: "" });

  private create(params: object) {
    // Marked before the bundle opens, so that the store already knows why the user left when the
    // next load finds a new scene.
    this.adding.setIsAddShow(true);
    openBundle("Scene", params);
  }

  private readonly editScene = (scene: SceneBrief) => editScene(scene, "CreatManualScenePage", this.props.navigation);

  /** The Scene tab's own scenes. A tab that is shown for the first time finds the page in its parameters. */
  private readonly showOwnScenes = () => {
    // One object serves both ways: as the parameters of a tab that has yet to be built, and as the
    // notice to one that is there already.
    const page = { scrollTo: 1 };
    this.props.navigation.navigate("Scene", page);
    SceneScrollNotice.emitEvent(page);
  };

  override renderNavigationBar(): React.ReactNode {
    return <HomeHeader user={this.props.UserStore} onAdd={this.showAddMenu} />;
  }

  override renderContent(): React.ReactNode {
    const { HomeStore: store, UserStore: user } = this.props;
    // The whole page gives way only if both loads have failed. After a single failure the sections
    // stay, and the one concerned offers the retry.
    if (store.home.hasFailed && store.lighting.hasFailed) return <LoadFailed onRetry={this.retry} />;
    const mayCreate = !user.isVisitor();
    return (
      <ScrollView
        ref={this.scroll}
        {...this.depth.scrollProps}
        bounces={false}
        scrollEnabled={store.scrollEnable}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <Section title={strings.lightBoxTitle} onPressed={this.showOwnScenes} />
        <Scenes
          store={store}
          firstCard={this.firstScene}
          onEdit={this.editScene}
          onCreate={mayCreate ? this.createScene : undefined}
          onMore={this.showOwnScenes}
          onRetry={this.retry}
        />
        <LightingScenes
          store={store}
          firstCard={this.firstLighting}
          onCreate={mayCreate ? this.createLighting : undefined}
          onMore={this.showOwnScenes}
          onRetry={this.retry}
        />
        <RoomLights store={store} depth={this.depth} onRetry={this.retry} />
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: scale(20), paddingBottom: scale(20) },
});
