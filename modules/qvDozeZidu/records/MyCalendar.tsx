/*
 * Lays a box with a month over the page and keeps the tapped day to itself until the user
 * confirms. A tap in Month changes only the local state, which feeds back into the header and the
 * marked cell; sure then passes that day on, while cancel or a tap on the ground passes nothing.
 * Whether it is visible is up to the caller, who must hide it after either answer.
 */
import dayjs from "dayjs";
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import { Ground } from "../../base/widget/layout/Ground";
import { Answer } from "../../base/widget/sheet/Answer";
import { colors, dimens, scale, strings as common } from "../resource";
import { Month, type MonthProps } from "./Month";
import { strings } from "./strings";

interface MyCalendarProps extends Pick<MonthProps, "dayString" | "hasVideoTime" | "storageDay" | "onMonthChange"> {
  visible: boolean;
  cancel: () => void;
  sure: (day: string) => void;
}

/** Covers its page to let the user choose a day. The day that was tapped last outlives a cancel. */
export function MyCalendar({ visible, cancel, sure, ...month }: MyCalendarProps) {
  // Reads dayString only when the component is first mounted; a later change needs a new key to
  // take effect here.
  const [chosen, setChosen] = React.useState(month.dayString);
  // Must stay below useState, as hooks have to run at each render. Month is unmounted meanwhile,
  // so it opens at dayString's month again, however far it was turned before.
  if (!visible) return null;
  // day() counts from 0 for Sunday, so strings.weekdays has to begin with Sunday, here as in the
  // columns of Month.
  const day = dayjs(chosen);
  return (
    <View accessibilityViewIsModal style={styles.cover}>
      <Ground onPress={cancel} style={StyleSheet.absoluteFill} />
      <View style={styles.box}>
        <Text accessibilityRole="header" style={styles.header}>
          {day.format("YYYY年MM月DD日") + strings.weekday(strings.weekdays[day.day()])}
        </Text>
        <Month {...month} chosen={chosen} onChoose={setChosen} />
        <View style={styles.answers}>
          <Answer text={common.cancel} onPress={cancel} style={[styles.answer, styles.left]} textStyle={styles.text} />
          <Answer
            text={common.sure}
            onPress={() => sure(chosen)}
            style={styles.answer}
            textStyle={[styles.text, styles.sure]}
          />
        </View>
      </View>
    </View>
  );
}

const { hairlineWidth } = dimens;
/**
 * The box hides its overflow so that the header's coloured ground follows the rounded corners.
 */
const styles = StyleSheet.create({
  cover: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0, 0, 0, 0.3)",
  },
  box: { width: scale(342), borderRadius: dimens.borderRadius, overflow: "hidden", backgroundColor: colors.white },
  header: {
    padding: scale(16),
    backgroundColor: colors.colorTheme,
    fontSize: dimens.fontSize18,
    fontWeight: "bold",
    color: colors.white,
  },
  answers: { flexDirection: "row", borderTopWidth: hairlineWidth, borderColor: colors.colorBorder },
  answer: { flex: 1, height: scale(50), alignItems: "center", justifyContent: "center" },
  left: { borderRightWidth: hairlineWidth, borderColor: colors.colorBorder },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  sure: { color: colors.colorTheme },
});
