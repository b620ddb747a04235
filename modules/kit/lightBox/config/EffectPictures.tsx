/*
 * Shows a scheme's pictures as a carousel as wide as the screen. `React.memo` skips drawing while
 * `addresses` is the same array, so a changed list has to come as a new one.
 */
import * as React from "react";
import { Image, StyleSheet } from "react-native";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { Carousel } from "../../../base/widget/layout/Carousel";

export const PICTURES_HEIGHT = scale(400);

/** How the rooms look in a scheme. */
export const EffectPictures = React.memo(function EffectPictures({ addresses }: { addresses: readonly string[] }) {
  // Without addresses there is still one slide, with the stock picture.
  return (
    <Carousel showIndicator={addresses.length > 1}>
      {(addresses.length > 0 ? addresses : [""]).map((uri, index) => (
        <Image key={index} source={uri ? { uri } : images.show_detail()} resizeMode="cover" style={styles.picture} />
      ))}
    </Carousel>
  );
});

const styles = StyleSheet.create({ picture: { width: dimens.screenWidth, height: PICTURES_HEIGHT } });
