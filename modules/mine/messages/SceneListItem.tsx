/*
 * Draws one run of a scene: a day heading if it is the first of its card, the time, a summary line
 * and, below that, the devices that failed. It keeps no state of its own. A press hands the run to
 * `onShowDownUpList`, and the open, loading and fetched states come back as fields of `run`.
 */
import * as React from "react";
import { ActivityIndicator, Image, Pressable, StyleSheet, Text, View } from "react-native";
import { strings } from "../../base/resource/strings";
import { colors, dimens, images, scale } from "../resource";
import { CardSlice, type RowPlace } from "../../base/widget/row/CardSlice";
import type { SceneLogFailDevice } from "./cloud";
import type { SceneRun } from "./SceneListStore";

/** So many characters of a reason have room. */
const REASON_LENGTH = 6;

interface SceneListItemProps extends RowPlace {
  /**
   * The memo compares props by identity, so a change has to come as a new object; one made inside
   * the same object would not be drawn.
   */
  run: SceneRun;
  /**
   * Has to stay the same function between drawings, or each row is drawn anew in spite of the
   * memo.
   */
  onShowDownUpList: (run: SceneRun) => void;
}

/** One run of a scene in the card of its day; the day's first draws the heading. */
export const SceneListItem = React.memo(function SceneListItem(props: SceneListItemProps) {
  const { run, isFirst, isLast, onShowDownUpList } = props;
  // A run that nobody has opened has neither field yet, so it starts closed and without devices.
  const { successFlag: isDone, showFailList: isOpen = false, itemList = [] } = run;
  // Only a run that hasn't succeeded can be pressed; a missing `successFlag` counts as not
  // succeeded. The indicator stands in for the devices while they load. A run that is open but has
  // no devices draws no empty box.
  return (
    <CardSlice isFirst={isFirst} isLast={isLast}>
      {isFirst && (
        <View accessible accessibilityRole="header" style={styles.day}>
          <Text style={styles.date}>{run.date}</Text>
          <Text style={styles.weekday}>{run.dayOfWeek}</Text>
        </View>
      )}
      <View style={[styles.run, isLast && styles.lastRun]}>
        <View style={styles.line}>
          <View style={styles.dot} />
          <Text style={styles.time}>{run.time}</Text>
        </View>
        {isDone ? (
          <View accessible style={styles.summary}>
            <Summary run={run} />
          </View>
        ) : (
          <Pressable
            accessibilityRole="button"
            aria-expanded={isOpen}
            onPress={() => onShowDownUpList(run)}
            style={styles.summary}
          >
            <Summary run={run} />
          </Pressable>
        )}
        {run.isItemLoading && (
          <View style={styles.details}>
            <ActivityIndicator
              accessibilityLabel={strings.loading_text}
              color={colors.colorFontRemark}
              style={styles.device}
            />
          </View>
        )}
        {isOpen && itemList.length > 0 && <View style={styles.details}>{itemList.map(renderDevice)}</View>}
      </View>
    </CardSlice>
  );
});

/**
 * Shared by the plain and the pressable form of the line, so both look alike but for the arrow,
 * which only a run without success gets. `Boolean` matters for the type: an empty string would
 * otherwise be passed on as a child itself, and React Native wants text inside a `Text`.
 */
const Summary = ({ run: { sceneName, sceneType, successFlag, result, showFailList } }: { run: SceneRun }) => (
  <>
    <Text numberOfLines={1} style={styles.name}>
      {sceneName}
    </Text>
    {!successFlag && (
      <Image source={showFailList ? images.grayUpArrow() : images.grayDownArrow()} style={styles.arrow} />
    )}
    {Boolean(sceneType) && (
      <View style={styles.chip}>
        <Text style={styles.small}>{sceneType}</Text>
      </View>
    )}
    <View style={[styles.badge, successFlag ? styles.done : styles.failed]}>
      <Image source={successFlag ? images.agreeSelectIcon() : images.iconFail()} style={styles.mark} />
      <Text style={styles.result}>{result}</Text>
    </View>
  </>
);

