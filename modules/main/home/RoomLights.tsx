import { observer } from "mobx-react";
import * as React from "react";
import { CardHomeLightingControl } from "../card/CardHomeLightingControl";
import { CardSection } from "../CardSection";
import { strings } from "../resource";
import type { HomeStore } from "./HomeStore";

/** No phone shows more below the scenes. */
const IN_SIGHT = 2;

export const RoomLights = observer(function RoomLights({ store }: { store: typeof HomeStore }) {
  const { roomLightList: rooms } = store;
  // The rooms out of sight follow when nothing more urgent waits, such as a finger.
  const count = React.useDeferredValue(Math.max(rooms?.length ?? 0, IN_SIGHT), IN_SIGHT);
  return (
    <CardSection
      title={strings.familyMain.lightingControl}
      list={rooms?.slice(0, count)}
      placeholders={{ height: 200, width: "100%", count: 1 }}
      empty={strings.familyMain.noSpaceLightingControl}
    >
      {(room) => (
        <CardHomeLightingControl
          key={room.roomId}
          data={room}
          onSwitchChanged={store.onSpaceLightSwitchChanged}
          onLightSliderStart={store.onLightSliderStart}
          onLightSliderChanged={store.onLightSliderChanged}
        />
      )}
    </CardSection>
  );
});
