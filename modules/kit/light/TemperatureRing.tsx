/*
 * Shows white light as a ring to drag, with the kelvin inside it or, while the light is off, a
 * notice instead. `kelvinRange` serves both the ring's step and the reading, so the two agree. The
 * kelvin follow the progress that the circle hands to `renderInner`; `temperature` only sets where
 * it starts.
 */
import { StyleSheet, Text } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { ColorCircle } from "../../base/widget/touch/ColorCircle";
import { strings } from "./resource/strings";
import { color_perToControl, COLORSTEP, getColorStep, type KelvinRange } from "./scales";

interface TemperatureRingProps {
  /** 0 warm, 1 cold. */
  temperature: number;
  kelvinRange: KelvinRange;
  /** While the light is off, the ring says so and takes no finger. */
  isOn?: boolean;
  /** Stands after the kelvin. */
  unit?: "K" | "k";
  onStart?: () => void;
  /**
   * Gets the fraction from 0 to 1, not kelvin: LightModal stores it as the setting's `temperature`
   * unchanged.
   */
  onEnd: (temperature: number) => void;
}

/** The ring for white light, with its kelvin in the middle. */
export function TemperatureRing(props: TemperatureRingProps) {
  const { temperature, kelvinRange, isOn = true, unit = "K", onStart, onEnd } = props;
  return (
    <ColorCircle
      enable={isOn}
      initProgress={temperature}
      step={getColorStep(kelvinRange)}
      renderInner={(progress) =>
        !isOn ? (
          <Text style={styles.off}>{strings.lightOff}</Text>
        ) : (
          <>
            <Text style={styles.kelvin}>
              {color_perToControl(progress, { ...kelvinRange, step: COLORSTEP }) + unit}
            </Text>
            <Text style={styles.name}>{strings.colorTemp}</Text>
          </>
        )
      }
      onStart={onStart}
      onEnd={onEnd}
    />
  );
}

/**
 * Digits of equal width keep the kelvin from shifting sideways as the number changes.
 */
const styles = StyleSheet.create({
  kelvin: { fontSize: dimens.fontSize28, color: colors.colorFontMain, fontVariant: ["tabular-nums"] },
  off: { fontSize: dimens.fontSize20, fontWeight: "bold", color: colors.colorFontMain },
  name: { marginTop: scale(4), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
