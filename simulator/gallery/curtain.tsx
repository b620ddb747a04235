import * as React from "react";
import { CurtainButtons } from "../../modules/kit/curtain/CurtainButtons";
import { CurtainSliders } from "../../modules/kit/curtain/CurtainSliders";
import { Sample } from "./Sample";

export function Curtain() {
  return (
    <>
      <Sample name="CurtainButtons">
        {({ say }) => <CurtainButtons names={{ open: "开", pause: "停", close: "关" }} onPress={say("onPress")} />}
      </Sample>
      <Sample name="CurtainSliders" start={{ percent: 40, flipAngle: 90 }}>
        {({ value, set }) => <CurtainSliders {...value} asCards onChange={(change) => set({ ...value, ...change })} />}
      </Sample>
    </>
  );
}
