/*
 * Shows the first lighting scenes as cards with a switch, inside a section that follows the state
 * of the store's lighting list. A card hands the wanted value to the store, which replaces the
 * scene's record, and the observer then draws the card anew.
 */
import { observer } from "mobx-react";
import * as React from "react";
import type { View } from "react-native";
import { CardHomeGeneralUseLighting } from "../card/CardHomeGeneralUseLighting";
import { CardSection } from "../CardSection";
import { images, strings } from "../resource";
import type { HomeStore } from "./HomeStore";

/** The Scene tab has them all. */
const SHOWN = 4;

interface LightingScenesProps {
  store: typeof HomeStore;
  firstCard: React.Ref<View>;
  /** Missing for those who may not. */
  onCreate?: () => void;
  onMore: () => void;
  onRetry: () => void;
}

export const LightingScenes = observer(function LightingScenes(props: LightingScenesProps) {
  const { store, firstCard, onCreate, onMore, onRetry } = props;
  // Of six scenes the first four get a card, and the title leads to the rest. Only the first card
  // takes the ref, since the page's guide points at that one.
  return (
    <CardSection
      title={strings.familyMain.generalUseLighting}
      of={store.lighting}
      onRetry={onRetry}
      isEmpty={store.lightEffectList.length === 0}
      placeholders={{ height: 118 }}
      empty={strings.familyMain.noLightingScene}
      emptyPicture={images.noLighting()}
      onCreate={onCreate}
      onPressed={onMore}
    >
      {store.lightEffectList.slice(0, SHOWN).map((scene, i) => (
        <CardHomeGeneralUseLighting
          key={scene.id}
          ref={i === 0 ? firstCard : undefined}
          data={scene}
          onPressed={(value) => store.onLightingSceneSwitchChanged(scene, value)}
        />
      ))}
    </CardSection>
  );
});
