/*
 * Shows one month as a grid of days and lets the user turn to others without limit. The state is a
 * single count of turns away from dayString's month; the title, the three pages of the pager and
 * the day reported to onMonthChange are all worked out from it. Days draws one month and reports a
 * tap through onChoose. The chosen day and the dots belong to the caller.
 */
import dayjs, { type Dayjs } from "dayjs";
import * as React from "react";
import { StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { everyTap } from "../../base/util/doubleTap";
import { IconButton } from "../../base/widget/button/IconButton";
import { Pager } from "../../base/widget/layout/Pager";
import { colors, dimens, images, scale } from "../resource";
import { DAY } from "./EventPages";
import { strings } from "./strings";

/** All days are "YYYY-MM-DD". */
export interface MonthProps {
  /** Its month is shown first. */
  dayString: string;
  /**
   * The caller has to update this after onChoose, or the tap doesn't show.
   */
  chosen: string;
  /** The days that get a dot. */
  hasVideoTime: readonly string[];
  /** So many days, ending today, can be chosen. */
  storageDay: number;
  onChoose: (day: string) => void;
  /** With a day of the new month. */
  onMonthChange: (day: string) => void;
}

/**
 * Also a seventh of the pager's width, so a week fills a page exactly.
 */
const CELL = scale(46);
/** The month that is shown and its two neighbours stand on a ring, so there is no end to the turning. */
const RING = [0, 1, 2];
/**
 * The remainder of a negative number is negative in JavaScript, so 3 is added: -1 gives 2, and 4
 * gives 1.
 */
const onRing = (count: number) => ((count % 3) + 3) % 3;

/** The days of a month, which a swipe or an arrow turns. */
export function Month(props: MonthProps) {
  const [turns, setTurns] = React.useState(0);
  // Goes to the first of the month before adding, so that a start on the 31st can't be clamped in
  // a shorter month.
  const monthAt = (step: number) =>
    dayjs(props.dayString)
      .startOf("month")
      .add(turns + step, "month");
  // How far a ring page lies from the shown month: -1, 0 or 1. After 4 turns page 1 is shown; page
  // 0 gives onRing(-3) - 1 = -1 and page 2 gives onRing(-1) - 1 = 1. So only the page that is out
  // of sight on the far side changes its month.
  const stepTo = (page: number) => onRing(page - turns + 1) - 1;
  // Within this call turns still has its old value, so monthAt(step) is the new month, even after
  // setTurns.
  const turn = (step: number) => {
    setTurns(turns + step);
    props.onMonthChange(monthAt(step).format(DAY));
  };
  const turner = (step: number) => everyTap(() => turn(step));
  const arrow = { size: 16, style: styles.arrow, iconStyle: styles.arrowSign };
  return (
    <View style={styles.month}>
      <View style={styles.title}>
        <IconButton {...arrow} label={strings.monthBefore} icon={images.icon_left_arrow()} onPress={turner(-1)} />
        <Text style={styles.name}>{monthAt(0).format("YYYY年M月")}</Text>
        <IconButton {...arrow} label={strings.monthAfter} icon={images.icon_right_arrow()} onPress={turner(1)} />
      </View>
      <View style={styles.weekdays}>
        {strings.weekdays.map((name) => (
          <Text key={name} style={[styles.number, styles.weekday]}>
            {name}
          </Text>
        ))}
      </View>
      <Pager loops width={7 * CELL} page={onRing(turns)} onTurn={(page) => turn(stepTo(page))}>
        {RING.map((page) => (
          <Days key={page} {...props} first={monthAt(stepTo(page))} />
        ))}
      </Pager>
    </View>
  );
}

/**
 * Plain string comparison orders the days rightly, because year, month and day have fixed widths,
 * largest first. The same holds for the look-up in hasVideoTime, whose full dates can't mark a
 * neighbouring month.
 */
function Days({ first, chosen, hasVideoTime, storageDay, onChoose }: MonthProps & { first: Dayjs }) {
  const today = dayjs().format(DAY);
  // Today counts as one of the days: with storageDay 3 on the 10th, the earliest is the 8th.
  const earliest = dayjs()
    .subtract(storageDay - 1, "day")
    .format(DAY);
  const dates = Array.from({ length: first.daysInMonth() }, (_, i) => first.add(i, "day"));
  return (
    <View style={styles.days}>
      {dates.map((date, i) => {
        const day = date.format(DAY);
        const [isChosen, isOut, hasVideo] = [day === chosen, day < earliest || day > today, hasVideoTime.includes(day)];
        // The cell's number, counted from the Sunday of the first week. In a month that begins on
        // a Saturday, the 31st has place 6 + 30 = 36, which is column 1 of row 5.
        const place = first.day() + i;
        return (
          <TouchableOpacity
            key={day}
            accessibilityRole="radio"
            accessibilityLabel={date.format("M月D日")}
            aria-checked={isChosen}
            aria-valuetext={hasVideo ? strings.hasVideo : undefined}
            disabled={isOut}
            onPress={() => onChoose(day)}
            style={[styles.cell, { left: (place % 7) * CELL, top: Math.floor(place / 7) * ROW }]}
          >
            <View style={[styles.box, isChosen && styles.chosen]}>
              <Text style={[styles.number, isOut && styles.out]}>{i + 1}</Text>
              {(isChosen || hasVideo) && <View style={[styles.dot, isChosen && styles.redDot]} />}
            </View>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * The grid always has six rows, the most a month can need, so the calendar keeps its height as
 * months turn.
 */
const ROW = scale(42);
const middle = { alignItems: "center", justifyContent: "center" } as const;
const styles = StyleSheet.create({
  month: { alignSelf: "center", paddingBottom: scale(4) },
  title: { height: scale(56), paddingHorizontal: scale(9), flexDirection: "row", alignItems: "center" },
  name: { flex: 1, textAlign: "center", fontSize: dimens.fontSize16, color: colors.colorFontMain },
  arrow: { margin: 0, padding: scale(6), borderRadius: scale(6), backgroundColor: colors.colorTheme },
  arrowSign: { tintColor: colors.white },
  weekdays: { flexDirection: "row", marginBottom: scale(6) },
  weekday: { width: CELL, textAlign: "center" },
  days: { height: 6 * ROW },
  cell: { ...middle, position: "absolute", width: CELL, height: ROW },
  box: { ...middle, width: scale(36), height: scale(36), borderRadius: scale(6) },
  chosen: { backgroundColor: colors.colorTheme },
  number: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  out: { color: colors.colorFontRemark },
  dot: {
    position: "absolute",
    bottom: scale(3),
    width: scale(4),
    height: scale(4),
    borderRadius: scale(2),
    backgroundColor: "#00C79D",
  },
  redDot: { backgroundColor: colors.red },
});
