/*
 * Draws one log entry as a time and a line of text, and puts a day heading above it where a new
 * day begins. The row can't tell this from its own record, so it asks the list through
 * getCurDataIsHas with its position.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { DeviceLogRecord } from "../../cloud/records";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { dayLabel } from "../../util/dayLabel";

interface DailyRecordSingleItemProps {
  /** The row's position in the list. */
  indexKey: number;
  /**
   * The first five characters of timeStr are shown, so "08:30:15" would read "08:30"; any truthy
   * type turns the content red.
   */
  allData: DeviceLogRecord;
  /** Whether the row belongs to the day of the row before it. */
  getCurDataIsHas: (position: number) => boolean;
}

/** One line of a device's log; the first of a day bears the day above it. */
export function DailyRecordSingleItem({ indexKey, allData, getCurDataIsHas }: DailyRecordSingleItemProps) {
  // The heading belongs to the same item as its row, so the list needs no separate heading items.
  // Row 0 gets a heading without the gap, as no earlier day stands above it.
  return (
    <>
      {!getCurDataIsHas(indexKey) && (
        <>
          {indexKey > 0 && <View style={styles.gap} />}
          <Text accessibilityRole="header" style={styles.day}>
            {dayLabel(allData.dateStr)}
          </Text>
        </>
      )}
      <View style={styles.line}>
        <Text style={styles.time}>{allData.timeStr.slice(0, 5)}</Text>
        <Text numberOfLines={1} style={[styles.content, !!allData.type && styles.alarm]}>
          {allData.content}
        </Text>
      </View>
    </>
  );
}

/**
 * The gap has no background of its own while headings and lines are white, so it shows as a break
 * between two days.
 */
const styles = StyleSheet.create({
  gap: { height: scaleHeight(8) },
  day: {
    paddingHorizontal: dimens.outEdgeDistance,
    paddingTop: scaleHeight(16),
    paddingBottom: scaleHeight(4),
    backgroundColor: colors.white,
    fontSize: dimens.fontSize12,
    color: colors.colorFontRemark,
  },
  line: {
    flexDirection: "row",
    alignItems: "center",
    height: scaleHeight(44),
    paddingHorizontal: dimens.outEdgeDistance,
    backgroundColor: colors.white,
  },
  time: { width: scale(56), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  content: { flex: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
  alarm: { color: colors.red },
});
