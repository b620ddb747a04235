import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import type { RoomLightDevice } from "../cloud";
import { openPanel } from "../device/openDevice";
import { perValueToBright, progressOf } from "../lampLight";
import { colors, dimens, images, scale, strings } from "../resource";
import { LightSlider } from "./LightSlider";

const texts = { open: (name: string) => `${name}详情` };

interface RowHomeLightSliderProps {
  data: RoomLightDevice;
  /** Off while the room's lighting is. */
  enableSlider: boolean;
  onSliderStart: () => void;
  /** The lamp went off, or its row went away, under the finger. */
  onSliderAbort?: () => void;
  /** Gets the brightness as the lamp counts, 0 for off. */
  onSliderChange: (lamp: RoomLightDevice, brightness: number) => void;
}

/** A lamp in its room's card: how bright it is, and the way to its panel. Drawn anew for itself alone. */
export const RowHomeLightSlider = React.memo(function RowHomeLightSlider({
  data,
  enableSlider,
  onSliderStart,
  onSliderAbort,
  onSliderChange,
}: RowHomeLightSliderProps) {
  const { nickName } = data;
  const isOnline = data.status === "ONLINE";
  const renderTop = (progress: number) => (
    <View style={styles.top}>
      <Text numberOfLines={1} style={[styles.name, !isOnline && styles.offline]}>
        {nickName}
      </Text>
      <Text style={styles.state}>
        {isOnline ? progress > 0 && `${Math.round(progress * 100)}%` : strings.familyMain.offline}
      </Text>
      <DebounceTouchableOpacity
        accessibilityLabel={texts.open(nickName)}
        onPress={() => openPanel(data)}
        style={styles.arrowReach}
      >
        <Image source={images.iconHomeIlluminationRight()} style={styles.arrow} />
      </DebounceTouchableOpacity>
    </View>
  );
  return (
    <LightSlider
      accessibilityLabel={nickName}
      enabled={enableSlider && isOnline && data.elementIdentifier !== ""}
      initProgress={progressOf(data)}
      renderTop={renderTop}
      onStart={onSliderStart}
      onAbort={onSliderAbort}
      onRelease={(progress) => onSliderChange(data, progress === 0 ? 0 : perValueToBright(progress))}
    />
  );
});

const styles = StyleSheet.create({
  top: { flexDirection: "row", alignItems: "center", height: scale(36) },
  name: { flexShrink: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
  offline: { color: colors.colorFontRemark },
  state: {
    marginLeft: "auto",
    paddingLeft: scale(8),
    fontSize: dimens.fontSize12,
    fontVariant: ["tabular-nums"],
    color: colors.colorFontSubMain,
  },
  arrowReach: {
    height: "100%",
    justifyContent: "center",
    paddingLeft: scale(8),
    paddingRight: scale(16),
    marginRight: -scale(16),
  },
  // the drawing has some air around it
  arrow: { width: scale(16), height: scale(16), marginRight: -scale(4) },
});
