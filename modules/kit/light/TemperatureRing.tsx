import { StyleSheet, Text } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens } from "../../base/resource/dimens";
import { ColorCircle } from "../../base/widget/touch/ColorCircle";
import { strings } from "./resource/strings";
import { color_perToControl, COLORSTEP, getColorStep, type KelvinRange } from "./scales";

interface TemperatureRingProps {
  /** 0 warm, 1 cold. */
  temperature: number;
  kelvinRange: KelvinRange;
  onStart?: () => void;
  onEnd: (temperature: number) => void;
}

/** The ring for white light, with its kelvin in the middle. */
export function TemperatureRing({ temperature, kelvinRange, onStart, onEnd }: TemperatureRingProps) {
  return (
    <ColorCircle
      initProgress={temperature}
      step={getColorStep(kelvinRange)}
      renderInner={(progress) => (
        <>
          <Text style={styles.kelvin}>{`${color_perToControl(progress, { ...kelvinRange, step: COLORSTEP })}K`}</Text>
          <Text style={styles.name}>{strings.colorTemp}</Text>
        </>
      )}
      onStart={onStart}
      onEnd={onEnd}
    />
  );
}

const styles = StyleSheet.create({
  kelvin: { fontSize: dimens.fontSize28, color: colors.colorFontMain, fontVariant: ["tabular-nums"] },
  name: { marginTop: dimens.scale(4), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
