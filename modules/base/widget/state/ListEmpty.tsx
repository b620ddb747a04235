/*
 * Shows a fixed picture, with a text below it if one is given, through `EmptyView`, in a box as
 * wide as the screen.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { dimens, scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { EmptyView } from "./EmptyView";

export function ListEmpty({ noDataText }: { noDataText?: string }) {
  return <EmptyView picture={images.noData()} text={noDataText} above={scale(80)} viewStyle={styles.asWideAsScreen} />;
}

const styles = StyleSheet.create({ asWideAsScreen: { width: dimens.screenWidth } });
