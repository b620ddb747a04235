/*
 * Draws camera events as rows on a time line, grouped into day cards by DayList. Each row takes
 * its icon and its label from the event's type, and the presence of a clip decides both what a tap
 * does and whether the play badge appears. The player comes from the page, so all rows share it.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import type { ClipPlayer } from "../clip/ClipPlayer";
import { VISITORTYPE } from "../constant/options";
import { colors, dimens, scale } from "../resource";
import { cameraImages as images } from "../resource/cameraImages";
import { DayList } from "./DayList";
import type { EventPages, ListedEvent } from "./EventPages";

/**
 * Keyed by the numeric eventType. The values are functions, called only when a row is drawn; a
 * type without an entry leaves the icon's place empty but keeps its size, so the line doesn't
 * shift.
 */
const ICONS: Record<number, (() => ImageSourcePropType) | undefined> = {
  10001: images.item_bell_icon,
  5: images.item_people_icon,
  1: images.openlock,
  3: images.wrongOpen,
};

/** The camera's events as a time line. A tap plays an event's clip, or else shows its picture. */
export const EventList = ({ events, player }: { events: EventPages; player: ClipPlayer }) => (
  <DayList list={events} renderRow={(item) => <EventItem item={item} player={player} />} />
);

/**
 * The memo holds as long as item and player are the same objects, so rows already listed aren't
 * drawn again when a page is added. VISITORTYPE keeps its values as strings, hence
 * String(eventType) in the look-up of the label.
 */
const EventItem = React.memo(({ item, player }: { item: ListedEvent; player: ClipPlayer }) => {
  const { eventType, eventTime, eventPicUrl, eventPicThumbUrl, clip } = item;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => (clip ? player.startPlay(clip) : player.showPic(eventPicUrl ?? ""))}
      style={styles.row}
    >
      <View style={styles.timeLine}>
        <View style={styles.line} />
        <Image source={ICONS[eventType]?.()} style={styles.icon} />
        <View style={styles.line} />
      </View>
      <View style={styles.words}>
        <Text numberOfLines={1} style={styles.label}>
          {VISITORTYPE.find(({ value }) => value === String(eventType))?.text}
        </Text>
        <Text style={styles.time}>{eventTime}</Text>
      </View>
      <View style={styles.thumbnail}>
        {!!eventPicThumbUrl && <Image source={{ uri: eventPicThumbUrl }} style={styles.picture} />}
        {clip && (
          <View style={styles.badge}>
            <Image source={images.play_icon()} style={styles.play} />
          </View>
        )}
      </View>
    </TouchableOpacity>
  );
});

/**
 * The time line stretches to the full height of the row, so the lines of neighbouring rows meet.
 * Of 68 units the icon takes 28 and the two gaps 8, which leaves 16 for each line. The picture is
 * absolute and fills the thumbnail, while the badge stays in its lower right corner.
 */
const styles = StyleSheet.create({
  row: { height: scale(68), flexDirection: "row", alignItems: "center" },
  timeLine: { alignSelf: "stretch", alignItems: "center", gap: scale(4) },
  line: { flex: 1, width: 1, backgroundColor: colors.colorBorder },
  icon: { width: scale(28), height: scale(28) },
  words: { flex: 1, marginHorizontal: scale(12) },
  label: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  time: { marginTop: scale(4), fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  thumbnail: {
    width: scale(60),
    height: scale(50),
    alignItems: "flex-end",
    justifyContent: "flex-end",
    borderRadius: scale(6),
    overflow: "hidden",
    backgroundColor: colors.colorBorder,
  },
  picture: { position: "absolute", width: "100%", height: "100%" },
  badge: { margin: scale(3), padding: scale(3), borderRadius: scale(8), backgroundColor: "rgba(0, 0, 0, 0.55)" },
  play: { width: scale(10), height: scale(10) },
});
