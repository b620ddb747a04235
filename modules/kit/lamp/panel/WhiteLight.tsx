/*
 * Joins brightness, colour temperature and the switch in one control, with the lamp's glow and the
 * heart around it. The values come from the store, and a finger's result goes back there on
 * release. A touch locks the page's scrolling, so each way in which it can end, aborted or
 * released, has to unlock it.
 */
import { observer } from "mobx-react";
import { StyleSheet, View } from "react-native";
import { NewColorLightBar } from "../../light/NewColorLightBar";
import { light_Min } from "../../light/scales";
import type { LampDetailStore } from "../LampDetailStore";
import { scale } from "../resource";
import { Glow } from "./Glow";
import { SaveButton } from "./SaveButton";

/** Brightness and colour temperature round the lamp's switch. */
export const WhiteLight = observer(function WhiteLight({ lamp }: { lamp: LampDetailStore }) {
  return (
    <View style={styles.box}>
      <Glow lamp={lamp} />
      <NewColorLightBar
        initLight={lamp.lightPer}
        initColor={lamp.colorPer}
        kelvinRange={lamp.kelvinRange}
        switchValue={lamp.isOn}
        onSwitch={() => void lamp.switchPower()}
        onStart={() => lamp.setCanScroll(false)}
        onAbort={() => lamp.setCanScroll(true)}
        onLightEnd={(progress) => {
          lamp.setCanScroll(true);
          // light_Min is applied here as in Brightness, so that the store gets the same kind of
          // number from either control.
          void lamp.onLightSlider(light_Min(progress));
        }}
        onColorEnd={(progress) => {
          lamp.setCanScroll(true);
          void lamp.onTemperature(progress);
        }}
      />
      <View style={styles.save}>
        <SaveButton lamp={lamp} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  box: { alignSelf: "stretch", alignItems: "center", justifyContent: "center" },
  save: { position: "absolute", top: scale(8), right: scale(20) },
});
