import { observer } from "mobx-react";
import * as React from "react";
import type { View } from "react-native";
import { CardHomeNoData } from "../card/CardHomeNoData";
import { CardHomeScene } from "../card/CardHomeScene";
import type { SceneBrief } from "../cloud";
import { strings } from "../resource";
import type { HomeStore } from "./HomeStore";
import { Placeholders, Section } from "../Section";

interface ScenesProps {
  store: typeof HomeStore;
  firstCard: React.Ref<View>;
  onEdit: (scene: SceneBrief) => void;
  /** Missing for those who may not. */
  onCreate?: () => void;
  onMore: () => void;
}

export const Scenes = observer(function Scenes({ store, firstCard, onEdit, onCreate, onMore }: ScenesProps) {
  const { sceneList: scenes } = store;
  return (
    <Section title={strings.familyMain.myScene} onPressed={onMore}>
      {!scenes && <Placeholders height={64} />}
      {scenes?.length === 0 && <CardHomeNoData title={strings.familyMain.noUsefulScene} onPressed={onCreate} />}
      {scenes?.map((scene, i) => (
        <CardHomeScene
          key={scene.id}
          ref={i === 0 ? firstCard : undefined}
          name={scene.name}
          icon={scene.icon}
          onPressed={() => store.runScene(scene)}
          onEditPressed={() => onEdit(scene)}
        />
      ))}
    </Section>
  );
});
