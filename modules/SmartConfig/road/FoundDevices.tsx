/*
 * Draws the devices that were added together with another one: a caption with their number, cards
 * that open and close, and the rows inside them. Nothing here keeps state: the parent owns
 * `isOpen`, changes it in `onPress`, and passes the rows as the card's `children`.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from "react-native";
import { twoDigits } from "../../base/util/twoDigits";
import { DebounceTouchableOpacity } from "../../base/widget/button/DebounceTouchableOpacity";
import { colors, dimens, images, scale, strings } from "../resource";

const texts = strings.connectDevicePage;

/** Above the cards of what was added together with a device. */
export const FoundCaption = ({ count }: { count: number }) => (
  <Text style={styles.caption}>{`${texts.addDeviceSuccessTip}（${twoDigits(count)}）`}</Text>
);

interface FoundCardProps {
  /**
   * Without a picture, a card still keeps its space, so the names of several cards line up.
   */
  picture?: string;
  name?: string;
  /**
   * Shown as given, not counted from `children`: the caller keeps the two in step.
   */
  count: number;
  /**
   * While false, the rows aren't mounted, so state held inside a row is lost when the card closes.
   */
  isOpen: boolean;
  /** Beside the name; else it turns with the card. */
  arrow?: ImageSourcePropType;
  /**
   * Only the header reacts; the rows lie outside the touchable, so a press on something in them
   * doesn't close the card.
   */
  onPress: () => void;
  /** A row for each device. */
  children: React.ReactNode;
}

/** Devices that hang on the same one; its header shows and hides them. */
export const FoundCard = ({
  picture,
  name,
  count,
  isOpen,
  arrow = isOpen ? images.arrowUpIcon() : images.arrowDownIcon(),
  onPress,
  children,
}: FoundCardProps) => (
  <View style={styles.card}>
    <DebounceTouchableOpacity activeOpacity={1} aria-expanded={isOpen} onPress={onPress} style={styles.row}>
      <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />
      <View style={styles.words}>
        <View style={styles.title}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          <Image source={arrow} style={styles.arrow} />
        </View>
        <Text style={styles.remark}>{`${count}${texts.deviceCount}`}</Text>
      </View>
    </DebounceTouchableOpacity>
    {isOpen && children}
  </View>
);

interface FoundRowProps {
  /**
   * Left out, it takes no space and the words begin at the left edge. Only undefined counts as
   * left out: an empty string still reserves the picture's place.
   */
  picture?: string;
  name?: string;
  remark?: string;
  /** At the right end. */
  children?: React.ReactNode;
}

/**
 * A picture of 40 with a padding of 10 above and below makes 60, so the minimum height of 64
 * decides until a name of two lines or a remark needs more.
 */
export const FoundRow = ({ picture, name, remark, children }: FoundRowProps) => (
  <View style={[styles.row, styles.inner]}>
    {picture !== undefined && <Image source={{ uri: picture }} resizeMode="contain" style={styles.picture} />}
    <View style={styles.words}>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      {remark !== undefined && (
        <Text numberOfLines={1} style={styles.remark}>
          {remark}
        </Text>
      )}
    </View>
    {children}
  </View>
);

/**
 * `words` takes the free width, which pushes a row's `children` to the right end. `name` may
 * shrink, so a long one is cut and the card's arrow stays in view.
 */
const styles = StyleSheet.create({
  caption: {
    alignSelf: "stretch",
    marginTop: scale(28),
    fontSize: dimens.fontSize14,
    color: colors.colorFontSubMain,
  },
  card: {
    alignSelf: "stretch",
    marginTop: scale(12),
    paddingHorizontal: scale(14),
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.colorBackground,
  },
  row: { minHeight: scale(64), flexDirection: "row", alignItems: "center", gap: scale(12) },
  inner: { paddingVertical: scale(10), borderTopWidth: dimens.hairlineWidth, borderColor: colors.colorBorder },
  picture: { width: scale(40), height: scale(40) },
  words: { flex: 1, gap: scale(4) },
  title: { flexDirection: "row", alignItems: "center", gap: scale(6) },
  name: { flexShrink: 1, fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  arrow: { width: scale(12), height: scale(12) },
  remark: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
});
