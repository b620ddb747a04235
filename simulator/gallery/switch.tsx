/*
 * Shows the two dimmer controls, the scene card and the curtain dialog of the switches. The
 * controls and the card get their callbacks from `say`, each under the callback's own name, so
 * that one action can be told from another. The dialog takes only `visible`, which Opened hands to
 * it.
 */
import * as React from "react";
import { ControlCurtainModal } from "../../modules/kit/switch/spare/ControlCurtainModal";
import { DeviceSceneCard } from "../../modules/kit/switch/spare/DeviceSceneCard";
import { BrightnessRuler } from "../../modules/MeshDimmerSwitch/knob/BrightnessRuler";
import { DimmerSlider } from "../../modules/MeshDimmerSwitch/knob/DimmerSlider";
import { picture } from "../pictures";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

/**
 * The card is given a scene for its left button alone, while presses of both buttons are reported.
 */
export function Switches() {
  return (
    <>
      <Sample name="DimmerSlider">
        {({ say }) => <DimmerSlider onAdd={say("onAdd")} onReduce={say("onReduce")} />}
      </Sample>
      <Sample name="BrightnessRuler">{({ say }) => <BrightnessRuler add={say("add")} reduce={say("reduce")} />}</Sample>
      <Sample name="DeviceSceneCard">
        {({ say }) => (
          <DeviceSceneCard
            leftBtnSceneHasConfigured
            leftBtnScene={{ name: "回家", icon: picture("scene/home") }}
            onEditBtnPress={say("onEditBtnPress")}
            onLeftBtnPress={say("onLeftBtnPress")}
            onRightBtnPress={say("onRightBtnPress")}
          />
        )}
      </Sample>
      <Opened name="ControlCurtainModal">{({ visible }) => <ControlCurtainModal visible={visible} />}</Opened>
    </>
  );
}
