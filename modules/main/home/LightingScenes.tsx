import { observer } from "mobx-react";
import * as React from "react";
import type { View } from "react-native";
import { CardHomeGeneralUseLighting } from "../card/CardHomeGeneralUseLighting";
import { CardHomeNoData } from "../card/CardHomeNoData";
import { strings } from "../resource";
import type { HomeStore } from "./HomeStore";
import { Placeholders, Section } from "../Section";

/** The Scene tab has them all. */
const SHOWN = 4;

interface LightingScenesProps {
  store: typeof HomeStore;
  firstCard: React.Ref<View>;
  /** Missing for those who may not. */
  onCreate?: () => void;
  onMore: () => void;
}

export const LightingScenes = observer(function LightingScenes(props: LightingScenesProps) {
  const { store, firstCard, onCreate, onMore } = props;
  const { lightEffectList: scenes } = store;
  return (
    <Section title={strings.familyMain.generalUseLighting} onPressed={onMore}>
      {!scenes && <Placeholders height={118} />}
      {scenes?.length === 0 && <CardHomeNoData title={strings.familyMain.noLightingScene} onPressed={onCreate} />}
      {scenes?.slice(0, SHOWN).map((scene, i) => (
        <CardHomeGeneralUseLighting
          key={scene.id}
          ref={i === 0 ? firstCard : undefined}
          data={scene}
          onPressed={(value) => store.onLightingSceneSwitchChanged(scene, value)}
        />
      ))}
    </Section>
  );
});
