/*
 * Draws the card of a room: a header with a switch for the room, then a row with a slider for each
 * lamp shown. Presses and slider moves go up to the caller, and the room's new state comes back as
 * data. What the card keeps itself is whether the further lamps are unfolded. The height of the
 * folded card can be computed without drawing it, from the same measures as the styles.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { CommonModal } from "../../base/plugin/CommonModal";
import { CustomSwitch, flushRight } from "../../base/widget/input/CustomSwitch";
import type { RoomLight, RoomLightDevice } from "../cloud";
import { colors, dimens, images, scale, strings } from "../resource";
import { RowHomeLightSlider } from "./RowHomeLightSlider";

const texts = { count: (lamps: number) => `共${lamps}个灯`, more: "更多灯", fewer: "收起" };

/** More lamps than that wait behind an arrow. */
const LAMPS_SHOWN = 3;

/** Height of a room's card while its further lamps are folded away, without the arrow to them. */
export const foldedHeightOf = ({ deviceList }: RoomLight) =>
  scale(52 + 16) + Math.min(deviceList.length, LAMPS_SHOWN) * scale(36 + 30);

/**
 * The card is memoized, which helps as long as the callbacks stay the same functions from one
 * drawing to the next.
 */
interface CardHomeLightingControlProps {
  data: RoomLight;
  /** Gets what the user wants of all lamps: 1 on, 0 off. */
  onSwitchChanged: (room: RoomLight, status: 0 | 1) => void;
  /**
   * The three slider callbacks go to every row unchanged, so a start or an abort isn't tied to a
   * lamp here.
   */
  onLightSliderStart: () => void;
  onLightSliderAbort?: () => void;
  onLightSliderChanged: (lamp: RoomLightDevice, brightness: number) => void;
}

/** The lighting of a room: all lamps at once, and each by itself. Drawn anew for its room alone. */
export const CardHomeLightingControl = React.memo(function CardHomeLightingControl({
  data,
  onSwitchChanged,
  onLightSliderStart,
  onLightSliderAbort,
  onLightSliderChanged,
}: CardHomeLightingControlProps) {
  // The number in the header is the record's own `lightNum`, not the length of the list; the
  // folding goes by the list.
  const { roomName, lightNum = 0, status, deviceList: lamps } = data;
  // Lives as long as the card is mounted, so new data for the room doesn't fold it.
  const [isExpanded, setExpanded] = React.useState(false);
  // The status may come as text: "0" and 0 are both off. An undefined one would become NaN and
  // count as on, which is why the reader of the answers fills in 0.
  const isOn = Number(status) !== 0;

  const turnOver = () => {
    // One lamp online is enough to send the command. With none, an empty room included, the user
    // gets a message and the caller hears nothing.
    if (lamps.some((lamp) => lamp.status === "ONLINE")) onSwitchChanged(data, isOn ? 0 : 1);
    else CommonModal.showShort(strings.familyMain.allDeviceOfflineTip);
  };
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text numberOfLines={1} style={styles.name}>
          {roomName}
        </Text>
        <Text style={styles.count}>{texts.count(lightNum)}</Text>
        <CustomSwitch accessibilityLabel={roomName} value={isOn} onPressEvent={turnOver} viewStyle={styles.switch} />
      </View>
      <View style={styles.line} />
      {lamps.slice(0, isExpanded ? undefined : LAMPS_SHOWN).map((lamp) => (
        <RowHomeLightSlider
          key={lamp.iotId + lamp.elementIdentifier}
          data={lamp}
          enableSlider={isOn}
          onSliderStart={onLightSliderStart}
          onSliderAbort={onLightSliderAbort}
          onSliderChange={onLightSliderChanged}
        />
      ))}
      {lamps.length > LAMPS_SHOWN && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={isExpanded ? texts.fewer : texts.more}
          aria-expanded={isExpanded}
          onPress={() => setExpanded(!isExpanded)}
          style={styles.fold}
        >
          <Image
            source={isExpanded ? images.iconHomeIlluminationUp() : images.iconHomeIlluminationDown()}
            style={styles.arrow}
          />
        </TouchableOpacity>
      )}
    </View>
  );
});

/**
 * Header height, bottom padding and the number of lamps shown also go into `foldedHeightOf`:
 * change them together. Three lamps at a scale of 1 give 68 + 3 × 66 = 266. The arrow's negative
 * margin takes back the card's bottom padding, so its touch area reaches down to the edge.
 */
const styles = StyleSheet.create({
  card: {
    width: "100%",
    paddingHorizontal: scale(16),
    paddingBottom: scale(16),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  header: { flexDirection: "row", alignItems: "center", height: scale(52) },
  name: { maxWidth: scale(200), fontSize: dimens.fontSize16, fontWeight: "500", color: colors.colorFontMain },
  count: { marginLeft: scale(8), fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  // its touch area is wider than the switch
  switch: { marginLeft: "auto", ...flushRight },
  line: { height: dimens.hairlineWidth, backgroundColor: colors.colorBorder },
  fold: { height: scale(44), marginBottom: -scale(16), alignItems: "center", justifyContent: "center" },
  arrow: { width: scale(16), height: scale(16) },
});
