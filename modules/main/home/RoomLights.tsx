import { observer } from "mobx-react";
import * as React from "react";
import { CardHomeLightingControl } from "../card/CardHomeLightingControl";
import { CardHomeNoData } from "../card/CardHomeNoData";
import { strings } from "../resource";
import type { HomeStore } from "./HomeStore";
import { Placeholders, Section } from "../Section";

export const RoomLights = observer(function RoomLights({ store }: { store: typeof HomeStore }) {
  const { roomLightList: rooms } = store;
  return (
    <Section title={strings.familyMain.lightingControl}>
      {!rooms && <Placeholders count={1} width="100%" height={200} />}
      {rooms?.length === 0 && <CardHomeNoData title={strings.familyMain.noSpaceLightingControl} />}
      {rooms?.map((room) => (
        <CardHomeLightingControl
          key={room.roomId}
          data={room}
          onSwitchChanged={store.onSpaceLightSwitchChanged}
          onLightSliderStart={store.onLightSliderStart}
          onLightSliderChanged={store.onLightSliderChanged}
        />
      ))}
    </Section>
  );
});
