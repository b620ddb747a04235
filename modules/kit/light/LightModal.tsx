import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { scale, scaleHeight } from "../../base/resource/dimens";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { WideButton } from "../../base/widget/button/WideButton";
import { BrightnessSlider } from "./BrightnessSlider";
import { HSVPicker } from "./HSVPicker";
import { strings } from "./resource/strings";
import type { KelvinRange } from "./scales";
import { brightnessOf, chosen, dimmed, type LightSetting, onWheel } from "./setting";
import { TemperatureRing } from "./TemperatureRing";

interface LightModalProps {
  visible: boolean;
  /** What the controls show at each opening. */
  start: LightSetting;
  kelvinRange: KelvinRange;
  /** White light is set on the wheel too; else on a ring, with a button that leads back to the start. */
  hasWheel: boolean;
  /** The slider sets 1 % at least; else 0 at its end, though it reads 1 %. */
  hasFloor?: boolean;
  /** A finger has set colour or warmth: the lamp can show it now. */
  onColor: (light: LightSetting) => void;
  /** A finger has set the brightness. */
  onLight: (light: LightSetting) => void;
  onCancel: () => void;
  onSure: (light: LightSetting) => void;
}

/** The sheet on which a saved light mode is changed. */
export function LightModal({ visible, start, kelvinRange, hasWheel, hasFloor, ...answer }: LightModalProps) {
  const [light, setLight] = React.useState(start);
  const [wasVisible, setWasVisible] = React.useState(visible);
  if (wasVisible !== visible) {
    setWasVisible(visible);
    if (visible) setLight(start);
  }
  const set = (next: LightSetting, report: (light: LightSetting) => void) => {
    setLight(next);
    report(next);
  };
  return (
    <Sheet visible={visible} ruled onCancel={answer.onCancel} onSure={() => answer.onSure(light)}>
      <View style={styles.controls}>
        {hasWheel || "h" in light ? (
          <HSVPicker
            isRGBMode={"h" in light}
            color={onWheel(light)}
            kelvinRange={kelvinRange}
            switchValue
            onColorChangeComplete={(color) => color && set(chosen(light, color, kelvinRange), answer.onColor)}
          />
        ) : (
          <TemperatureRing
            temperature={light.temperature}
            kelvinRange={kelvinRange}
            onEnd={(temperature) => set({ ...light, temperature }, answer.onColor)}
          />
        )}
        <BrightnessSlider
          light={brightnessOf(light)}
          onRelease={(progress) => set(dimmed(light, progress, hasFloor), answer.onLight)}
        />
        {!hasWheel && (
          <WideButton title={strings.reset} onPressEvent={() => setLight(start)} buttonStyle={styles.reset} />
        )}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  controls: { alignItems: "center", rowGap: scale(20), paddingVertical: scale(20) },
  reset: { width: scale(300), borderRadius: scaleHeight(25), backgroundColor: colors.colorBackground },
});
