/*
 * Shows a tip, the recommended scenes and, unless the user is a visitor, a section with the light
 * box banner. It loads nothing itself: LoadView picks placeholders, nothing or the cards by the
 * state of the store's list, and the observer wrapper draws again when what was read changes. A
 * tap on a card doesn't run the scene but hands it to createSceneLike, to begin a new one from it.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { ScrollView, StyleSheet, Text } from "react-native";
import type { Navigation } from "../../base/page/Navigation";
import type { UserStore } from "../../base/store/UserStore";
import { LoadView } from "../../base/widget/state/LoadView";
import { CardHomeScene } from "../card/CardHomeScene";
import { createSceneLike } from "../editScene";
import { LightBoxBanner } from "../LightBoxBanner";
import { colors, dimens, scale, strings } from "../resource";
import { Cards, Placeholders, Section } from "../Section";
import type { SceneStore } from "./SceneStore";

interface RecommendedScenesProps {
  /**
   * SceneStore is a value made by createStore, not a class, so its type has to be taken with
   * typeof.
   */
  store: typeof SceneStore;
  user: typeof UserStore;
  navigation: Navigation;
  /**
   * Called when the user asks again after a failed load; what is loaded then is up to the owner.
   */
  onRetry: () => void;
}

/** Scenes to begin with, and where there are more. */
export const RecommendedScenes = observer(function RecommendedScenes(props: RecommendedScenesProps) {
  const { store, user, navigation, onRetry } = props;
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <Text style={styles.tip}>{strings.sceneMain.commonSceneTip}</Text>
      <Cards>
        <LoadView
          of={store.recommendSceneList}
          compact
          onRetry={onRetry}
          loading={<Placeholders height={78} />}
          empty={null}
        >
          {(scenes) =>
            scenes.map((scene) => (
              <CardHomeScene
                key={scene.id}
                name={scene.name}
                icon={scene.url}
                height={78}
                onPressed={() => createSceneLike(scene)}
              />
            ))
          }
        </LoadView>
      </Cards>
      {!user.isVisitor() && (
        <Section title={strings.sceneMain.lightScene}>
          <LightBoxBanner navigation={navigation} />
        </Section>
      )}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  content: { paddingHorizontal: dimens.outEdgeDistance, paddingBottom: scale(20) },
  tip: { marginVertical: scale(10), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