/**
 * The position is the key, because both names are optional and two devices may share one. That
 * holds as long as the list is replaced as a whole. A missing reason becomes an empty text, and a
 * long one is cut: "一二三四五六七八" is drawn as "一二三四五六".
 */
const renderDevice = ({ nickName, configStatus, failReason }: SceneLogFailDevice, position: number) => (
  <View key={position} accessible style={styles.device}>
    <Text numberOfLines={1} style={[styles.small, styles.deviceName]}>
      {nickName}
    </Text>
    <Text style={[styles.small, styles.status]}>{configStatus}</Text>
    <Text style={[styles.small, styles.reason]}>{String(failReason ?? "").slice(0, REASON_LENGTH)}</Text>
  </View>
);

/**
 * Eight digits are red, green, blue and opacity, in this order: the ending 10 is 16 of 255, about
 * 6 %, and 50 is 80 of 255, about 31 %.
 */
const tints = {
  secneItemTimeColor: "#A7ADB8",
  secneItemSuccessBg: "#FFAF3A10",
  secneItemFailBg: "#FE382450",
  sceneItemTypeColor: "#6C768910",
};

/**
 * The dot's width of 6 and its right margin of 8 make 14, so the summary and the details begin
 * where the time's text does. Change the three together.
 */
const INDENT = scale(14);
/**
 * `as const` keeps "row" and "center" as literal types; widened to string, they would not fit the
 * style type where this is spread.
 */
const line = { flexDirection: "row", alignItems: "center" } as const;
/**
 * In a style array the later entry wins, so `deviceName` overrides the colour of `small`. The
 * fixed widths of `deviceName` and `status` keep the devices in columns, and `marginLeft: "auto"`
 * pushes the badge and the reason to the right edge.
 */
const styles = StyleSheet.create({
  line,
  day: {
    ...line,
    height: scale(48),
    marginHorizontal: dimens.innerEdgeDistance,
    borderBottomWidth: dimens.hairlineWidth,
    borderBottomColor: colors.colorBorder,
  },
  date: { minWidth: scale(100), fontSize: dimens.fontSize16, fontWeight: "bold", color: colors.colorFontMain },
  weekday: { fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
  run: { paddingTop: scale(12), paddingHorizontal: dimens.innerEdgeDistance },
  lastRun: { paddingBottom: scale(12) },
  dot: {
    width: scale(6),
    height: scale(6),
    marginRight: scale(8),
    borderRadius: scale(3),
    backgroundColor: tints.secneItemTimeColor,
  },
  time: { fontSize: dimens.fontSize12, color: tints.secneItemTimeColor },
  summary: { ...line, minHeight: scale(44), paddingLeft: INDENT },
  name: { flexShrink: 1, fontSize: dimens.fontSize16, color: colors.colorFontMain },
  arrow: { width: scale(16), height: scale(16), marginLeft: scale(2) },
  chip: {
    marginHorizontal: scale(8),
    paddingHorizontal: scale(8),
    paddingVertical: scale(2),
    borderRadius: scale(11),
    backgroundColor: tints.sceneItemTypeColor,
  },
  small: { fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
  badge: {
    ...line,
    height: scale(26),
    marginLeft: "auto",
    paddingHorizontal: scale(8),
    borderRadius: scale(13),
    borderWidth: 1,
  },
  done: { borderColor: colors.colorTheme, backgroundColor: tints.secneItemSuccessBg },
  failed: { borderColor: colors.red, backgroundColor: tints.secneItemFailBg },
  mark: { width: scale(14), height: scale(14), marginRight: scale(4) },
  result: { fontSize: dimens.fontSize12, color: colors.colorFontMain },
  details: {
    marginLeft: INDENT,
    paddingHorizontal: scale(12),
    paddingVertical: scale(4),
    borderRadius: scale(8),
    backgroundColor: tints.sceneItemTypeColor,
  },
  device: { ...line, minHeight: scale(30) },
  deviceName: { width: scale(120), color: colors.colorFontMain },
  status: { width: scale(60), textAlign: "center" },
  reason: { marginLeft: "auto" },
});
