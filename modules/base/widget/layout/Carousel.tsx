/*
 * Shows one page at a time in a pager that loops, with a row of dots over it. The index of the
 * current page is the only state; swipes set it through the pager, and a screen reader's actions
 * on the dots set it through `turn`.
 */
import * as React from "react";
import { type AccessibilityActionEvent, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { Pager } from "./Pager";

export interface CarouselProps {
  /** A list is one page each; a view alone has neither dots nor neighbours. */
  children?: React.ReactNode;
  width?: number;
  showIndicator?: boolean;
  /** Over the row of dots. */
  indicatorBox?: StyleProp<ViewStyle>;
  activeDot?: StyleProp<ViewStyle>;
  dot?: StyleProp<ViewStyle>;
  /** Drawn in its place while there are no pages. */
  renderEmpty?: () => React.ReactNode;
}

/** Pictures to swipe through, endlessly in both directions. */
export function Carousel({ children, width = dimens.screenWidth, showIndicator = true, ...props }: CarouselProps) {
  const [page, setPage] = React.useState(0);
  // Null, undefined and booleans among the children are dropped here, so they make neither a page
  // nor a dot.
  const pages = React.Children.toArray(children);
  // Has to stand before the remainder below, which would be NaN with no pages, and after the hook,
  // which must run on every render.
  if (pages.length === 0) return props.renderEmpty?.() ?? null;
  const dots = showIndicator && Array.isArray(children) ? pages : [];
  // the list may have become shorter
  const shown = page % pages.length;
  // Counts from the page shown, not from the stored index, which may lie past the end. Adding the
  // length keeps the remainder from going negative: back from page 0 of 3 is (0 - 1 + 3) % 3 = 2.
  const turn = ({ nativeEvent }: AccessibilityActionEvent) => {
    const by = nativeEvent.actionName === "increment" ? 1 : -1;
    setPage((shown + by + pages.length) % pages.length);
  };

  return (
    <View style={{ width }}>
      <Pager width={width} page={shown} onTurn={setPage} loops>
        {pages}
      </Pager>
      {dots.length > 0 && (
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel="图片"
          aria-valuetext={`${shown + 1} / ${pages.length}`}
          accessibilityActions={adjust}
          onAccessibilityAction={turn}
          pointerEvents="none"
          style={[styles.dots, props.indicatorBox]}
        >
          {dots.map((_, index) => (
            <View key={index} style={[styles.dot, index === shown ? [styles.active, props.activeDot] : props.dot]} />
          ))}
        </View>
      )}
    </View>
  );
}

const adjust = [{ name: "increment" }, { name: "decrement" }];
const styles = StyleSheet.create({
  dots: { position: "absolute", left: scale(40), bottom: scale(20), flexDirection: "row" },
  dot: {
    width: scale(6),
    height: scale(3),
    margin: scale(3),
    borderRadius: scale(2),
    backgroundColor: "rgba(255, 255, 255, 0.3)",
  },
  active: { backgroundColor: colors.white },
});
