/*
 * Draws the name field and the picture row of the scene editor. The text goes straight into the
 * store with each change and comes back as the field's value, while a press on the picture row is
 * handed to the page through onChoosePicture.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { StyleSheet, Text, TextInput, View } from "react-native";
import { colors } from "../../../../base/resource/colors";
import { dimens, scale, scaleHeight } from "../../../../base/resource/dimens";
import { CardGroup } from "../../../../base/widget/row/CardGroup";
import { CardText } from "../../../../base/widget/row/CardText";
import { strings } from "../../resource/strings";
import { sceneCover } from "../../../scene/sceneCover";
import type { DeviceCreateSceneStore } from "./DeviceCreateSceneStore";

const texts = strings.deviceCreateScene;

interface NameAndPictureProps {
  store: DeviceCreateSceneStore;
  onChoosePicture: () => void;
}

/** The editor's first card. Typing draws only this one anew. */
export const NameAndPicture = observer(function NameAndPicture({ store, onChoosePicture }: NameAndPictureProps) {
  // Both values are read while drawing, which is what makes the observer follow them. An empty
  // address counts as no picture, and the row then shows the prompt to choose one.
  const { sceneName, sceneIconUrl: uri } = store;
  return (
    <CardGroup>
      <View style={styles.line}>
        <Text style={styles.label}>{texts.sceneName}</Text>
        <TextInput
          accessibilityLabel={texts.pleaseInputSceneName}
          placeholder={texts.pleaseInputSceneName}
          placeholderTextColor={colors.colorFontRemark}
          value={sceneName}
          onChangeText={store.onChangeSceneName}
          style={styles.input}
        />
      </View>
      <CardText
        size="middle"
        leftTitle={texts.sceneIcon}
        onPressEvent={onChoosePicture}
        {...(uri ? { rightIcon: { uri }, rightIconStyle: sceneCover } : { title: texts.pleaseChoose })}
      />
    </CardGroup>
  );
});

/**
 * `minWidth: 0` lets the input shrink beside its label, so a long name doesn't push the line wider
 * than the card.
 */
const styles = StyleSheet.create({
  line: {
    width: scale(343),
    height: scaleHeight(60),
    flexDirection: "row",
    alignItems: "center",
    columnGap: scale(12),
    paddingHorizontal: dimens.innerEdgeDistance,
  },
  label: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: "stretch",
    textAlign: "right",
    fontSize: dimens.fontSize14,
    color: colors.colorFontMain,
  },
});
