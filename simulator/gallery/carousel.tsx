/*
 * Shows the carousel with one to four pages, with a narrower width and its own dots, and with no
 * pages at all, where `renderEmpty` supplies the picture.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { scale } from "../../modules/base/resource/dimens";
import { images } from "../../modules/base/resource/images";
import { Carousel } from "../../modules/base/widget/layout/Carousel";
import { Sample } from "./Sample";

/**
 * Each colour is also its page's React key, so no colour may occur twice. The length is the most
 * pages there can be.
 */
const colors = ["#f28b82", "#aecbfa", "#a8dab5", "#fdd663"];
/**
 * Takes the first `count` colours and numbers them from 1: pages(2) gives "第1页" and "第2页". Above 4
 * it still gives four pages.
 */
const pages = (count: number) =>
  colors.slice(0, count).map((backgroundColor, index) => (
    <View key={backgroundColor} style={[styles.page, { backgroundColor }]}>
      <Text>{`第${index + 1}页`}</Text>
    </View>
  ));

export function Carousels() {
  return (
    <>
      {[1, 2, 3, 4].map((count) => (
        <Sample key={count} name={`Carousel, ${count}`}>
          {() => <Carousel>{pages(count)}</Carousel>}
        </Sample>
      ))}
      <Sample name="Carousel, narrower, own dots">
        {() => (
          <Carousel width={scale(343)} indicatorBox={styles.dots} activeDot={styles.active}>
            {pages(3)}
          </Carousel>
        )}
      </Sample>
      <Sample name="Carousel, nothing to show">
        {() => <Carousel renderEmpty={() => <Image source={images.show_detail()} />}>{[]}</Carousel>}
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  page: { height: 120, alignItems: "center", justifyContent: "center" },
  dots: { left: 0, right: 0, bottom: 8, justifyContent: "center" },
  active: { width: 16 },
});
