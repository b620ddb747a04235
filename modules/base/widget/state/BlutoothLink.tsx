/*
 * Turns a link status into a banner with an icon, a message and, for some statuses, a button. It
 * keeps no state and starts no linking itself: the owner passes the status in, a press calls the
 * owner back, and the banner changes once a new status arrives.
 */
import * as React from "react";
import {
  Image,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { MESHBLUTOOTHLINKSTATUS, type MeshLinkStatus } from "../../constant/link";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { Turning } from "./Turning";

const { no_link, link_linking, link_error } = MESHBLUTOOTHLINKSTATUS;

/**
 * `failed` ends in a comma because `retry` follows it on the same line as the button. A
 * replacement has to bring all four texts, as they aren't merged with these.
 */
const TEXTS = { linking: "设备连接中...", failed: "设备连接失败，", retry: "去重试", none: "设备未连接" };
/**
 * Kept apart from `TEXTS`, so an owner's own texts leave this button's wording as it is.
 */
const CONNECT = "连接";

/**
 * While linking there is no button, so a second attempt can't be started from here. An error
 * offers `retry`, `no_link` offers `CONNECT`, and any other status gets the `none` text without a
 * button.
 */
function messageOf(status: MeshLinkStatus, texts: typeof TEXTS): { text: string; button?: string } {
  if (status === link_linking) return { text: texts.linking };
  if (status === link_error) return { text: texts.failed, button: texts.retry };
  return { text: texts.none, button: status === no_link ? CONNECT : undefined };
}

export interface BlutoothLinkProps {
  /**
   * Left out, it counts as `no_link`, so the banner offers to connect.
   */
  linkNormal?: MeshLinkStatus;
  /** In place of those that speak of a device. */
  texts?: typeof TEXTS;
  /**
   * Reaches the message only; the button's text keeps its own style.
   */
  textStyle?: StyleProp<TextStyle>;
  /** The banner's button: try to link. */
  onPressEvent?: () => void;
  /**
   * Comes after the banner's own style, so it can override the height or width.
   */
  viewStyle?: StyleProp<ViewStyle>;
}

/** The line on a device page that tells how the phone's own link to the device stands, and offers to make it. */
export function BlutoothLink({
  linkNormal = no_link,
  texts = TEXTS,
  textStyle,
  onPressEvent,
  viewStyle,
}: BlutoothLinkProps) {
  const { text, button } = messageOf(linkNormal, texts);
  return (
    <View style={[styles.banner, viewStyle]}>
      {linkNormal === link_linking ? (
        <Turning source={images.btConnectingIcon()} turnMs={4000} style={styles.icon} />
      ) : (
        <Image source={images.btConnectFail()} style={styles.icon} />
      )}
      <Text accessibilityLiveRegion="polite" style={[styles.text, textStyle]}>
        {text}
      </Text>
      {button !== undefined && (
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.9}
          hitSlop={{ top: 6, bottom: 6, left: 12, right: 12 }}
          onPress={() => onPressEvent?.()}
          style={styles.button}
        >
          <Text style={[styles.text, styles.buttonText]}>{button}</Text>
          <Image source={images.rightRowIcon()} style={styles.arrow} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * The button stretches to the banner's full height, and its `hitSlop` widens the touch area beyond
 * that.
 */
const styles = StyleSheet.create({
  banner: {
    width: dimens.screenWidth,
    height: scaleHeight(32),
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
  },
  icon: { width: scale(16), height: scale(16), marginRight: scale(4) },
  text: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  button: { alignSelf: "stretch", flexDirection: "row", alignItems: "center", marginLeft: scale(6) },
  buttonText: { fontWeight: "600" },
  arrow: { width: scale(12), height: scale(12) },
});
