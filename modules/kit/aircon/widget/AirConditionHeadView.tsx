/*
 * Draws the header of a unit: a background picture, and over it either one line of text or the
 * temperature with a button on each side. It keeps no state. A button hands its step to the owner,
 * who minds the limits and passes the new temperature back in as a property. The owner's viewStyle
 * covers the whole header, so an opacity given there dims the picture as well.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { everyTap } from "../../../base/util/doubleTap";
import { IconButton } from "../../../base/widget/button/IconButton";
import { images } from "../resource/images";
import { strings } from "../resource/strings";

interface AirConditionHeadViewProps {
  viewStyle?: StyleProp<ViewStyle>;
  imageBgSrc?: ImageSourcePropType;
  temperatureValue: number;
  addOrReduceTemperature: (step: -1 | 1) => void;
  /** What the unit does, in one line. */
  showTitle: string;
  /** A fresh-air unit has that line alone. */
  isNewWind?: boolean;
}

/** A unit's temperature between a minus and a plus, on the picture of its mode. */
export function AirConditionHeadView(props: AirConditionHeadViewProps) {
  const { viewStyle, imageBgSrc, temperatureValue, addOrReduceTemperature, showTitle, isNewWind } = props;
  // Both buttons stay active at the limits and while the unit is off. With addReduceTemperature of
  // Unit as the handler, a tap on a unit that is off does nothing, and one more step at 16 or 30
  // degrees only shows a message.
  const button = (step: -1 | 1, label: string, icon: ImageSourcePropType) => (
    <IconButton
      label={label}
      icon={icon}
      size={24}
      onPress={everyTap(() => addOrReduceTemperature(step))}
      style={styles.step}
    />
  );
  // The picture lies outside the row's layout and comes first, so everything else is drawn over
  // it. Without a picture the header still has its full height.
  return (
    <View style={[styles.header, viewStyle]}>
      {imageBgSrc && <Image source={imageBgSrc} style={styles.picture} />}
      {isNewWind ? (
        <Text style={[styles.line, styles.alone]}>{showTitle}</Text>
      ) : (
        <>
          {button(-1, strings.cooler, images.iconReduce())}
          <View style={styles.middle}>
            <Text style={styles.label}>{strings.temperature}</Text>
            <View style={styles.reading}>
              <Text style={styles.degrees}>{String(temperatureValue)}</Text>
              <Text style={styles.unit}>{"°C"}</Text>
            </View>
            <Text numberOfLines={1} style={styles.line}>
              {showTitle}
            </Text>
          </View>
          {button(1, strings.warmer, images.iconAdd())}
        </>
      )}
    </View>
  );
}

/**
 * Header and picture share this size, so the picture fills the header, whose top padding doesn't
 * move it. The width is taken once, when the module loads.
 */
const SIZE = { width: dimens.screenWidth, height: scale(200) };
/**
 * Stands for the width of the unit on the right and for the padding on the left. The two have to
 * stay equal, or the digits move off the middle by half the difference.
 */
const UNIT_WIDTH = scale(24);
/**
 * The middle part has a fixed width, so a long line is cut and doesn't push the buttons apart.
 * Digits of equal width keep the number still when it goes from 20 to 21.
 */
const styles = StyleSheet.create({
  // the line about the link may lie over its upper edge
  header: { ...SIZE, paddingTop: scale(12), flexDirection: "row", alignItems: "center", justifyContent: "center" },
  picture: { ...SIZE, position: "absolute", top: 0, left: 0 },
  step: { margin: 0, borderRadius: scale(32), backgroundColor: "rgba(255, 255, 255, 0.8)" },
  middle: { width: scale(190), alignItems: "center" },
  label: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  // the digits stand in the middle, and the unit hangs beside them
  reading: { flexDirection: "row", paddingLeft: UNIT_WIDTH },
  degrees: { fontSize: dimens.setSpText(68), fontVariant: ["tabular-nums"], color: colors.colorFontMain },
  unit: { width: UNIT_WIDTH, marginTop: scale(14), fontSize: dimens.fontSize16, color: colors.colorFontMain },
  line: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  alone: { marginTop: scale(100), fontSize: dimens.fontSize16 },
});
