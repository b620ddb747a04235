/*
 * Two bottom sheets set a light in a scene: one has a ring for white light, the other a wheel for
 * colours and white. They keep no state of their own. They read a SceneLightPropertyStore, passed
 * in as `draft`, and hand what the user sets back to its methods; the store changes its
 * observables, and the observer components render again from them. `onSure` and `onCancel` travel
 * untouched inside `sheet` to DraftSheet.
 */
import { observer } from "mobx-react";
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from "react-native";
import { BrightnessSlider } from "../../kit/light/BrightnessSlider";
import { FaceButton } from "../../kit/light/FaceButton";
import { HSVPicker } from "../../kit/light/HSVPicker";
import { ModeTile } from "../../kit/light/ModeTile";
import { images } from "../../kit/light/resource/images";
import { strings } from "../../kit/light/resource/strings";
import { TemperatureRing } from "../../kit/light/TemperatureRing";
import { textOf } from "../model/items";
import { colors, dimens, scale, scaleHeight } from "../resource";
import type { SheetProps } from "./drafts";
import { DraftSheet } from "./DraftSheet";
import type { SceneLightPropertyStore } from "./SceneLightPropertyStore";

type Props = SheetProps<SceneLightPropertyStore>;

/** White light: the ring, the slider, the light modes and a power button. */
export const ColorLightBottomModal = observer(function ColorLightBottomModal(sheet: Props) {
  // `draft` gets a second name here but stays inside `sheet`, because DraftSheet takes the title
  // from it. The ring counts from 0 to 1 and the store from 0 to 1000: a stored 250 stands at
  // 0.25, and `setTemperature` multiplies back.
  const { draft: light } = sheet;
  return (
    <DraftSheet {...sheet} height={HEIGHT}>
      <View style={styles.controls}>
        <TemperatureRing
          isOn={light.isOn}
          temperature={light.temperValue / 1000}
          kelvinRange={light.ringRange}
          onEnd={(progress) => light.setTemperature(progress)}
        />
        <BrightnessSlider
          enabled={light.isOn}
          light={light.brightness}
          step={0.01}
          lowEnd={0.05}
          onRelease={(progress) => light.setBrightness(progress)}
        />
        <Modes light={light} />
        <TouchableOpacity
          accessibilityRole="switch"
          accessibilityLabel={strings.power}
          aria-checked={light.isOn}
          onPress={() => light.switchPower()}
          style={[styles.power, !light.isOn && styles.off]}
        >
          <Image source={light.isOn ? images.icon_switch_on() : images.icon_switch_off()} style={styles.powerIcon} />
        </TouchableOpacity>
      </View>
    </DraftSheet>
  );
});

/** Colours and white light: the wheel with the switch in its middle, the slider and the light modes. */
export const RgbCwBottomModal = observer(function RgbCwBottomModal(sheet: Props) {
  // `showsColors` decides more than the face of the wheel: with colours up, the slider and the
  // wheel change the HSV colour, otherwise the brightness and kelvin of the white. `pickOnWheel`
  // destructures its argument, so an absent colour has to be stopped before the call.
  const { draft: light } = sheet;
  return (
    <DraftSheet {...sheet} height={HEIGHT}>
      <View style={styles.controls}>
        <View style={styles.wheel}>
          <HSVPicker
            isRGBMode={light.showsColors}
            color={light.onWheel}
            kelvinRange={light.wheelRange}
            switchValue={light.isOn}
            onSwitchPressed={() => light.switchPower()}
            onColorChangeComplete={(color) => color && light.pickOnWheel(color)}
          />
          <View style={styles.face}>
            <FaceButton isColor={light.showsColors} onPress={() => light.turnWheelOver()} />
          </View>
        </View>
        <BrightnessSlider
          enabled={light.isOn}
          light={light.brightness}
          onRelease={(progress) => light.setBrightness(progress)}
        />
        <Modes light={light} />
      </View>
    </DraftSheet>
  );
});

/**
 * This reads the store in its own render, so it has to be an observer too; otherwise a new
 * `currentLightModuleIndex` alone would not move the mark to another tile.
 */
const Modes = observer(function Modes({ light }: { light: SceneLightPropertyStore }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {light.lightModuleArray.map(({ name, selectedIcon, unselectIcon }, i) => {
        // A mode is known by its position: the same `i` is compared here, given to `chooseMode`
        // and used as key, which holds because the store sets the list once. At -1 no tile is
        // active.
        const isActive = i === light.currentLightModuleIndex;
        return (
          <ModeTile
            key={i}
            name={textOf(name)}
            picture={textOf(isActive ? selectedIcon : unselectIcon)}
            isActive={isActive}
            onPress={() => light.chooseMode(i)}
            style={[styles.tile, isActive && styles.active]}
          />
        );
      })}
    </ScrollView>
  );
});

/**
 * The components above read this and `styles` only while rendering, when the module has already
 * been evaluated.
 */
const HEIGHT = scaleHeight(680);

const styles = StyleSheet.create({
  controls: { flex: 1, alignItems: "center", justifyContent: "space-evenly" },
  wheel: { alignSelf: "stretch", alignItems: "center" },
  face: { position: "absolute", bottom: 0, right: scale(20) },
  strip: { flexGrow: 0, alignSelf: "stretch" },
  tiles: { paddingHorizontal: dimens.outEdgeDistance },
  // half of the fifth shows that there are more
  tile: { width: scale(80) },
  active: { backgroundColor: colors.colorBackground },
  power: {
    width: scale(300),
    height: scale(50),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(25),
    backgroundColor: colors.white,
    boxShadow: "0 2px 12px rgba(46, 48, 58, 0.12)",
  },
  off: { backgroundColor: colors.colorBorder },
  powerIcon: { width: scale(28), height: scale(28) },
});
