/*
 * Draws the scenes of two keys under a header row that leads to editing. `lookOfKey` turns a key's
 * configured flag and scene into a picture and a name, and the local `tile` draws that result for
 * left and right alike. The card keeps no state, and presses leave through the callbacks in its
 * props.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardText } from "../../../base/widget/row/CardText";
import { lookOfKey, type TwoKeys } from "./ownScene/DeviceEditButton";
import { strings } from "../resource/strings";

interface DeviceSceneCardProps extends TwoKeys {
  onEditBtnPress?: () => void;
  /**
   * Without a handler the tile is still drawn and announced as a button, but a press does nothing.
   * The same goes for the right one.
   */
  onLeftBtnPress?: () => void;
  onRightBtnPress?: () => void;
}

/** The scenes of two keys side by side. No page draws it. */
export function DeviceSceneCard(props: DeviceSceneCardProps) {
  // Called as a function during render, not mounted as a component, so it must not come to hold
  // hooks that depend on the tile.
  const tile = ({ picture, name }: ReturnType<typeof lookOfKey>, onPress?: () => void) => (
    <TouchableOpacity accessibilityRole="button" onPress={() => onPress?.()} style={styles.tile}>
      <Image source={picture} style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </TouchableOpacity>
  );
  return (
    <CardGroup>
      <CardText leftTitle={strings.buttonSetting} title={strings.edit} onPressEvent={props.onEditBtnPress} />
      <View style={styles.tiles}>
        {tile(lookOfKey(props.leftBtnSceneHasConfigured, props.leftBtnScene), props.onLeftBtnPress)}
        {tile(lookOfKey(props.rightBtnSceneHasConfigured, props.rightBtnScene), props.onRightBtnPress)}
      </View>
    </CardGroup>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: "row", justifyContent: "center", columnGap: scale(50), paddingVertical: scale(18) },
  tile: { width: scale(100), height: scale(116), alignItems: "center", justifyContent: "center", rowGap: scale(12) },
  picture: { width: scale(40), height: scale(40), borderRadius: scale(8) },
  name: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
});
