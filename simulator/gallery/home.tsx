/*
 * Shows the cards of the home's tabs with made-up data in the shapes the cards expect. Cards with
 * a state get it from their sample's `value` and write it back through `set`; the other callbacks
 * only go to `say`. Long names stand beside short ones, to show how a card copes with both.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { CardAutoScene } from "../../modules/main/card/CardAutoScene";
import { CardHomeGeneralUseLighting } from "../../modules/main/card/CardHomeGeneralUseLighting";
import { CardHomeLightingControl } from "../../modules/main/card/CardHomeLightingControl";
import { CardHomeNoData } from "../../modules/main/card/CardHomeNoData";
import { CardHomeScene } from "../../modules/main/card/CardHomeScene";
import { CardRecommendScene } from "../../modules/main/card/CardRecommendScene";
import type { RoomLight, RoomLightDevice } from "../../modules/main/cloud";
import { picture } from "../pictures";
import { Sample } from "./Sample";
import { longName } from "./texts";

/** As the tabs place them. */
const Line = ({ children }: { children: React.ReactNode }) => <View style={styles.line}>{children}</View>;

/**
 * The fields the automatic scene's card needs but its sample doesn't vary; name, switch state and
 * pictures are added where it is drawn.
 */
const scene = { id: 1, icon: "", mode: 1, editStatus: 0 };
const lighting = { id: 1, onIcon: "", offIcon: "" };
/**
 * Builds a lamp whose switch follows from its brightness: 800 gives `PowerSwitch` 1, and 0 gives
 * 0. The name doubles as `iotId`, so lamps in one list need different names to have different ids.
 */
const lamp = (nickName: string, brightness: number, status: "ONLINE" | "OFFLINE" = "ONLINE"): RoomLightDevice => ({
  iotId: nickName,
  nickName,
  status,
  elementIdentifier: "PowerSwitch",
  property: { PowerSwitch: { value: brightness > 0 ? 1 : 0 }, BrightValue: { value: brightness } },
});
/**
 * One bright lamp, one very dim with a long name, one that is off, and one that is offline
 * although its brightness of 300 still sets its switch to 1.
 */
const lamps = [lamp("落地灯", 800), lamp(longName, 5), lamp("壁灯", 0), lamp("筒灯", 300, "OFFLINE")];
/**
 * `lightNum` is taken from the list, here 4, so the two can't disagree. The room's `status` is a
 * field of its own: the sample's switch replaces only that, and the lamps keep their values.
 */
const room: RoomLight = { roomId: 1, roomName: "客厅", lightNum: lamps.length, status: 1, deviceList: lamps };

/** The cards of the home's tabs. */
export function Home() {
  // The two general lighting cards share one value and show opposite states: 1 draws the first as
  // ON and the second as OFF. The second must therefore invert what it is asked for, so a wanted 1
  // stores 0, which draws it as ON. The casts on `start` give the value its full type, `0 | 1` or
  // `boolean`, rather than leave it to be inferred from the one literal.
  return (
    <>
      <Sample name="CardHomeScene">
        {({ say }) => (
          <Line>
            <CardHomeScene name={longName} onPressed={say("onPressed")} onEditPressed={say("onEditPressed")} />
            <CardHomeScene name="回家" onPressed={say("onPressed")} />
          </Line>
        )}
      </Sample>
      <Sample name="CardHomeGeneralUseLighting" start={1 as 0 | 1}>
        {({ value, set, say }) => (
          <Line>
            <CardHomeGeneralUseLighting
              data={{ ...lighting, name: "观影", onOffState: value ? "ON" : "OFF" }}
              onPressed={set}
            />
            <CardHomeGeneralUseLighting
              data={{ ...lighting, name: longName, onOffState: value ? "OFF" : "ON" }}
              onPressed={(wanted) => set(wanted ? 0 : 1)}
              onEditPressed={say("onEditPressed")}
            />
          </Line>
        )}
      </Sample>
      <Sample name="CardHomeLightingControl" start={room}>
        {({ value, set, say }) => (
          <Line>
            <CardHomeLightingControl
              data={value}
              onSwitchChanged={(_, status) => set({ ...value, status })}
              onLightSliderStart={say("onLightSliderStart")}
              onLightSliderChanged={say("onLightSliderChanged")}
            />
          </Line>
        )}
      </Sample>
      <Sample name="CardAutoScene" start={true as boolean}>
        {({ value, set, say }) => (
          <Line>
            <CardAutoScene
              data={{
                ...scene,
                name: longName,
                enable: value,
                imageUrls: [picture("small/lamp-group-on"), "", "", ""],
              }}
              onPressed={say("onPressed")}
              onSwitchChanged={set}
            />
          </Line>
        )}
      </Sample>
      <Sample name="CardRecommendScene">
        {({ say }) => (
          <Line>
            <CardRecommendScene
              data={{ name: "起床", desc: "窗帘和灯一起打开", openStatus: 0 }}
              onPressed={() => say("onPressed")()}
            />
            <CardRecommendScene
              data={{ name: longName, desc: longName, openStatus: 1 }}
              onPressed={() => say("onPressed")()}
            />
          </Line>
        )}
      </Sample>
      <Sample name="CardHomeNoData">
        {({ say }) => (
          <Line>
            <CardHomeNoData title="暂无可用场景" onPressed={say("onPressed")} />
            <CardHomeNoData title="暂无可用场景" />
          </Line>
        )}
      </Sample>
    </>
  );
}

/**
 * Cards that don't fit beside each other wrap onto a new row. `rowGap` acts only between such
 * rows, and `space-between` pushes the cards of a row to its two edges.
 */
const styles = StyleSheet.create({
  line: {
    width: "100%",
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: 11,
    paddingHorizontal: 20,
  },
});
