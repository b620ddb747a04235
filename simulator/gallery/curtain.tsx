/*
 * Shows the curtain widgets, each inside a wrapper that calls its child function with what the
 * widget needs. The touch pictures and the sliders draw from the sample's `value` and send changes
 * back through `set`, so a drag shows at once. The buttons keep no value and only report a press
 * through `say`.
 */
import * as React from "react";
import { View } from "react-native";
import { AddCountDownModal } from "../../modules/FantasyCurtain/countdown/AddCountDownModal";
import { CurtainButtons } from "../../modules/kit/curtain/CurtainButtons";
import { CurtainSliders } from "../../modules/kit/curtain/CurtainSliders";
import { CurtainTouch } from "../../modules/kit/curtain/picture/CurtainTouch";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

const REST = { kind: "rest" } as const;
const DRAG = { gain: 1.5, oneSidedGain: 1.5, addsUp: false };

export function Curtain() {
  // The `as const` pairs stay tuples of differing length: "normal" has no second item, so its
  // `angle` is undefined, while "left" gets 45. A slider's `change` is merged over the old value,
  // so moving one slider keeps the other's number.
  return (
    <>
      {([["normal"], ["left", 45]] as const).map(([type, angle]) => (
        <Sample key={type} name={`CurtainTouch ${type}`} start={40}>
          {({ value, set }) => (
            <View style={{ marginTop: 12 }}>
              <CurtainTouch
                {...{ type, cue: REST, drag: DRAG, curtainOpenScale: value, curtainClipAngle: angle }}
                showsText
                onHold={() => {}}
                onDragged={set}
              />
            </View>
          )}
        </Sample>
      ))}
      <Sample name="CurtainButtons">
        {({ say }) => <CurtainButtons names={{ open: "开", pause: "停", close: "关" }} onPress={say("onPress")} />}
      </Sample>
      <Sample name="CurtainSliders" start={{ percent: 40, flipAngle: 90 }}>
        {({ value, set }) => <CurtainSliders {...value} asCards onChange={(change) => set({ ...value, ...change })} />}
      </Sample>
      <Opened name="AddCountDownModal">{(window) => <AddCountDownModal {...window} />}</Opened>
    </>
  );
}
