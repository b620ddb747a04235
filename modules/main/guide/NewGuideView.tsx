/*
 * Draws the first-use guide as a transparent modal: a dimmed screen with a hole for the new card,
 * a hand that points at the card, and the words of advice. The measured place of the card decides
 * the layout, with the words below it or, if it stands too low, above it. Without a place the
 * whole screen is dimmed and the words stand alone.
 */
import * as React from "react";
import { Image, Modal, Pressable, StyleSheet, Text, View } from "react-native";
import Svg, { Path, Rect } from "react-native-svg";
import { Ground } from "../../base/widget/layout/Ground";
import { colors, dimens, images, scale, strings } from "../resource";
import type { Place } from "./bringIntoSight";

const added = "添加成功";

export interface Guide {
  /** One of `TOUCH_SUCCESS_TYPE`. */
  type: number;
  /** Of the scene on the card. */
  name?: string;
  /** Of the card, which stays bright. */
  place?: Place;
}

/** From its lower edge on, a card leaves no room for words below it. */
const LOW = dimens.screenHeight - scale(300);

/** Tells once what a tap on a new card does, and points at the card. A tap anywhere closes it. */
export function NewGuideView({ guide, onRequestClose }: { guide: Guide; onRequestClose: () => void }) {
  const { type, name = "", place } = guide;
  // Say the screen is 800 high and `LOW` is 500. A card at y 500 with height 100 ends at 600, so
  // the words get the box from 0 to 500 above it. One that ends at 400 has them start at 400.
  // Without a place `bottom` is undefined and they start at 40%.
  const bottom = place && place.y + place.height;
  const isAbove = bottom !== undefined && bottom > LOW;
  // The modal's own `onRequestClose` answers the back button on Android; the ground and the button
  // below cover taps.
  return (
    <Modal visible transparent animationType="none" onRequestClose={onRequestClose}>
      <Ground onPress={onRequestClose} style={styles.fill}>
        <Dimmed except={place} />
        <View
          style={[
            styles.words,
            isAbove && styles.above,
            isAbove ? { top: 0, height: place!.y } : { top: bottom ?? "40%" },
          ]}
        >
          {place && (
            <Image
              source={images.touchSuccessIcon()}
              style={[styles.hand, { marginLeft: place.x + (place.width - HAND) / 2 }, isAbove && styles.down]}
            />
          )}
          <View style={styles.bubble}>
            <Text style={styles.title}>{added}</Text>
            <Text style={styles.advice}>{strings.deviceTouchSuccess(type, name)}</Text>
          </View>
        </View>
        <Pressable
          accessibilityRole="button"
          onPress={onRequestClose}
          style={[styles.button, place && place.y > scale(350) && styles.buttonLow]}
        >
          <Text style={styles.buttonText}>{strings.touchViewBut}</Text>
        </Pressable>
      </Ground>
    </Modal>
  );
}

const { screenWidth: W, screenHeight: H, borderRadius: R } = dimens;

/** The whole screen, but for a card with its round corners. */
function Dimmed({ except }: { except: Place | undefined }) {
  // The zeros merely let the outline be computed; without a card it isn't added to the path.
  const { x, y, width: w, height: h } = except ?? { x: 0, y: 0, width: 0, height: 0 };
  // A quarter circle of radius `R`, drawn clockwise to a point relative to the current one.
  const corner = (dx: number, dy: number) => `a${R} ${R} 0 0 1 ${dx} ${dy}`;
  // Goes clockwise from the end of the top left corner. With x 10, y 20, 100 by 60 and radius 8 it
  // starts at 18,20, runs 84 right, 44 down, 84 left and 44 up, with a corner after each run. The
  // card must be at least two radii wide and high.
  const card = `M${x + R} ${y}h${w - 2 * R}${corner(R, R)}v${h - 2 * R}${corner(-R, R)}h${2 * R - w}${corner(-R, -R)}v${2 * R - h}${corner(R, -R)}z`;
  // Under the even-odd rule the card, enclosed by two outlines, stays unfilled. Both must
  // therefore be in one path.
  return (
    <Svg width={W} height={H} style={StyleSheet.absoluteFill}>
      <Path d={`M0 0h${W}v${H}h${-W}z${except ? card : ""}`} fillRule="evenodd" fill={colors.modalBackgroundColor} />
      {except && <Rect x={x} y={y} width={w} height={h} rx={R} fill="none" stroke={colors.white} strokeWidth={2} />}
    </Svg>
  );
}

/**
 * Also centres the hand: at x 16 and width 160, a hand of 56 gets a margin of 16 + 52 = 68.
 */
const HAND = scale(56);

/**
 * `above` reverses the column, so the hand, though first, comes to lie next to the card; `down`
 * turns it round to point there.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  words: { position: "absolute", left: 0, right: 0, paddingVertical: scale(12), rowGap: scale(12) },
  above: { flexDirection: "column-reverse" },
  hand: { width: HAND, height: HAND },
  down: { transform: [{ rotate: "180deg" }] },
  bubble: {
    marginHorizontal: scale(20),
    padding: scale(16),
    alignItems: "center",
    rowGap: scale(6),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.modalBackgroundColor,
  },
  title: { fontSize: dimens.fontSize18, fontWeight: "bold", color: colors.colorTheme },
  advice: { fontSize: dimens.fontSize14, lineHeight: dimens.setSpText(20), textAlign: "center", color: colors.white },
  button: {
    position: "absolute",
    bottom: scale(110),
    alignSelf: "center",
    width: scale(144),
    height: scale(40),
    alignItems: "center",
    justifyContent: "center",
    borderRadius: scale(20),
    backgroundColor: colors.colorFontSubMain,
  },
  buttonLow: { bottom: scale(30) },
  buttonText: { fontSize: dimens.fontSize16, color: colors.white },
});
