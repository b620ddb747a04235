/*
 * Draws the lock's log as a table within day cards. DayList puts Heads under each day's title and
 * a LogItem for each record; both take their column widths from the same styles, so the headings
 * stand above their columns.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import type { LockLogRecord } from "../cloud/records";
import { colors, dimens, scale } from "../resource";
import { headOf } from "../users/images";
import { dealTime, wholeNumber } from "../util/values";
import { DayList } from "./DayList";
import type { DozeZiduDailyRecordSource } from "./DozeZiduDailyRecordStore";
import { strings } from "./strings";

/**
 * The recordType whose text is drawn in red. The field goes through wholeNumber first, because the
 * comparison is strict.
 */
const ALARM = 3;

/** The lock's log in three columns: who, when, what. */
export const LogList = ({ log }: { log: DozeZiduDailyRecordSource }) => (
  <DayList list={log} heads={<Heads />} renderRow={(item) => <LogItem item={item} />} />
);

const Heads = () => (
  <View style={styles.heads}>
    <Text style={[styles.head, styles.who]}>{strings.who}</Text>
    <Text style={[styles.head, styles.when]}>{strings.when}</Text>
    <Text style={[styles.head, styles.what]}>{strings.what}</Text>
  </View>
);

/**
 * Each text is cut to one line, or two for the content, since the row's height is fixed.
 */
const LogItem = React.memo(({ item }: { item: LockLogRecord }) => (
  <View style={styles.row}>
    <View style={[styles.who, styles.person]}>
      <Image source={headOf(item.avatar)} style={styles.avatar} />
      <Text numberOfLines={1} style={[styles.text, styles.name]}>
        {item.virtualUserNickname}
      </Text>
    </View>
    <Text numberOfLines={1} style={[styles.text, styles.when]}>
      {dealTime(item.timeStr)}
    </Text>
    <Text numberOfLines={2} style={[styles.text, styles.what, wholeNumber(item.recordType) === ALARM && styles.alarm]}>
      {item.content}
    </Text>
  </View>
));

/**
 * Two columns are fixed and "what" takes the rest. Within the 120 of "who", the avatar's 28 and
 * the name's margins of 16 leave 76 for the name. A change to a width moves heading and cells
 * together.
 */
const styles = StyleSheet.create({
  heads: { flexDirection: "row", paddingVertical: scale(6) },
  head: { fontSize: dimens.fontSize12, color: colors.colorFontRemark },
  row: { height: scale(52), flexDirection: "row", alignItems: "center" },
  who: { width: scale(120) },
  when: { width: scale(72) },
  what: { flex: 1 },
  person: { flexDirection: "row", alignItems: "center" },
  avatar: { width: scale(28), height: scale(28), borderRadius: scale(14) },
  name: { flex: 1, marginHorizontal: scale(8) },
  text: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  alarm: { color: colors.red },
});
