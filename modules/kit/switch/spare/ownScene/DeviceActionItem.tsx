/*
 * Shows one device of a scene as a card, with a bin beside its name and a row below that sums up
 * its action. `summaryOf` works the text out again at each render from the device's values, with
 * `USUAL` filling the gaps. The card keeps no state and leaves removing and editing to its
 * callbacks.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../../../base/resource/colors";
import { dimens, scale } from "../../../../base/resource/dimens";
import { images as base } from "../../../../base/resource/images";
import { IconButton } from "../../../../base/widget/button/IconButton";
import { CardGroup } from "../../../../base/widget/row/CardGroup";
import {
  COLORSTEP,
  color_deviceToPer,
  color_perToControl,
  type KelvinRange,
  light_deviceToPer,
  perToNum,
} from "../../../light/scales";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import { kindOf, type SwitchSceneDevice, USUAL, valuesOf } from "./model";

/** What the device does, in one line or two. */
function summaryOf(device: SwitchSceneDevice, range: KelvinRange): string[] {
  // The device's values are spread last and so win over `USUAL`. With the light and curtain
  // properties taken out, `rest` is what remains to tell on from off.
  const { BrightValue, ColorTemperature, CurtainPosition, CurtainConrtol, ...rest } = { ...USUAL, ...valuesOf(device) };
  const { shortCommands } = strings.curtain;
  const kind = kindOf(device);
  // Decided before the look at `rest`, so a curtain is never summed up as off. A command without a
  // word of its own gets the word of the usual one.
  if (kind === "curtain")
    return [`${CurtainPosition}%`, shortCommands[CurtainConrtol] ?? shortCommands[USUAL.CurtainConrtol]!];
  // The switching property has no fixed name, so the last value counts. A name that `USUAL` lacks
  // is added behind its keys: { Key_1: 0 } ends `rest` with 0 and reads as off. Only the number 0
  // does so; a missing value reads as on.
  if (Object.values(rest).at(-1) === 0) return [strings.switchClose];
  if (kind === "switch") return [strings.switchOpen];
  // Only a light that is on gets here. Its temperature is first put on the scale that
  // `TemperatureRing` takes too, then turned into kelvin within `range`, so one stored value can
  // read differently on two lights.
  const kelvin = color_perToControl(color_deviceToPer(ColorTemperature), { ...range, step: COLORSTEP });
  // The lines also serve as React keys in the card, so they must differ from each other.
  return [`${kelvin}K ${perToNum(light_deviceToPer(BrightValue))}%`, strings.switchOpen];
}

interface DeviceActionItemProps {
  data: SwitchSceneDevice;
  /** Counts only for a light. */
  range: KelvinRange;
  /**
   * The card asks nothing before it calls this.
   */
  onDeleteDevice: () => void;
  onClickAction: () => void;
}

/** A device of the scene, and below it its action. */
export const DeviceActionItem = ({ data, range, onDeleteDevice, onClickAction }: DeviceActionItemProps) => (
  <CardGroup>
    <View style={styles.line}>
      <Image source={data.purposeImageUrl ? { uri: data.purposeImageUrl } : base.default()} style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {data.purposeName}
      </Text>
      <IconButton
        label={strings.remove(data.purposeName)}
        icon={images.trashCan()}
        size={20}
        onPress={onDeleteDevice}
      />
    </View>
    <TouchableOpacity accessibilityRole="button" onPress={() => onClickAction()} style={styles.line}>
      <Text style={styles.label}>{strings.action}</Text>
      <View>
        {summaryOf(data, range).map((text) => (
          <Text key={text} style={styles.value}>
            {text}
          </Text>
        ))}
      </View>
      <Image source={base.rightRowIcon()} style={styles.arrow} />
    </TouchableOpacity>
  </CardGroup>
);

const styles = StyleSheet.create({
  line: {
    width: scale(343),
    height: scale(56),
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: dimens.innerEdgeDistance,
  },
  picture: { width: scale(32), height: scale(32) },
  name: { flex: 1, marginHorizontal: scale(12), fontSize: dimens.fontSize16, color: colors.colorFontMain },
  label: { flex: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
  value: { textAlign: "right", fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  arrow: { width: scale(16), height: scale(16), marginLeft: scale(4) },
});
