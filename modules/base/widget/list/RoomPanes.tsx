import * as React from "react";
import {
  Image,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { images } from "../../resource/images";
import { useFoot } from "../layout/PageScroll";

export interface RoomTabStyles {
  /** The column of tabs. */
  tabStyle?: StyleProp<ViewStyle>;
  tabsWidth?: number;
  tabItem?: StyleProp<ViewStyle>;
  tabActiveItem?: StyleProp<ViewStyle>;
  tabTxt?: StyleProp<TextStyle>;
  tabActiveTxt?: StyleProp<TextStyle>;
}

interface RoomPanesProps {
  /** Names, from top to bottom. */
  rooms: readonly string[];
  /** Place of the current room in `rooms`. */
  current: number;
  onRoom: (index: number) => void;
  /** Draws what the current room holds, `width` wide and with `inset` behind its last row. */
  children: (width: number, inset: number) => React.ReactNode;
  /** Blank space behind the last tab and the last row; the panes add what the home indicator takes. */
  inset: number;
  /** What lies over the lower end of both panes, `height` high. */
  bar?: { height: number; content: React.ReactNode };
  look?: RoomTabStyles;
}

/** The frame of every chooser by room: the rooms in a column that folds away, the current one beside it. */
export function RoomPanes({ rooms, current, onRoom, children, inset, bar, look = {} }: RoomPanesProps) {
  const [isOpen, setOpen] = React.useState(true);
  const { tabsWidth = TABS } = look;
  const width = isOpen ? tabsWidth : 0;
  const foot = useFoot();
  const covered = (bar?.height ?? 0) + foot;
  return (
    <View style={[styles.frame, { marginBottom: -foot }]}>
      {/* stays where it was scrolled to while it is folded away */}
      <ScrollView
        role="tablist"
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{ paddingBottom: inset + foot }}
        style={[styles.tabs, look.tabStyle, styles.rigid, { width: tabsWidth }, !isOpen && styles.folded]}
      >
        {rooms.map((name, i) => (
          <TouchableOpacity
            key={i}
            accessibilityRole="tab"
            aria-selected={i === current}
            onPress={() => onRoom(i)}
            style={[styles.tab, look.tabItem, i === current && [styles.currentTab, look.tabActiveItem]]}
          >
            <Text
              numberOfLines={2}
              style={[styles.name, look.tabTxt, i === current && [styles.currentName, look.tabActiveTxt]]}
            >
              {name}
            </Text>
          </TouchableOpacity>
        ))}
      </ScrollView>
      <View style={[styles.room, { width: dimens.screenWidth - width }]}>
        {children(dimens.screenWidth - width, inset + foot)}
      </View>
      {bar && <View style={[styles.bar, { height: covered, paddingBottom: foot }]}>{bar.content}</View>}
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={isOpen ? "收起房间" : "展开房间"}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        // in the middle of what the bar leaves free
        style={[styles.handleReach, { left: width - REACH, marginTop: -(HANDLE + covered) / 2 - REACH }]}
      >
        <View style={styles.handle}>
          <Image source={isOpen ? images.icon_left_arrow() : images.icon_right_arrow()} style={styles.arrow} />
        </View>
      </TouchableOpacity>
    </View>
  );
}

const TABS = scale(100);
const HANDLE = scale(30);
/** How far beyond the handle the finger may land. */
const REACH = 20;

const styles = StyleSheet.create({
  frame: { flex: 1, flexDirection: "row" },
  tabs: { backgroundColor: colors.white },
  rigid: { flexGrow: 0, flexShrink: 0 },
  folded: { display: "none" },
  tab: {
    height: scaleHeight(60),
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: scale(4),
    backgroundColor: colors.white,
  },
  currentTab: { backgroundColor: colors.colorBackground },
  name: { textAlign: "center", fontSize: dimens.fontSize14, color: colors.colorFontMain },
  currentName: { fontWeight: "bold" },
  room: { backgroundColor: colors.colorBackground },
  bar: {
    position: "absolute",
    left: 0,
    bottom: 0,
    width: dimens.screenWidth,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: scale(16),
    backgroundColor: colors.white,
  },
  handleReach: { position: "absolute", top: "50%", padding: REACH },
  handle: {
    width: scale(12),
    height: HANDLE,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(217, 217, 221, 1)",
  },
  arrow: { width: scale(9), height: scale(9) },
});
