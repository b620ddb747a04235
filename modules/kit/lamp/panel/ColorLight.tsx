/*
 * Puts together the round control of a lamp that has colours, with its glow, the heart and the
 * button that turns the wheel over. The wheel shows what the store holds, and a finger's choice
 * goes back to the store when it is let go. The page's scrolling is locked from the start of a
 * touch until its release, or the page could move along under the finger.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { FaceButton } from "../../light/FaceButton";
import { HSVPicker } from "../../light/HSVPicker";
import type { Hsv } from "../../light/hsv";
import { hsvOfWhite } from "../../light/wheelFaces";
import type { LampDetailStore } from "../LampDetailStore";
import { scale } from "../resource";
import { Glow } from "./Glow";
import { RGBGuideModal } from "./RGBGuideModal";
import { SaveButton } from "./SaveButton";

/** The wheel with its two faces, colours and white light, and the lamp's switch in the middle. */
export const ColorLight = observer(function ColorLight({ lamp }: { lamp: LampDetailStore }) {
  // RGBGuideModal measures this view in the window to lay its ring over the button, so the view
  // may not be collapsed away on Android.
  const faceButton = React.useRef<View>(null);
  const isColor = lamp.isShowRGBMode;
  // Without a colour there is nothing to send, but scrolling must come back all the same, or the
  // page would stay fixed.
  const release = (color?: Hsv) => {
    lamp.setCanScroll(true);
    if (color) void lamp.onColorChange(color);
  };
  return (
    <View style={styles.box}>
      <Glow lamp={lamp} />
      <HSVPicker
        isRGBMode={isColor}
        color={isColor ? lamp.hsvColor : hsvOfWhite(lamp.colorPer)}
        kelvinRange={lamp.kelvinRange}
        switchValue={lamp.isOn}
        onSwitchPressed={() => void lamp.switchPower()}
        onInteractionStart={() => lamp.setCanScroll(false)}
        onColorChangeComplete={release}
      />
      <View style={styles.save}>
        <SaveButton lamp={lamp} />
      </View>
      <View ref={faceButton} collapsable={false} style={styles.face}>
        <FaceButton isColor={isColor} onPress={() => lamp.onModeChange(!isColor)} />
      </View>
      <RGBGuideModal visible={lamp.rgbGuideModalVisible} button={faceButton} onTouch={() => lamp.closeGuide()} />
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignSelf: "stretch", alignItems: "center", justifyContent: "center" },
  save: { position: "absolute", top: scale(8), right: scale(20) },
  face: { position: "absolute", bottom: 0, right: scale(20) },
});
