/*
 * Shows the light editors, the colour bar and the colour picker in their coloured, white and
 * switched-off forms. Dialogs get their window props from `Opened`. The bar and the lit pickers
 * are fed from their sample's value, and their end-of-change callbacks write it back, whereas the
 * dialogs' editor and the switched-off pickers only report through `say`.
 */
import * as React from "react";
import { HSVPicker } from "../../modules/kit/light/HSVPicker";
import { StyleSheet, View } from "react-native";
import { RGBGuideModal } from "../../modules/kit/lamp/panel/RGBGuideModal";
import { InputModal } from "../../modules/kit/light/InputModal";
import { LightModal } from "../../modules/kit/light/LightModal";
import { NewColorLightBar } from "../../modules/kit/light/NewColorLightBar";
import type { LightSetting } from "../../modules/kit/light/setting";
import { hsvOfWhite } from "../../modules/kit/light/wheelFaces";
import { Opened } from "./Opened";
import { Sample } from "./Sample";

/**
 * Shared by the editors and the pickers; the light bars further down use a narrower range that
 * starts at 3000.
 */
const kelvinRange = { lower: 2700, upper: 5700 };
/**
 * A white setting has a temperature and a brightness as fractions, where a coloured one has `h`,
 * `s` and `v`. The editor's `start` takes either shape.
 */
const white = { temperature: 0.3, brightness: 0.55 };

/**
 * Wraps the light dialog so that samples differ only in start setting and wheel. `start` stays the
 * same object while the dialog is used, as its changes are reported and not stored.
 */
const Editor = ({ name, start, hasWheel }: { name: string; start: LightSetting; hasWheel: boolean }) => (
  <Opened name={name}>
    {(window, say) => (
      <LightModal
        {...window}
        start={start}
        kelvinRange={kelvinRange}
        hasWheel={hasWheel}
        onColor={say("onColor")}
        onLight={say("onLight")}
      />
    )}
  </Opened>
);

function Guide() {
  // The modal is handed this ref to the view that surrounds it. The ref is null until that view
  // has mounted, so the modal can't rely on it during the first render.
  const button = React.useRef<View>(null);
  return (
    <Opened name="RGBGuideModal">
      {({ visible, onSure }) => (
        <View ref={button} style={styles.button}>
          <RGBGuideModal visible={visible} button={button} onTouch={onSure} />
        </View>
      )}
    </Opened>
  );
}

export function Light() {
  // Each callback has to store the whole value, so it spreads the old one first: a light of 0.4 on
  // the first bar gives `{ light: 0.4, color: 0.25, isOn: true }`. The pickers' `chosen = color`
  // and `chosen = value` keep the present colour when the callback comes without one. Keys go
  // through `String` because React's key type takes no booleans. The switched-off pickers get
  // their colour as the string "#fff", not as an `h`, `s`, `v` object.
  return (
    <>
      <Editor name="LightModal" start={{ h: 300, s: 80, v: 55 }} hasWheel />
      <Editor name="LightModal, white" start={white} hasWheel />
      <Editor name="LightModal, white on a ring" start={white} hasWheel={false} />
      <Guide />
      <Opened name="InputModal">{(window) => <InputModal {...window} />}</Opened>
      {[true, false].map((isOn) => (
        <Sample
          key={String(isOn)}
          name={`NewColorLightBar${isOn ? "" : ", off"}`}
          start={{ light: 0.65, color: 0.25, isOn }}
        >
          {({ value, set }) => (
            <NewColorLightBar
              kelvinRange={{ lower: 3000, upper: 5700 }}
              initLight={value.light}
              initColor={value.color}
              switchValue={value.isOn}
              onSwitch={() => set({ ...value, isOn: !value.isOn })}
              onStart={() => {}}
              onLightEnd={(light) => set({ ...value, light })}
              onColorEnd={(color) => set({ ...value, color })}
            />
          )}
        </Sample>
      ))}
      <Sample name="HSVPicker" start={{ color: { h: 200, s: 70, v: 100 }, isOn: true }}>
        {({ value: { color, isOn }, set }) => (
          <HSVPicker
            isRGBMode
            color={color}
            kelvinRange={kelvinRange}
            switchValue={isOn}
            onSwitchPressed={() => set({ color, isOn: !isOn })}
            onColorChangeComplete={(chosen = color) => set({ color: chosen, isOn })}
          />
        )}
      </Sample>
      <Sample name="HSVPicker, white" start={hsvOfWhite(0.25)}>
        {({ value, set }) => (
          <HSVPicker
            isRGBMode={false}
            color={value}
            kelvinRange={kelvinRange}
            switchValue
            onColorChangeComplete={(chosen = value) => set(chosen)}
          />
        )}
      </Sample>
      {[true, false].map((isRGBMode) => (
        <Sample key={String(isRGBMode)} name={`HSVPicker, ${isRGBMode ? "" : "white, "}off`}>
          {({ say }) => (
            <HSVPicker
              isRGBMode={isRGBMode}
              color="#fff"
              kelvinRange={kelvinRange}
              switchValue={false}
              onSwitchPressed={say("onSwitchPressed")}
              onColorChangeComplete={say("onColorChangeComplete")}
            />
          )}
        </Sample>
      ))}
    </>
  );
}

/**
 * The radius is half of the 32 point side, which makes the view a circle.
 */
const styles = StyleSheet.create({
  button: { alignSelf: "flex-end", width: 32, height: 32, marginRight: 20, borderRadius: 16, backgroundColor: "#fff" },
});
