import * as React from "react";
import { Animated, type NativeScrollEvent, type ScrollView, StyleSheet, View } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";
import { useNativeDriver } from "./nativeDriver";
import { Pager } from "./Pager";
import { TabStrip } from "./TabStrip";

interface HeaderTabViewProps {
  /** Scrolls away with the content. */
  header: React.ReactNode;
  titles: readonly string[];
  /** Draws what a tab holds, without a scroll view of its own. It is called while the caller draws, and for every tab. */
  children: (tab: number) => React.ReactNode;
  /** "plain" stands on white; "theme" on the page's colour, with the current title in the theme's. */
  look: "plain" | "theme";
  /** Where the titles stay once the header has gone: the height of a bar that lies over the view. */
  topOffset?: number;
  /** How far the header has scrolled away, and the content after it. */
  onScroll?: (offset: number) => void;
}

/** Pages under a header and a row of titles. All scrolls as one, but the titles stay on screen. */
export function HeaderTabView({ children, ...props }: HeaderTabViewProps) {
  return <Scrolling {...props} pages={props.titles.map((_, i) => children(i))} />;
}

type Props = Omit<HeaderTabViewProps, "children"> & { pages: React.ReactNode[] };

interface State {
  tab: number;
  /** The page that slides out, and how far it was scrolled under the titles. */
  leaving?: { tab: number; depth: number };
  /** The heights of the whole view, of the header, and of the titles with their offset. */
  whole: number;
  header: number;
  strip: number;
}

class Scrolling extends React.Component<Props, State> {
  override state: State = { tab: 0, whole: 0, header: 0, strip: 0 };
  private readonly scroll = React.createRef<ScrollView>();
  private readonly scrolled = new Animated.Value(0);
  private offset = 0;

  private readonly follow = Animated.event<NativeScrollEvent>(
    [{ nativeEvent: { contentOffset: { y: this.scrolled } } }],
    {
      useNativeDriver,
      listener: ({ nativeEvent }) => {
        this.offset = nativeEvent.contentOffset.y;
        this.props.onScroll?.(this.offset);
      },
    },
  );

  /** The offset at which the titles come to stay. */
  private get pin(): number {
    return Math.max(0, this.state.header - (this.props.topOffset ?? 0));
  }

  /** A page comes with its top, and the header stays as far away as it is. */
  private readonly turn = (tab: number): void => {
    const { tab: last } = this.state;
    const depth = this.offset - this.pin;
    if (depth <= 0) this.setState({ tab });
    else if (tab === last) this.scroll.current?.scrollTo({ y: this.pin });
    else this.setState({ tab, leaving: { tab: last, depth } }, this.jumpToPin);
  };

  private readonly jumpToPin = (): void => {
    this.scroll.current?.scrollTo({ y: this.pin, animated: false });
    // the scroll event comes a frame later: the pages beside would twitch
    this.scrolled.setValue(this.pin);
    this.offset = this.pin;
  };

  private readonly rest = (): void => {
    if (this.state.leaving) this.setState({ leaving: undefined });
  };

  /**
   * A swipe uncovers the top of the next page, however far this one has scrolled, and the page that slides out stays as
   * far scrolled as it was. The shown page gets a shift too, of nothing: a phone keeps the last value of an animation
   * that is only taken away.
   */
  private shift(page: number, isShown: boolean) {
    const { leaving } = this.state;
    const depth = leaving?.tab === page ? leaving.depth : 0;
    const inputRange = [this.pin, this.pin + 1];
    const outputRange = isShown ? [0, 0] : [-depth, 1 - depth];
    return {
      transform: [{ translateY: this.scrolled.interpolate({ inputRange, outputRange, extrapolateLeft: "clamp" }) }],
    };
  }

  override render() {
    const { header, titles, pages, look, topOffset = 0 } = this.props;
    const { state } = this;
    const tab = Math.max(0, Math.min(state.tab, titles.length - 1));
    return (
      <Animated.ScrollView
        ref={this.scroll}
        stickyHeaderIndices={[1]}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={this.follow}
        onLayout={({ nativeEvent }) => this.setState({ whole: nativeEvent.layout.height })}
        style={styles.fill}
      >
        <View
          onLayout={({ nativeEvent }) => this.setState({ header: nativeEvent.layout.height })}
          style={{ marginBottom: -topOffset }}
        >
          {header}
        </View>
        <View pointerEvents="box-none" style={{ paddingTop: topOffset }}>
          <View
            onLayout={({ nativeEvent }) => this.setState({ strip: nativeEvent.layout.height + topOffset })}
            style={styles[look]}
          >
            {titles.length > 0 && <TabStrip titles={titles} tab={tab} onTab={this.turn} look={look} />}
          </View>
        </View>
        {pages.length > 0 && (
          <Pager
            width={dimens.screenWidth}
            page={tab}
            onTurn={this.turn}
            onRest={this.rest}
            style={{ minHeight: Math.max(0, state.whole - state.strip) }}
          >
            {pages.map((page, i) => (
              <Animated.View key={i} style={[i !== tab && styles.beside, this.shift(i, i === tab)]}>
                {page}
              </Animated.View>
            ))}
          </Pager>
        )}
      </Animated.ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  plain: { backgroundColor: colors.white },
  theme: { backgroundColor: colors.colorBackground },
  // only the shown page says how far the view scrolls
  beside: { position: "absolute", top: 0, left: 0, right: 0 },
});
