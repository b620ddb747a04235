/*
 * Draws a touchable card from its props, with icon and texts on the left and a right end that
 * subclasses supply. `render` builds the touch box and puts the result of `loadComponent` in it,
 * which lays out `LineLabel`, then `customComponent`, between optional border lines. The props go
 * whole to `LineLabel`, and `isChosen` decides whether that label is announced as a tick box. The
 * height is worked out from the props at each render, and nothing is kept in state.
 */
import * as React from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { LineLabel, type LineLook, type LineProps } from "./LineLabel";
import { reachOf } from "../touch/reach";
import { TouchBox } from "../button/TouchBox";

/**
 * The keys are also the values that `size` accepts, so a new height here widens the prop by
 * itself.
 */
const heights = { small: scaleHeight(50), middle: scaleHeight(60), big: scaleHeight(72) };

export interface CardBaseProps extends LineProps {
  viewStyle?: StyleProp<ViewStyle>;
  borderTop?: boolean;
  borderBottom?: boolean;
  size?: keyof typeof heights;
}

/** A rounded white line, narrower than the screen. A kind of card overrides `customComponent`, its right end. */
export class CardBase<Props extends CardBaseProps = CardBaseProps> extends React.Component<Props> {
  /** Drawn after the right text. */
  customComponent(): React.ReactNode {
    return null;
  }

  /** Override it in a card that can be chosen: screen readers then call it a tick box. */
  protected isChosen(): boolean | undefined {
    // `undefined` means that the card can't be chosen at all, while `false` would announce an
    // unticked box.
    return undefined;
  }

  /**
   * A `viewStyle` height of 80 gives 80, but a percentage string, 0 or no height falls back to the
   * height for `size`.
   */
  private get height() {
    const { size, viewStyle } = this.props;
    const own = StyleSheet.flatten(viewStyle)?.height;
    return (typeof own === "number" && own) || heights[size ?? "small"];
  }

  /** Lines of a name that must not be cut make the card higher. */
  private atLeast(height: number): ViewStyle {
    return this.props.leftTitleLines ? { minHeight: height } : { height };
  }

  loadComponent(): React.ReactNode {
    const { borderTop, borderBottom, leftTitleLines } = this.props;
    // Two borders count as 1 + 1, so the row below gives up twice `scale(1)` to leave them room
    // within the card's height.
    const lines = Number(Boolean(borderTop)) + Number(Boolean(borderBottom));
    return (
      <View style={styles.content}>
        {borderTop && <View style={styles.line} />}
        <View style={[styles.row, this.atLeast(this.height - lines * scale(1)), !!leftTitleLines && styles.airy]}>
          <LineLabel line={this.props} look={look} isChosen={this.isChosen()} />
          {this.customComponent()}
        </View>
        {borderBottom && <View style={styles.line} />}
      </View>
    );
  }

  override render() {
    const { size, viewStyle, onPressEvent, onLongPressEvent } = this.props;
    // `viewStyle` comes last in the style, so its height wins over the one for `size`, in step
    // with the `height` getter.
    return (
      <TouchBox
        onPressEvent={onPressEvent}
        onLongPressEvent={onLongPressEvent}
        reach={reachOf(this.height)}
        style={[styles.card, this.atLeast(heights[size ?? "small"]), viewStyle]}
      >
        {this.loadComponent()}
      </TouchBox>
    );
  }
}

const look: LineLook = {
  leftIcon: { width: scale(32), height: scale(32), marginRight: dimens.innerEdgeDistance },
  leftTitle: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  leftRemarkText: { fontSize: dimens.fontSize12, color: colors.colorFontRemark, marginTop: scaleHeight(8) },
  leftLines: 1,
  title: { fontSize: dimens.fontSize14, color: colors.colorFontRemark, maxWidth: scale(230) },
};

const styles = StyleSheet.create({
  card: {
    width: scale(343),
    flexDirection: "row",
    paddingHorizontal: dimens.innerEdgeDistance,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  content: { flex: 1 },
  line: { height: dimens.hairlineWidth, backgroundColor: colors.colorBorder },
  row: { flexDirection: "row", alignItems: "center" },
  airy: { paddingVertical: scaleHeight(4) },
});
