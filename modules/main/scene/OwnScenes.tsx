/*
 * Draws the scene page's lists one below the other: light shop scenes, manual scenes, lighting
 * scenes and automations. Three lists come from the scene store and the lighting from the home
 * store, and taps go back to those stores or to the editors. Each block is an observer of its own,
 * so a change in one list needn't redraw the others. A failed list shows its retry within its
 * block; only when all four have failed does one notice replace the page.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { ScrollView, StyleSheet, type View } from "react-native";
import type { Navigation } from "../../base/page/Navigation";
import { LoadFailed } from "../../base/widget/state/Blank";
import { CardAutoScene } from "../card/CardAutoScene";
import { CardHomeGeneralUseLighting } from "../card/CardHomeGeneralUseLighting";
import { CardHomeScene } from "../card/CardHomeScene";
import { CardSection } from "../CardSection";
import type { SceneBrief } from "../cloud";
import { editLightScene, editScene, lightingSceneEdit } from "../editScene";
import type { HomeStore } from "../home/HomeStore";
import { dimens, images, scale, strings } from "../resource";
import { Section } from "../Section";
import type { SceneStore } from "./SceneStore";

const texts = {
  lightShop: "点击执行灯光商城中配置的场景",
  manual: "点击卡片，执行已配置的场景",
  lighting: "通过点击触发，执行打开、关闭照明场景",
  auto: "到达触发条件时，自动执行已配置的场景",
};

/**
 * Refs to the first card of three sections, created by the caller and filled here. One is null
 * while its list is empty, so check before measuring; the light shop has none.
 */
export interface FirstCards {
  manual: React.RefObject<View | null>;
  lighting: React.RefObject<View | null>;
  auto: React.RefObject<View | null>;
}

interface OwnScenesProps {
  store: typeof SceneStore;
  /** Keeps the lighting scenes. */
  home: typeof HomeStore;
  navigation: Navigation;
  scroll: React.Ref<ScrollView>;
  firstCards: FirstCards;
  /**
   * Shared by the page-wide notice and by each block, so it isn't told which list failed.
   */
  onRetry: () => void;
}

/** What the home's people have set up: scenes to run, lighting to switch, automations to allow. */
export const OwnScenes = observer(function OwnScenes({ scroll, ...rest }: OwnScenesProps) {
  const { store, home, onRetry } = rest;
  // One list that hasn't failed is enough to keep the page, as its block still has something to
  // show.
  const lists = [store.lightSceneList, store.customSceneList, home.lighting, store.autoSceneList];
  if (lists.every((list) => list.hasFailed)) return <LoadFailed onRetry={onRetry} />;
  return (
    <ScrollView ref={scroll} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <LightShopScenes {...rest} />
      <ManualScenes {...rest} />
      <LightingScenes {...rest} />
      <Automations {...rest} />
    </ScrollView>
  );
});

/**
 * The scroll ref belongs to the ScrollView alone and is kept from the blocks.
 */
type BlockProps = Omit<OwnScenesProps, "scroll">;

const LightShopScenes = observer(function LightShopScenes({ store, navigation, onRetry }: BlockProps) {
  const { value: scenes, hasFailed } = store.lightSceneList;
  // Unlike the other sections this one vanishes when it is empty. A failure keeps it, or there
  // would be nowhere to retry; scenes still in the list are then drawn below the notice.
  if (scenes.length === 0 && !hasFailed) return null;
  return (
    <Section title={strings.sceneMain.lightScene} subtitle={texts.lightShop}>
      {hasFailed && <LoadFailed compact onRetry={onRetry} />}
      {scenes.map((scene) => (
        <CardHomeScene
          key={scene.id}
          name={scene.customLightEffectName}
          icon={scene.icon}
          onPressed={() => store.runLightScene(scene)}
          onEditPressed={() => editLightScene(scene, navigation)}
        />
      ))}
    </Section>
  );
});

/**
 * The card is told only what to show; running and editing are closures over its scene. Only index
 * 0 gets the ref, so if another scene moves to the top, React moves the ref to its card.
 */
const ManualScenes = observer(function ManualScenes({ store, navigation, firstCards, onRetry }: BlockProps) {
  return (
    <CardSection
      title={strings.familyMain.myScene}
      subtitle={texts.manual}
      of={store.customSceneList}
      onRetry={onRetry}
      isEmpty={store.customSceneList.value.length === 0}
      placeholders={{ height: 64, count: 2 }}
      empty={strings.sceneMain.noUsefulScene}
    >
      {store.customSceneList.value.map((scene, i) => (
        <CardHomeScene
          key={scene.id}
          ref={i === 0 ? firstCards.manual : undefined}
          name={scene.name}
          icon={scene.icon}
          onPressed={() => store.runScene(scene)}
          onEditPressed={() => editScene(scene, "CreatManualScenePage", navigation)}
        />
      ))}
    </CardSection>
  );
});

/**
 * The list and its load state come from the home store, so a switch made here acts on the same
 * data that the home keeps. The card reports the wanted value, and the store is given the scene
 * with it.
 */
const LightingScenes = observer(function LightingScenes({ home, firstCards, onRetry }: BlockProps) {
  return (
    <CardSection
      title={strings.sceneMain.lightingScene}
      subtitle={texts.lighting}
      of={home.lighting}
      onRetry={onRetry}
      isEmpty={home.lightEffectList.length === 0}
      placeholders={{ height: 118, count: 2 }}
      empty={strings.sceneMain.noUsefulLightScene}
      emptyPicture={images.noLighting()}
    >
      {home.lightEffectList.map((scene, i) => (
        <CardHomeGeneralUseLighting
          key={scene.id}
          ref={i === 0 ? firstCards.lighting : undefined}
          data={scene}
          onPressed={(value) => home.onLightingSceneSwitchChanged(scene, value)}
          onEditPressed={() => lightingSceneEdit(scene)}
        />
      ))}
    </CardSection>
  );
});

const Automations = observer(function Automations({ store, navigation, firstCards, onRetry }: BlockProps) {
  // there may be hundreds: they give way to whatever the finger does
  const automations = React.useDeferredValue(store.autoSceneList.value);
  // Keeps the same function from one drawing to the next as long as navigation stays the same. The
  // card passes its scene in, so one function serves hundreds of cards, where a closure for each
  // would be a changed prop every time.
  const edit = React.useCallback(
    (scene: SceneBrief) => editScene(scene, "CreatAutoScenePage", navigation),
    [navigation],
  );
  // Whether the section is empty is read from the live list, while the cards come from the
  // deferred one. After a load the section can therefore count as filled for a moment before its
  // cards appear, and a removed automation can linger just as briefly.
  return (
    <CardSection
      title={strings.sceneMain.autoScene}
      subtitle={texts.auto}
      of={store.autoSceneList}
      onRetry={onRetry}
      isEmpty={store.autoSceneList.value.length === 0}
      placeholders={{ height: 80, width: "100%", count: 1 }}
      empty={strings.sceneMain.noUsefulAutoScene}
      emptyPicture={images.noAutomations()}
    >
      {automations.map((scene, i) => (
        <CardAutoScene
          key={scene.id}
          ref={i === 0 ? firstCards.auto : undefined}
          data={scene}
          onPressed={edit}
          onSwitchChanged={store.onCardAutoSceneSwitchChanged}
        />
      ))}
    </CardSection>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: dimens.outEdgeDistance, paddingBottom: scale(20) },
});
