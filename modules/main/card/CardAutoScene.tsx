/*
 * Draws one automation as a row: a touchable body with name and device pictures, and a switch
 * beside it. Both report to the caller together with the scene, and the card itself remembers
 * nothing. What the switch shows comes from the data, so a change appears once the caller hands in
 * a new record.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { CustomSwitch } from "../../base/widget/input/CustomSwitch";
import type { SceneBrief } from "../cloud";
import { colors, dimens, images, scale, scaleHeight, strings } from "../resource";

/** Devices that a card has room for. */
const PICTURES = 3;

/**
 * Tells a screen reader which scene the switch belongs to.
 */
const texts = { toggle: (name: string) => `${name}开关` };

/**
 * The card is memoized and its props are compared shallowly. Callbacks that are the same function
 * at each drawing spare it from being drawn again; as they get the scene, one function can serve
 * many cards.
 */
interface CardAutoSceneProps {
  ref?: React.Ref<View>;
  data: SceneBrief;
  onPressed: (scene: SceneBrief) => void;
  /** Gets what the user wants. */
  onSwitchChanged: (enable: boolean, scene: SceneBrief) => void;
}

/** An automation: the devices involved, and whether it may run. */
export const CardAutoScene = React.memo(function CardAutoScene(props: CardAutoSceneProps) {
  const { ref, data, onPressed, onSwitchChanged } = props;
  // A missing `enable` counts as off, so the first press then asks for true.
  const { enable = false } = data;
  // Without a name the title is left out, and the body is announced with a general label instead.
  const name = data.name ?? "";
  // Anything but a list counts as no pictures. Of five addresses the first three are drawn, with
  // two links between them; an empty address gets the default picture but keeps its place.
  const pictures = Array.isArray(data.imageUrls) ? data.imageUrls : [];
  return (
    <View ref={ref} style={styles.card}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={name || strings.sceneMain.autoScene}
        onPress={() => onPressed(data)}
        style={styles.body}
      >
        {!!name && (
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        )}
        <View style={styles.pictures}>
          {pictures.slice(0, PICTURES).map((uri, i) => (
            <React.Fragment key={i}>
              {i > 0 && <Image source={images.autoSceneConnectIcon()} style={styles.link} />}
              <Image source={uri ? { uri } : images.default()} style={styles.picture} />
            </React.Fragment>
          ))}
        </View>
      </TouchableOpacity>
      <CustomSwitch
        accessibilityLabel={texts.toggle(name)}
        value={enable}
        onPressEvent={() => onSwitchChanged(!enable, data)}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    width: "100%",
    height: scaleHeight(80),
    flexDirection: "row",
    alignItems: "center",
    paddingRight: scale(5),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  body: { flex: 1, height: "100%", justifyContent: "center", rowGap: scale(4), paddingLeft: scale(16) },
  name: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  pictures: { flexDirection: "row", alignItems: "center" },
  picture: { width: scale(28), height: scale(28) },
  link: { width: scale(16), height: scale(16), marginHorizontal: scale(2) },
});
