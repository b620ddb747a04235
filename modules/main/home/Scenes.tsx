/*
 * Shows the user's scenes as cards that run on a tap and have a second target for editing. Loading
 * and failure come from the store's home record, which also brings the rooms, so this section and
 * the room lights wait and fail together.
 */
import { observer } from "mobx-react";
import * as React from "react";
import type { View } from "react-native";
import { CardHomeScene } from "../card/CardHomeScene";
import { CardSection } from "../CardSection";
import type { SceneBrief } from "../cloud";
import { strings } from "../resource";
import type { HomeStore } from "./HomeStore";

interface ScenesProps {
  store: typeof HomeStore;
  firstCard: React.Ref<View>;
  onEdit: (scene: SceneBrief) => void;
  /** Missing for those who may not. */
  onCreate?: () => void;
  onMore: () => void;
  onRetry: () => void;
}

/**
 * The list isn't cut here, unlike the lighting scenes: the cloud itself sends only the newest few.
 */
export const Scenes = observer(function Scenes({ store, firstCard, onEdit, onCreate, onMore, onRetry }: ScenesProps) {
  return (
    <CardSection
      title={strings.familyMain.myScene}
      of={store.home}
      onRetry={onRetry}
      isEmpty={store.sceneList.length === 0}
      placeholders={{ height: 64 }}
      empty={strings.familyMain.noUsefulScene}
      onCreate={onCreate}
      onPressed={onMore}
    >
      {store.sceneList.map((scene, i) => (
        <CardHomeScene
          key={scene.id}
          ref={i === 0 ? firstCard : undefined}
          name={scene.name}
          icon={scene.icon}
          onPressed={() => store.runScene(scene)}
          onEditPressed={() => onEdit(scene)}
        />
      ))}
    </CardSection>
  );
});
