/*
 * Draws a title bar that changes its look with what lies behind it. On a picture the bar itself is
 * transparent, and the title, the way back and the buttons bring their own backing; elsewhere the
 * bar has a solid ground. It holds no state: the page decides on the look and on which buttons
 * exist, and gets the presses back through callbacks.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { images } from "../../../base/resource/images";
import { IconButton } from "../../../base/widget/button/IconButton";
import { NavigationBar } from "../../../base/widget/layout/NavigationBar";
import { Answer } from "../../../base/widget/sheet/Answer";
import { BackOnPicture, SHADE } from "../BackOnPicture";
import { strings } from "./strings";

interface ConfigBarProps {
  /** On the pictures the bar has no ground; past them it has the page's colour. */
  isOnPicture: boolean;
  /**
   * Reached by two routes, the round button on a picture and the bar's own left press, so going
   * back means the same in both looks.
   */
  onBack: () => void;
  /** Each of these two has a button only if it is given. */
  onPushStatus?: () => void;
  onDelete?: () => void;
}

/** The title bar of the configuration page. It lies over the content. */
export const ConfigBar = ({ isOnPicture, onBack, onPushStatus, onDelete }: ConfigBarProps) => (
  <NavigationBar
    navigationContainerStyle={[styles.bar, !isOnPicture && styles.ground]}
    title={strings.title}
    titleStyle={isOnPicture && styles.white}
    LeftComponent={
      isOnPicture ? (
        <View style={styles.left}>
          <BackOnPicture onPress={onBack} />
        </View>
      ) : undefined
    }
    leftRightWidth={SIDE}
    onLeftPress={onBack}
    rightComponent={
      <View style={styles.right}>
        <View style={[styles.buttons, isOnPicture && styles.pill]}>
          {onPushStatus && (
            <IconButton
              label={strings.pushStatus}
              icon={images.icon_scene_detail()}
              size={22}
              onPress={onPushStatus}
              iconStyle={styles.icon}
            />
          )}
          {onDelete && <Answer text={strings.delete} onPress={onDelete} style={styles.delete} textStyle={styles.red} />}
        </View>
      </View>
    }
  />
);

/**
 * The page also hands this to its tabs as their top offset. The bar is positioned absolutely and
 * takes up no room, so a new height has to reach both places.
 */
export const BAR_HEIGHT = scale(40);
/**
 * Shared by the left and the right side, which keeps the title in the middle. This and
 * `BAR_HEIGHT` must stand above `styles`, which reads them as soon as the module loads; the
 * component reads them only when it is drawn.
 */
const SIDE = scale(100);

const styles = StyleSheet.create({
  bar: { position: "absolute", top: 0, height: BAR_HEIGHT, alignItems: "center" },
  ground: { backgroundColor: colors.colorBackground },
  left: { width: SIDE },
  white: {
    color: colors.white,
    backgroundColor: SHADE,
    overflow: "hidden",
    paddingHorizontal: scale(12),
    paddingVertical: scale(2),
    borderRadius: scale(15),
  },
  // a picture may be as red as the button
  pill: { backgroundColor: "rgba(255, 255, 255, 0.9)" },
  right: { width: SIDE, alignItems: "flex-end", paddingRight: scale(8) },
  buttons: { height: scale(30), flexDirection: "row", alignItems: "center", borderRadius: scale(15) },
  icon: { marginLeft: scale(10) },
  delete: { height: BAR_HEIGHT, justifyContent: "center", paddingHorizontal: scale(12) },
  red: { fontSize: dimens.fontSize16, color: colors.red },
});
