import { Image, StyleSheet, Text, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { LightSlider } from "../../base/widget/touch/LightSlider";
import { images } from "./resource/images";
import { high_perToNum, light_Min, LIGHT_MIN_PER, perToNum, SLIDER_LIGHT, THOU_SLIDER_LIGHT } from "./scales";

interface BrightnessSliderProps {
  light: number;
  enabled?: boolean;
  /** Steps of 0.1 % instead of 5 %. */
  isFine?: boolean;
  /** Steps of another size. */
  step?: number;
  /** A finger below this sets 1 %. */
  lowEnd?: number;
  /** The read-out stops at 1 %, as a light does that a finger dims. */
  hasFloor?: boolean;
  onStart?: () => void;
  /** The slider was disabled or unmounted under the finger. */
  onAbort?: () => void;
  /** The finger has gone. */
  onRelease: (light: number) => void;
}

/** Sets a brightness, and tells it in percent. */
export function BrightnessSlider(props: BrightnessSliderProps) {
  const { light, enabled = true, isFine = false, hasFloor = true, onStart, onAbort, onRelease } = props;
  const { step = isFine ? THOU_SLIDER_LIGHT : SLIDER_LIGHT, lowEnd = 0 } = props;
  const settled = (progress: number) => (progress < lowEnd && progress !== light ? LIGHT_MIN_PER : progress);
  return (
    <LightSlider
      enabled={enabled}
      followsWhileOff
      initProgress={light}
      step={step}
      renderTop={(progress) => {
        const shown = light_Min(settled(progress), hasFloor);
        return (
          <View style={styles.line}>
            <Image source={images.lightSun()} style={styles.sun} />
            <Text style={styles.percent}>{`${isFine ? high_perToNum(shown) : perToNum(shown)}%`}</Text>
          </View>
        );
      }}
      onStart={onStart}
      onAbort={onAbort}
      onRelease={(progress) => onRelease(settled(progress))}
    />
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  sun: { width: scale(20), height: scale(20) },
  percent: { fontSize: dimens.fontSize14, color: colors.colorFontMain, fontVariant: ["tabular-nums"] },
});
