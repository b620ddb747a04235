/*
 * Draws the bar at the top of the Home tab from the user store. The family part opens the page for
 * changing homes; the two buttons open the messages and call `onAdd`, and are left out for
 * visitors. As an observer it draws itself again when store values that it read have changed.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import type { UserStore } from "../../base/store/UserStore";
import { openBundle } from "../../base/bundle/openBundle";
import { colors, dimens, images, scale } from "../resource";

/**
 * Spoken by screen readers, not drawn; the tests also find the "+" by its label.
 */
const texts = { change: "切换家庭", messages: "消息", add: "添加" };

interface HomeHeaderProps {
  /**
   * The whole store, not its values: MobX tracks what is read inside the observer, so values read
   * by the parent would not redraw this bar.
   */
  user: typeof UserStore;
  onAdd: () => void;
}

/** The user's picture and the home's name; messages and the "+" for all but visitors. */
export const HomeHeader = observer(function HomeHeader({ user, onAdd }: HomeHeaderProps) {
  // With no name yet the default is empty, which also hides the triangle, so it doesn't stand
  // alone beside the picture.
  const { familyName = "", newMessage } = user.UserExtrasInfo;
  // Without a picture address the image gets a background colour and shows as a plain disc.
  const { avatar } = user.userInfo;
  return (
    <View style={styles.bar}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={familyName}
        accessibilityHint={texts.change}
        onPress={() => openBundle("family")}
        style={styles.family}
      >
        <Image source={{ uri: avatar }} style={[styles.avatar, !avatar && styles.noAvatar]} />
        <Text numberOfLines={1} style={styles.name}>
          {familyName}
        </Text>
        {familyName !== "" && <Image source={images.triangleDownIcon()} style={styles.triangle} />}
      </TouchableOpacity>
      {!user.isVisitor() && (
        <>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={texts.messages}
            onPress={() => openBundle("mine", { firstPage: "MessageCenterPage" })}
            style={styles.button}
          >
            <Image source={newMessage ? images.messageIconWithPoint() : images.messageIcon()} style={styles.icon} />
          </TouchableOpacity>
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={texts.add}
            onPress={onAdd}
            style={styles.button}
          >
            <Image source={images.addBoldIcon()} style={styles.icon} />
          </TouchableOpacity>
        </>
      )}
    </View>
  );
});

/**
 * The name may take the screen width less 200. Paddings, picture, triangle and the two buttons
 * need 20 + 32 + 10 + 18 + 88 + 10 = 178 of that, before scaling, so a long name is cut off
 * instead of pushing the buttons out. A wider button or margin has to fit into the remaining 22.
 * The automatic margin of `family` keeps the buttons at the right edge.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    height: scale(52),
    paddingLeft: scale(20),
    paddingRight: scale(10),
  },
  family: { flexDirection: "row", alignItems: "center", height: "100%", marginRight: "auto" },
  avatar: { width: scale(32), height: scale(32), borderRadius: scale(16) },
  noAvatar: { backgroundColor: colors.colorFontMain },
  name: {
    maxWidth: dimens.screenWidth - scale(200),
    marginLeft: scale(10),
    fontSize: dimens.fontSize18,
    fontWeight: "bold",
    color: colors.colorFontMain,
  },
  triangle: { width: scale(16), height: scale(16), marginLeft: scale(2) },
  button: { width: scale(44), height: scale(44), alignItems: "center", justifyContent: "center" },
  icon: { width: scale(24), height: scale(24) },
});
