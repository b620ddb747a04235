import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { scale } from "../../base/resource/dimens";
import { colorAt } from "../../base/util/color";
import { LightArc, type Shades } from "./LightArc";
import { PowerButton } from "./PowerButton";
import { images } from "./resource/images";
import { strings } from "./resource/strings";
import {
  color_perToControl,
  COLORSTEP,
  getColorStep,
  type KelvinRange,
  light_Min,
  perToNum,
  SLIDER_LIGHT,
  WHITES,
} from "./scales";

interface NewColorLightBarProps {
  /** Fractions; the colour temperature goes from warm to cold. */
  initLight: number;
  initColor: number;
  kelvinRange: KelvinRange;
  switchValue: boolean;
  onSwitch: () => void;
  /** A finger has come down: the page had better not scroll now. */
  onStart: () => void;
  /** The light went off, or the page closed, under the finger. */
  onAbort?: () => void;
  /** The finger has gone. */
  onLightEnd: (light: number) => void;
  onColorEnd: (color: number) => void;
}

/** A circle round the switch of a white light: brightness above, colour temperature below. */
export function NewColorLightBar(props: NewColorLightBarProps) {
  const { kelvinRange, switchValue: isOn, onStart, onAbort } = props;
  return (
    <View style={styles.bar}>
      <LightArc
        isUpper
        accessibilityLabel={strings.brightness}
        enabled={isOn}
        initProgress={props.initLight}
        step={SLIDER_LIGHT}
        track={isOn ? white : grey}
        filling={glow}
        icon={images.lightSun()}
        dotColor={() => colors.colorTheme}
        readOut={(light) => `${perToNum(light_Min(light), SLIDER_LIGHT)}%`}
        onStart={onStart}
        onAbort={onAbort}
        onEnd={props.onLightEnd}
      />
      <LightArc
        isUpper={false}
        accessibilityLabel={strings.colorTemp}
        enabled={isOn}
        initProgress={props.initColor}
        step={getColorStep(kelvinRange)}
        track={whites}
        icon={images.icon_temp()}
        dotColor={(color) => colorAt(WHITES, color)}
        readOut={(color) => `${color_perToControl(color, { ...kelvinRange, step: COLORSTEP })}k`}
        onStart={onStart}
        onAbort={onAbort}
        onEnd={props.onColorEnd}
      />
      <View pointerEvents="box-none" style={styles.middle}>
        {/* a finger that just misses it would set a light */}
        <PowerButton isOn={isOn} onPress={props.onSwitch} diameter={scale(68)} reach={scale(20)} />
      </View>
    </View>
  );
}

const white: Shades = [{ color: "white" }];
const grey: Shades = [{ color: "#EBEBF0" }];
const glow: Shades = [{ color: colors.colorTheme, opacity: 0 }, { color: colors.colorTheme }];
const whites: Shades = WHITES.map((color) => ({ color }));

const styles = StyleSheet.create({
  /** The line above the circle is for the value under a finger. */
  bar: { paddingTop: scale(24) },
  middle: { ...StyleSheet.absoluteFill, top: scale(24), alignItems: "center", justifyContent: "center" },
});
