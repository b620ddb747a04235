/*
 * Draws the empty state of this panel's lists: one picture of a fixed square size, with the text
 * that the page hands in.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { scale } from "../../base/resource/dimens";
import { EmptyView } from "../../base/widget/state/EmptyView";
import { images } from "./images";

export const ScreenEmpty = ({ text }: { text: string }) => (
  <EmptyView picture={images.listEmpty()} text={text} above={scale(150)} imageStyle={styles.picture} />
);

const styles = StyleSheet.create({ picture: { width: scale(140), height: scale(140) } });
