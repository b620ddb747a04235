/*
 * Draws a caption and a card with a row for each key of one kind, and a button to add another. It
 * changes nothing itself: presses on the label, the arrow and the button go to the three
 * callbacks, and the owner decides what opens. The arrow also passes on the height of the press,
 * so that the menu can open level with the row; without a usable height it passes half the
 * screen's, for example 400 on a screen 800 high.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { WideButton } from "../../base/widget/button/WideButton";
import { Caption } from "../../base/widget/row/Caption";
import { CardGroup } from "../../base/widget/row/CardGroup";
import type { LockUserKey } from "../cloud/records";
import { isAdmin } from "../constant/keys";
import { colors, dimens, images as common, scale, scaleHeight } from "../resource";
import { images } from "./images";
import type { KeyGroup } from "./keyGroups";
import { strings } from "./strings";

interface KeySectionProps {
  /**
   * With no keys in data the caption and the button still show, so that the first key of a kind
   * can be added. Rows are told apart by lockUserId, which must not occur twice in a group.
   */
  group: KeyGroup;
  /**
   * Open to an administrator's keys too. A key without a nickname shows its kind's name instead,
   * but is handed over as it is, with the nickname still empty.
   */
  onName: (key: LockUserKey) => void;
  /** `y`: where on the screen the finger was. */
  onMenu: (key: LockUserKey, y: number) => void;
  onAdd: () => void;
}

/** A user's keys of one kind. Of the administrator's own, only the password has a menu. */
export const KeySection = ({ group: { kind, data }, onName, onMenu, onAdd }: KeySectionProps) => (
  <View>
    <Caption text={strings.kinds[kind]} />
    <CardGroup>
      {data.map((key) => (
        <View key={key.lockUserId} style={styles.row}>
          <TouchableOpacity accessibilityRole="button" onPress={() => onName(key)} style={styles.label}>
            <Image source={images.kinds[kind]()} style={styles.icon} />
            <Text numberOfLines={1} style={styles.name}>
              {key.lockUserNickname || strings.kinds[kind]}
            </Text>
            {isAdmin(key.lockUserNo) && <Text style={styles.role}>{strings.adminKey}</Text>}
          </TouchableOpacity>
          {(!isAdmin(key.lockUserNo) || kind === "cipher") && (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={strings.keyMenu(key.lockUserNickname || strings.kinds[kind])}
              // a screen reader's press has no place
              onPress={(event) => onMenu(key, event?.nativeEvent?.pageY || dimens.screenHeight / 2)}
              style={styles.more}
            >
              <Image source={common.rightRowIcon()} style={styles.arrow} />
            </TouchableOpacity>
          )}
        </View>
      ))}
      <WideButton title={strings.add} titleStyle={styles.add} buttonStyle={styles.button} onPressEvent={onAdd} />
    </CardGroup>
  </View>
);

/**
 * A long nickname is cut to one line: name may shrink and role may not, so the administrator's
 * mark stays whole. label takes the width that the arrow leaves, which is the full row where there
 * is no menu.
 */
const styles = StyleSheet.create({
  row: { width: scale(343), height: scaleHeight(56), flexDirection: "row" },
  label: { flex: 1, flexDirection: "row", alignItems: "center", paddingHorizontal: dimens.innerEdgeDistance },
  icon: { width: scale(32), height: scale(32), marginRight: scale(12) },
  name: { flexShrink: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
  role: { flexShrink: 0, marginLeft: scale(4), fontSize: dimens.fontSize14, color: colors.colorFontRemark },
  more: { justifyContent: "center", paddingHorizontal: dimens.innerEdgeDistance },
  arrow: { width: scale(16), height: scale(16) },
  button: { width: scale(343), height: scaleHeight(46) },
  add: { fontSize: dimens.fontSize14, color: colors.colorTheme },
});
