import { observer } from "mobx-react";
import { StyleSheet, View } from "react-native";
import { everyTap } from "../../../base/util/doubleTap";
import { IconButton } from "../../../base/widget/button/IconButton";
import { BrightnessSlider } from "../../light/BrightnessSlider";
import { light_Min } from "../../light/scales";
import type { LampDetailStore } from "../LampDetailStore";
import { colors, dimens, images, scale, strings } from "../resource";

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
    // In colour the line above sets only the colour's own brightness. The next opening of the panel reads this one.
    if (isFine) void lamp.sendCmd("BrightValue", brightness);
  };
  return (
    <View style={styles.card}>
      <BrightnessSlider
        light={ofColor ? lamp.hsvColor.v / 100 : lamp.lightPer}
        enabled={lamp.isOn}
        isFine={isFine}
        hasFloor={!lamp.isRunAllClose}
        onStart={start}
        onAbort={() => lamp.setCanScroll(true)}
        onRelease={release}
      />
      {isFine && (
        <View style={styles.buttons}>
          <IconButton label={strings.dimmer} icon={images.iconReduce()} onPress={everyTap(() => lamp.reduceLight())} />
          <IconButton label={strings.brighter} icon={images.iconAdd()} onPress={everyTap(() => lamp.addLight())} />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    alignSelf: "center",
    width: scale(343),
    paddingVertical: scale(14),
    alignItems: "center",
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  // a finger on the end of the track isn't to press them
  buttons: { width: scale(272), marginTop: scale(16), flexDirection: "row", justifyContent: "space-between" },
});
