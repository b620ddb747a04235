import { observer } from "mobx-react";
import * as React from "react";
import { CardHomeLightingControl } from "../card/CardHomeLightingControl";
import { CardSection } from "../CardSection";
import { strings } from "../resource";
import type { HomeStore } from "./HomeStore";

export const RoomLights = observer(function RoomLights({ store }: { store: typeof HomeStore }) {
  return (
    <CardSection
      title={strings.familyMain.lightingControl}
      list={store.roomLightList}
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
