/*
 * Lists the rooms with their lamps, and leaves it to `DrawnAhead` to draw those near the visible
 * part, judging by the scroll depth and the height of each card. Switches and sliders report
 * straight to the store, whose new room records come back through the observer.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { CardHomeLightingControl, foldedHeightOf } from "../card/CardHomeLightingControl";
import { CardSection } from "../CardSection";
import type { RoomLight } from "../cloud";
import { DrawnAhead, type ScrollDepth } from "../DrawnAhead";
import { dimens, images, strings } from "../resource";
import { LINE_GAP } from "../Section";
import type { HomeStore } from "./HomeStore";

interface RoomLightsProps {
  store: typeof HomeStore;
  depth: ScrollDepth;
  onRetry: () => void;
}

/** Scenes and lightings stand above the rooms. */
const IN_SIGHT = dimens.screenHeight / 3;

/**
 * Stands outside the component, so that each drawing passes the same function on.
 */
const heightOf = (room: RoomLight) => foldedHeightOf(room) + LINE_GAP;

export const RoomLights = observer(function RoomLights({ store, depth, onRetry }: RoomLightsProps) {
  const { roomLightList: rooms } = store;
  // The store's methods can be handed over bare because they are bound actions; an unbound one
  // would lose its `this`.
  return (
    <CardSection
      title={strings.familyMain.lightingControl}
      of={store.home}
      onRetry={onRetry}
      isEmpty={rooms.length === 0}
      placeholders={{ height: 200, width: "100%", count: 1 }}
      empty={strings.familyMain.noSpaceLightingControl}
      emptyPicture={images.noLamps()}
    >
      <DrawnAhead list={rooms} depth={depth} heightOf={heightOf} inSight={IN_SIGHT}>
        {(room) => (
          <CardHomeLightingControl
            key={room.roomId}
            data={room}
            onSwitchChanged={store.onSpaceLightSwitchChanged}
            onLightSliderStart={store.onLightSliderStart}
            onLightSliderAbort={store.onLightSliderAbort}
            onLightSliderChanged={store.onLightSliderChanged}
          />
        )}
      </DrawnAhead>
    </CardSection>
  );
});
