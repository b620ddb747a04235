import { isEqual } from "es-toolkit/predicate/isEqual";
import * as React from "react";
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { scale } from "../../resource/dimens";
import { useNativeDriver } from "../layout/nativeDriver";
import { DragHandle, DragScroll } from "../touch/DragScroll";

interface ReorderListProps<Item> {
  data: readonly Item[];
  keyOf: (item: Item) => string;
  /** What a screen reader calls the row. */
  nameOf: (item: Item) => string;
  /** Of every row, with the gap that belongs to it. */
  rowHeight: number;
  renderItem: (item: Item, isCarried: boolean) => React.ReactNode;
  /** Only for a sequence that is new. Give it back as `data` at once, or the rows return to their places. */
  onReorder: (items: Item[]) => void;
  footer?: React.ReactNode;
  style?: StyleProp<ViewStyle>;
}

const EDGE_STEP = scale(6);
const STEPS = [
  { name: "decrement", label: "上移" },
  { name: "increment", label: "下移" },
];
const placeLabel = (name: string) => `${name}的位置`;

function moved<Item>(items: readonly Item[], from: number, to: number): Item[] {
  const result = [...items];
  result.splice(to, 0, ...result.splice(from, 1));
  return result;
}

/**
 * A scrolling list whose rows are picked up by a long press and dragged to another place. Each row stands where an animated
 * value puts it, so a drag draws nothing anew between its two ends.
 */
export class ReorderList<Item> extends React.Component<ReorderListProps<Item>, { carried?: string }> {
  override state: { carried?: string } = {};
  private readonly scroll = React.createRef<DragScroll<Item>>();
  /** By key: where a row stands, and the place to which it is on its way. */
  private readonly rows = new Map<string, { top: Animated.Value; place: number }>();

  override componentDidUpdate(before: ReorderListProps<Item>): void {
    const { data, keyOf } = this.props;
    if (!isEqual(before.data.map(keyOf), data.map(keyOf))) this.scroll.current?.drop(false);
    if (this.state.carried === undefined) this.arrange(data);
  }

  private rowOf(item: Item, place: number) {
    const key = this.props.keyOf(item);
    let row = this.rows.get(key);
    if (!row) this.rows.set(key, (row = { top: new Animated.Value(place * this.props.rowHeight), place }));
    return row;
  }

  private arrange(items: readonly Item[]): void {
    items.forEach((item, place) => {
      const row = this.rowOf(item, place);
      if (row.place === place) return;
      row.place = place;
      const toValue = place * this.props.rowHeight;
      Animated.timing(row.top, { toValue, duration: 180, easing: Easing.out(Easing.cubic), useNativeDriver }).start();
    });
  }

  private indexOf(item: Item): number {
    const { data, keyOf } = this.props;
    return data.findIndex((each) => keyOf(each) === keyOf(item));
  }

  private placeAt(top: number): number {
    const { data, rowHeight } = this.props;
    return Math.max(0, Math.min(Math.round(top / rowHeight), data.length - 1));
  }

  private move(from: number, to: number): void {
    const { data, onReorder } = this.props;
    if (from >= 0 && to >= 0 && to < data.length && to !== from) onReorder(moved(data, from, to));
  }

  private readonly handlePick = (item: Item) => this.setState({ carried: this.props.keyOf(item) });

  private readonly handleCarry = (item: Item, top: number) => {
    const [from, to] = [this.indexOf(item), this.placeAt(top)];
    if (this.rowOf(item, from).place !== to) this.arrange(moved(this.props.data, from, to));
  };

  private readonly handleDrop = (item: Item, top: number, hasLifted: boolean) => {
    const from = this.indexOf(item);
    // the row takes over from its floating copy, and glides from there to its place
    const row = this.rowOf(item, from);
    row.top.setValue(top);
    row.place = -1;
    if (hasLifted) this.move(from, this.placeAt(top));
    this.setState({ carried: undefined });
  };

  private readonly renderCarried = (item: Item) => (
    <View style={styles.carried}>{this.props.renderItem(item, true)}</View>
  );

  private renderRow(item: Item, index: number) {
    const { data, keyOf, nameOf, rowHeight, renderItem } = this.props;
    const key = keyOf(item);
    const at = { height: rowHeight, transform: [{ translateY: this.rowOf(item, index).top }] };
    return (
      <Animated.View key={key} style={[styles.row, at, key === this.state.carried && styles.gap]}>
        {/* behind the row, not around it: a screen reader must reach the row's own buttons too */}
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={placeLabel(nameOf(item))}
          aria-valuemin={1}
          aria-valuemax={data.length}
          aria-valuenow={index + 1}
          accessibilityActions={STEPS}
          onAccessibilityAction={({ nativeEvent }) =>
            this.move(index, index + (nativeEvent.actionName === "increment" ? 1 : -1))
          }
          style={StyleSheet.absoluteFill}
        />
        <DragHandle item={item} top={() => index * rowHeight}>
          {renderItem(item, false)}
        </DragHandle>
      </Animated.View>
    );
  }

  override render() {
    const { data, rowHeight, footer, style } = this.props;
    return (
      <DragScroll<Item>
        ref={this.scroll}
        edgeStep={EDGE_STEP}
        renderCarried={this.renderCarried}
        onPick={this.handlePick}
        onCarry={this.handleCarry}
        onDrop={this.handleDrop}
        style={style}
      >
        <View style={{ height: data.length * rowHeight }}>{data.map((item, i) => this.renderRow(item, i))}</View>
        {footer}
      </DragScroll>
    );
  }
}

const styles = StyleSheet.create({
  row: { position: "absolute", top: 0, left: 0, right: 0 },
  gap: { opacity: 0 },
  carried: { transform: [{ scaleY: 1.06 }] },
});
