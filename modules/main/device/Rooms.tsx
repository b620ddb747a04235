/*
 * Lays out the rooms as tabs and the cards of each as a two-column grid. Rooms decides which tab
 * is shown and gives that grid alone the page's scroll ref and the new card. Each grid reports its
 * scrolling to its own ScrollDepth, from which DrawnAhead learns which cards to draw.
 */
import * as React from "react";
import { ScrollView, StyleSheet, type View } from "react-native";
import { NoDataWidget } from "../../base/widget/state/NoDataWidget";
import { Refresh } from "../../base/widget/list/Refresh";
import { TabView } from "../../base/widget/layout/TabView";
import type { DeviceRoom } from "../cloud";
import { DrawnAhead, ScrollDepth } from "../DrawnAhead";
import { dimens, scale, strings } from "../resource";
import type { DeviceCard } from "./DeviceCard";
import { CARD_HEIGHT, DeviceItem } from "./DeviceItem";

type Room = DeviceRoom<DeviceCard>;

interface RoomsProps {
  rooms: readonly Room[];
  onRefresh: () => void;
  onSwitch: (card: DeviceCard) => void;
  /** Of the chosen room. */
  scroll?: React.Ref<ScrollView>;
  /**
   * Compared by identity, so it must be the very object in `deviceList`, not a copy with the same
   * key.
   */
  newCard?: DeviceCard;
  newCardView?: React.Ref<View>;
}

/** One tab per room, each with a grid of cards. The chosen room stays when the list is loaded again. */
export function Rooms({ rooms, scroll, newCard, newCardView, ...rest }: RoomsProps) {
  // Name and place are both kept. If "厨房" was chosen at 2 and now stands at 1, `names[2]` no
  // longer matches and `indexOf` finds 1. A room that is gone gives -1, which becomes tab 0.
  const [chosen, choose] = React.useState({ name: "", tab: 0 });
  const names = rooms.map(({ roomName }) => roomName);
  // names can repeat, and places change
  const shown = names[chosen.tab] === chosen.name ? chosen.tab : Math.max(0, names.indexOf(chosen.name));
  // The refs hold one view each, so a second grid that took them would replace the first.
  return (
    <TabView titles={names} tab={shown} onTab={(tab) => choose({ name: names[tab]!, tab })}>
      {(tab) => (
        <Grid
          cards={rooms[tab]!.deviceList}
          {...rest}
          {...(tab === shown ? { scroll, newCard, newCardView } : { isAside: true })}
        />
      )}
    </TabView>
  );
}

/**
 * Used for the layout and for the height estimate, which must agree: ten cards fill five lines, 10
 * * (CARD_HEIGHT + GAP) / 2.
 */
const GAP = scale(9);
/** Two cards share a line. */
const heightPerCard = () => (CARD_HEIGHT + GAP) / 2;

interface GridProps extends Omit<RoomsProps, "rooms"> {
  cards: readonly DeviceCard[];
  isAside?: boolean;
}

/**
 * Memoized by shallow comparison, so a new array or callback from the parent draws the grid again.
 */
const Grid = React.memo(function Grid({
  cards,
  isAside,
  onRefresh,
  onSwitch,
  scroll,
  newCard,
  newCardView,
}: GridProps) {
  // Made once per mounted grid; a new one on each draw would forget how far the user has scrolled.
  const [depth] = React.useState(() => new ScrollDepth());
  return (
    <ScrollView
      ref={scroll}
      {...depth.scrollProps}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.grid}
      refreshControl={<Refresh refreshing={false} onRefresh={onRefresh} />}
    >
      {cards.length === 0 && <NoDataWidget remark={strings.noDeviceData} />}
      <DrawnAhead list={cards} depth={depth} heightOf={heightPerCard} isAside={isAside} including={newCard}>
        {(card) => (
          <DeviceItem
            key={card.key}
            ref={card === newCard ? newCardView : undefined}
            card={card}
            controllerEvent={onSwitch}
          />
        )}
      </DrawnAhead>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  grid: {
    flexGrow: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignContent: "flex-start",
    gap: GAP,
    paddingHorizontal: dimens.outEdgeDistance,
    paddingTop: scale(4),
    paddingBottom: dimens.outEdgeDistance,
  },
});
