/*
 * Lets the user pick a finger by tabs, by turning pages, or by points laid over a picture. The
 * choice belongs to the parent: each of these reports through `onChange`, and the marked tab, the
 * page and the filled point follow the `finger` that comes back. Hands and positions are indexes,
 * so the strings and the measures must list them in the same order.
 */
import * as React from "react";
import { Image, Pressable, StyleSheet, Text, View } from "react-native";
import { Pager } from "../../base/widget/layout/Pager";
import { colors, dimens, scale } from "../resource";
// the picture is drawn from the same measures; points of the left hand, then of the right
import measures from "./hand.json";
import { images } from "./images";
import { strings } from "./strings";

/**
 * Picture and points go through the same `scale`; scaling one alone would move the points off the
 * fingers.
 */
const { page, picture, pointSize, points } = measures;

/**
 * The hands mirror each other, so one position means opposite fingers on them. Tabs and pager keep
 * the position when the hand changes, and thereby choose another kind of finger.
 */
export interface Finger {
  /** 0 left, 1 right. */
  hand: number;
  /** 0 to 4, from left to right. */
  position: number;
}

/**
 * Gives an empty string, not an error, for a hand or position that the strings don't have.
 */
export const nameOfFinger = ({ hand, position }: Finger): string => strings.fingers[hand]?.[position] ?? "";

/** Chooses one of the ten fingers. */
export const Hand = ({ finger, onChange }: { finger: Finger; onChange: (finger: Finger) => void }) => (
  <>
    <View role="tablist" style={styles.tabs}>
      {strings.hands.map((name, hand) => (
        <Pressable
          key={name}
          accessibilityRole="tab"
          aria-selected={hand === finger.hand}
          onPress={() => onChange({ ...finger, hand })}
          style={[styles.tab, hand === finger.hand && styles.chosenTab]}
        >
          <Text style={[styles.name, hand === finger.hand && styles.chosenName]}>{name}</Text>
        </Pressable>
      ))}
    </View>
    <Pager width={scale(page.width)} page={finger.hand} onTurn={(hand) => onChange({ ...finger, hand })}>
      {points.map((ofHand, hand) => (
        <View key={hand} style={styles.page}>
          <Image source={images.hand()} style={[styles.picture, hand === 0 && styles.mirrored]} />
          {ofHand.map(({ left, top }, position) => (
            <Pressable
              key={position}
              accessibilityRole="radio"
              accessibilityLabel={nameOfFinger({ hand, position })}
              aria-checked={position === finger.position}
              hitSlop={10}
              onPress={() => onChange({ hand, position })}
              style={[
                styles.point,
                { left: scale(left), top: scale(top) },
                position === finger.position && styles.chosen,
              ]}
            />
          ))}
        </View>
      ))}
    </Pager>
  </>
);

/**
 * One image serves both hands, flipped for the left; the points aren't flipped, as each hand has
 * its own coordinates. The transparent border keeps a tab's size the same when it is chosen.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: "row", gap: scale(48) },
  tab: { padding: scale(10), borderBottomWidth: scale(2), borderBottomColor: colors.transparent },
  chosenTab: { borderBottomColor: colors.colorTheme },
  name: { fontSize: dimens.fontSize16, color: colors.colorFontSubMain },
  chosenName: { color: colors.colorTheme },
  page: { height: scale(page.height), alignItems: "center", justifyContent: "flex-end" },
  picture: { width: scale(picture.width), height: scale(picture.height) },
  mirrored: { transform: [{ scaleX: -1 }] },
  point: {
    position: "absolute",
    width: scale(pointSize),
    height: scale(pointSize),
    borderRadius: scale(pointSize / 2),
    borderWidth: scale(2),
    borderColor: colors.colorTheme,
    backgroundColor: colors.white,
  },
  chosen: { backgroundColor: colors.colorTheme, transform: [{ scale: 1.15 }] },
});
