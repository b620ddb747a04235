/*
 * Puts a banner's description and title over its picture and gives the banners to Carousel, one
 * child for each. The texts are positioned absolutely, so the picture alone sets the height of a
 * banner, however long they are.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { LightBoxBanner } from "../../../base/cloud/api/lightBox";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { Carousel } from "../../../base/widget/layout/Carousel";
import { Cover } from "./parts";

export const Banners = ({ banners }: { banners: LightBoxBanner[] }) => (
  <Carousel indicatorBox={styles.dots}>
    {banners.map(({ url, title, desc }, i) => (
      <View key={i} style={styles.banner}>
        <Cover uri={url} style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.desc}>
            {desc}
          </Text>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        </View>
      </View>
    ))}
  </Carousel>
);

/**
 * The texts end 28 above the picture's lower edge while the dots are given a bottom of 17, which
 * leaves the strip under the texts to them.
 */
const styles = StyleSheet.create({
  banner: { marginHorizontal: dimens.outEdgeDistance, marginVertical: scale(4) },
  picture: { width: "100%", height: scale(190), borderRadius: dimens.borderRadius },
  texts: { position: "absolute", left: scale(20), right: scale(20), bottom: scale(28), gap: scale(2) },
  desc: { fontSize: dimens.fontSize12, color: colors.white, opacity: 0.8 },
  title: { fontSize: dimens.fontSize22, fontWeight: "bold", color: colors.white },
  dots: { left: scale(33), bottom: scale(17) },
});
