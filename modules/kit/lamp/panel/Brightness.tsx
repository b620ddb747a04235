import { observer } from "mobx-react";
import { Image, StyleSheet, Text, View } from "react-native";
import { IconButton } from "../../../base/widget/IconButton";
import { LightSlider } from "../../../base/widget/LightSlider";
import { high_perToNum, light_Min, perToNum, SLIDER_LIGHT, THOU_SLIDER_LIGHT } from "../../light/scales";
import type { LampDetailStore } from "../LampDetailStore";
import { colors, dimens, images, strings } from "../resource";

/** In steps of 5 %; for a lamp that can do it in steps of 0.1 %, with a button for each direction. */
export const Brightness = observer(function Brightness({ lamp }: { lamp: LampDetailStore }) {
  const isFine = lamp.thousandthAdjust;
  const ofColor = lamp.isShowRGBMode && !isFine;

  const start = () => {
    lamp.setIsRunAllClose(false);
    lamp.setCanScroll(false);
  };
  const release = (progress: number) => {
    const brightness = light_Min(progress);
    lamp.setCanScroll(true);
    lamp.setIsRunAllClose(false);
    void lamp.onLightSlider(brightness);
    if (isFine) void lamp.sendCmd("BrightValue", brightness);
  };
  const readOut = (progress: number) => {
    const shown = light_Min(progress, !lamp.isRunAllClose);
    return (
      <View style={styles.line}>
        <Image source={images.lightSun()} style={styles.icon} />
        <Text style={styles.percent}>{`${isFine ? high_perToNum(shown) : perToNum(shown, SLIDER_LIGHT)}%`}</Text>
      </View>
    );
  };
  return (
    <View style={styles.card}>
      <LightSlider
        enabled={lamp.isOn}
        initProgress={ofColor ? lamp.hsvColor.v / 100 : lamp.lightPer}
        step={isFine ? THOU_SLIDER_LIGHT : SLIDER_LIGHT}
        renderTop={readOut}
        onStart={start}
        onRelease={release}
      />
      {isFine && (
        <View style={styles.line}>
          <IconButton label={strings.dimmer} icon={images.iconReduce()} onPress={() => void lamp.reduceLight()} />
          <IconButton label={strings.brighter} icon={images.iconAdd()} onPress={() => void lamp.addLight()} />
        </View>
      )}
    </View>
  );
});

const { scale } = dimens;
const styles = StyleSheet.create({
  card: {
    alignSelf: "center",
    width: scale(343),
    paddingVertical: scale(14),
    alignItems: "center",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  line: { width: scale(272), flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  icon: { width: scale(20), height: scale(20) },
  percent: { fontSize: dimens.fontSize14, color: colors.colorFontMain, fontVariant: ["tabular-nums"] },
});
