import { observer } from "mobx-react";
import * as React from "react";
import { Image, StyleSheet, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { throttle } from "../../base/util/throttle";
import { DragScroll } from "../../base/widget/touch/DragScroll";
import type { QvKelvoDetailSource } from "../QvKelvoDetailStore";
import { CARD, CardLayout } from "./CardLayout";
import { LightRow } from "./LightRow";
import { type CarriedLight, LoopCard } from "./LoopCard";

const HOVER_MS = 50;

/** A card for each loop that has lights. A light is dragged onto another card, or below the last into a new loop. */
export const SortTableList = observer(function SortTableList({ store }: { store: QvKelvoDetailSource }) {
  const { loops } = store;
  const cards = () => loops.loopInfo.value.filter(({ lightInfo }) => lightInfo.length > 0);
  const [layout] = React.useState(() => new CardLayout(cards));
  const [hover] = React.useState(() => throttle((top: number) => layout.hover(top), HOVER_MS));

  // the light goes where the mark stood
  const drop = ({ light, source }: CarriedLight, _top: number, hasLifted: boolean) => {
    const { target, isPastEnd } = layout;
    layout.endDrag();
    if (!hasLifted) return;
    if (isPastEnd) void loops.loopAdd(light);
    else if (target !== undefined && target !== source) void loops.loopMove(light, target);
  };
  return (
    <DragScroll<CarriedLight>
      runsOn
      renderCarried={({ light }) => <LightRow light={light} isCarried />}
      onCarry={(_, top, hasFingerMoved) => hasFingerMoved && hover(top)}
      onDrop={drop}
      contentContainerStyle={styles.cards}
    >
      {cards().map((loop) => (
        <LoopCard key={loop.loopNum} loop={loop} store={store} layout={layout} />
      ))}
      <End layout={layout} />
    </DragScroll>
  );
});

/** The room below the last card, which shows the outline of a new one while a drop would make it. */
const End = observer(function End({ layout }: { layout: CardLayout }) {
  return (
    <View style={styles.end}>
      {layout.isPastEnd && (
        <View style={styles.newCard}>
          <Image source={images.addIcon()} style={styles.plus} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  cards: { paddingHorizontal: dimens.outEdgeDistance },
  end: { height: CARD.end, paddingBottom: CARD.gap },
  newCard: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: dimens.borderRadius,
    borderWidth: 2,
    borderStyle: "dashed",
    borderColor: colors.colorTheme,
  },
  plus: { width: scale(24), height: scale(24) },
});
