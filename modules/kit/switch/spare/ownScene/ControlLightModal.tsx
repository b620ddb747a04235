/*
 * Lets the user set a light's part in a scene on a sheet. The controls read and change a shared
 * `LightDraft`, and only confirming turns that draft into actions and hands them to
 * `onChangeAction`; cancel and back just close. The draft is observed by the inner
 * `LightControls`, which is where its values are drawn.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { colors } from "../../../../base/resource/colors";
import { dimens, scale } from "../../../../base/resource/dimens";
import { Sheet } from "../../../../base/widget/sheet/Sheet";
import { BrightnessSlider } from "../../../light/BrightnessSlider";
import { ModeTile } from "../../../light/ModeTile";
import { color_deviceToPer, light_deviceToPer } from "../../../light/scales";
import { TemperatureRing } from "../../../light/TemperatureRing";
import { SwitchButton } from "../../buttons";
import { strings } from "../../resource/strings";
import type { ActionSheetProps } from "./ControlSwitchModal";
import type { LightDraft } from "./LightDraft";

/** The white, the brightness and the on/off of a light in the scene. */
export function ControlLightModal({
  visible,
  data,
  draft,
  closeFunc,
  onChangeAction,
}: ActionSheetProps & { draft: LightDraft }) {
  // Reads the draft at the moment of the press, so this outer component needs no observer of its
  // own.
  const confirm = () => {
    // A press while the sheet is on its way out, or without a device, changes no action but still
    // asks to close.
    if (visible && data) onChangeAction(data, draft.actionsFor(data));
    closeFunc();
  };
  return (
    <Sheet
      visible={visible}
      ruled
      underStatusBar
      title={data?.purposeName}
      rightText={strings.sure}
      size={styles.sheet}
      onCancel={closeFunc}
      onBack={closeFunc}
      onSure={confirm}
    >
      <LightControls draft={draft} />
    </Sheet>
  );
}

const LightControls = observer(function LightControls({ draft }: { draft: LightDraft }) {
  // True while a finger drags the ring or the slider, so that the drag does not scroll the content
  // as well.
  const [isHeld, setHeld] = React.useState(false);
  const { isOn } = draft;
  // A mode's tile is active by identity, `mode === draft.mode`: an equal copy of a mode would not
  // be marked.
  const { range, modes } = draft.model.value;
  // Scrolling stops only while a control is held and the light is on. With the light off, `!isOn`
  // keeps it possible whatever `isHeld` says.
  return (
    <>
      <ScrollView bounces={false} scrollEnabled={!isHeld || !isOn} contentContainerStyle={styles.content}>
        <TemperatureRing
          isOn={isOn}
          temperature={color_deviceToPer(draft.temperature)}
          kelvinRange={range}
          unit="k"
          onStart={() => setHeld(true)}
          onEnd={(progress) => {
            // The draft gets the final value only; nothing is passed to it during the drag.
            setHeld(false);
            draft.setTemperature(progress);
          }}
        />
        <BrightnessSlider
          enabled={isOn}
          hasFloor={false}
          light={light_deviceToPer(draft.brightness)}
          onStart={() => setHeld(true)}
          onAbort={() => setHeld(false)}
          onRelease={(progress) => {
            // A drag that is aborted ends in `onAbort` instead, which frees the scrolling and
            // leaves the draft's brightness as it was.
            setHeld(false);
            draft.setBrightness(progress);
          }}
        />
        {isOn && (
          <View style={styles.modes}>
            {modes.map((mode, i) => (
              <ModeTile
                key={i}
                name={mode.name ?? ""}
                picture={mode.icon}
                isActive={mode === draft.mode}
                onPress={() => draft.chooseMode(mode)}
                style={mode === draft.mode && styles.grey}
              />
            ))}
          </View>
        )}
      </ScrollView>
      <SwitchButton isOn={isOn} onPress={() => draft.togglePower()} style={[styles.grey, styles.power]} />
    </>
  );
});

/**
 * The sheet has a fixed share of the screen, 680 of 800 for example, so the modes scroll inside it
 * while the power button stays below them.
 */
const styles = StyleSheet.create({
  sheet: { height: dimens.screenHeight * 0.85 },
  content: { alignItems: "center", paddingTop: scale(20), rowGap: scale(12) },
  modes: { width: scale(343), flexDirection: "row", flexWrap: "wrap", columnGap: scale(18) },
  grey: { backgroundColor: colors.colorBackground },
  power: { marginBottom: dimens.upAndDownSpacing },
});
