/*
 * Draws the sheet for the light of one loop and passes each gesture on to `LoopLightStore`. It
 * keeps no state itself: the store's `suffix` decides whether the sheet is open, and `isNaming`
 * whether the name dialog lies over it. Commands go from here to the store and on to the
 * controller, and their result comes back as observed values that redraw the sheet.
 */
import { observer } from "mobx-react";
import { Image, Keyboard, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { BrightnessSlider } from "../../kit/light/BrightnessSlider";
import { HeartButton } from "../../kit/light/HeartButton";
import { InputModal } from "../../kit/light/InputModal";
import { images } from "../../kit/light/resource/images";
import { TemperatureRing } from "../../kit/light/TemperatureRing";
import { KELVIN_RANGE } from "../../kit/trackLight/loops";
import { strings } from "../strings";
import type { LoopLightStore } from "./LoopLightStore";
import { renderModeStrip } from "./modeStrip";

interface LoopLightModalProps {
  light: LoopLightStore;
  /** The user may save colours. */
  showSave: boolean;
}

/** The sheet with the light of one loop. Each control sends when its finger lifts, so there is nothing to confirm. */
export const LoopLightModal = observer(function LoopLightModal({ light, showSave }: LoopLightModalProps) {
  // `isOn` is what the controller has confirmed, so the switch flips only after an answer, while
  // ring and slider show a set value at once.
  const { isOn, isNaming, modes } = light;
  const foot = useFoot();
  // without both lists nobody knows whether the light is a mode already
  const hasHeart = showSave && isOn && modes.builtIn.isLoaded && modes.saved.isLoaded;
  // Works in two stages: while a name is asked for it drops only that question, and the sheet
  // stays open.
  const close = () => (isNaming ? light.setIsNaming(false) : light.clearData());
  // The dialog isn't closed here. The store does that once the colour is saved, so after a failure
  // it is still open.
  const save = (name: string) => {
    Keyboard.dismiss();
    void light.saveLightModal(name);
  };
  // The name dialog is part of the sheet's own content, as an overlay. Meanwhile the controls
  // beneath are hidden from screen readers.
  const sheet = (
    <>
      <View aria-hidden={isNaming} style={[styles.sheet, { paddingBottom: foot + GAP }]}>
        <View style={styles.heading}>
          <Text accessibilityRole="header" style={styles.title}>
            {strings.lightTitle}
          </Text>
          <View style={styles.heart}>
            {hasHeart && <HeartButton canSave={!light.mode} onSave={() => light.setIsNaming(true)} />}
          </View>
        </View>
        <TemperatureRing
          temperature={light.temperature}
          kelvinRange={KELVIN_RANGE}
          isOn={isOn}
          onEnd={(temperature) => light.sendTemperature(temperature)}
        />
        <BrightnessSlider
          light={isOn ? light.brightness : 0}
          enabled={isOn}
          onRelease={(brightness) => light.sendBrightness(brightness)}
        />
        {renderModeStrip(light)}
        <TouchableOpacity
          accessibilityRole="switch"
          accessibilityLabel={strings.power}
          aria-checked={isOn}
          onPress={() => light.sendPower()}
          style={styles.power}
        >
          <Image source={isOn ? images.icon_switch_on() : images.icon_switch_off()} style={styles.powerIcon} />
        </TouchableOpacity>
      </View>
      <InputModal isOverlay visible={isNaming} value="" onCancel={close} onSure={save} />
    </>
  );
  // 0 can mean closed because no loop has it: suffix 1 is the whole controller, and loop 1 has
  // suffix 2.
  return <Sheet visible={light.suffix !== 0} onOutside={close} onBack={close} custom={sheet} />;
});

const { borderRadius } = dimens;
const GAP = scale(14);
/**
 * The heart is positioned absolutely, so the title stays centred whether it shows or not.
 */
const styles = StyleSheet.create({
  sheet: {
    alignItems: "center",
    rowGap: GAP,
    borderTopLeftRadius: borderRadius,
    borderTopRightRadius: borderRadius,
    backgroundColor: colors.colorBackground,
  },
  heading: { alignSelf: "stretch", height: scale(50), alignItems: "center", justifyContent: "center" },
  title: { fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  heart: { position: "absolute", right: scale(20) },
  power: {
    width: scale(343),
    height: scale(50),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(25),
    backgroundColor: colors.white,
  },
  powerIcon: { width: scale(28), height: scale(28) },
});
