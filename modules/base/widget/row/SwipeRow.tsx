import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import { Animated, Easing, Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import { colors } from "../../resource/colors";
import { dimens, scale } from "../../resource/dimens";
import { useNativeDriver } from "../layout/nativeDriver";
import { swallowClick } from "../touch/swallowClick";

interface SwipeRowProps {
  /** Without it the row stays where it is. */
  onDelete?: () => void;
  viewStyle?: StyleProp<ViewStyle>;
  children: React.ReactNode;
}

const DELETE = "删除";
const BUTTON_WIDTH = scale(76);
/** How far a finger goes sideways before it moves the row, or up or down before it is the list's. */
const SLACK = 10;
/** A flick counts as the way that it would go on in this many seconds. */
const COAST = 0.1;

/** One row is open at a time. */
let openRow: SwipeRow | undefined;
const setOpenRow = (row: SwipeRow | undefined) => (openRow = row);

/**
 * A row that is swiped to the left to uncover "删除", and never moves past it. The button is always there, behind the
 * row: screen readers and the keyboard reach it without the gesture.
 */
export class SwipeRow extends React.Component<SwipeRowProps, { isOpen: boolean }> {
  override state = { isOpen: false };
  private readonly shift = new Animated.Value(0);
  // a trace of red would show at the rounded corners of a card; screen readers pass over what is wholly clear
  private readonly opacity = this.shift.interpolate({
    inputRange: [-2, 0],
    outputRange: [1, 0.02],
    extrapolate: "clamp",
  });

  private readonly pan = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-SLACK, SLACK])
    .failOffsetY([-SLACK, SLACK])
    .onStart(() => this.closeOthers())
    .onUpdate(({ translationX }) => this.shift.setValue(this.shiftAfter(translationX)))
    .onEnd(({ translationX, velocityX }, isLifted) => {
      swallowClick();
      const isFarEnough = this.shiftAfter(translationX + velocityX * COAST) < -BUTTON_WIDTH / 2;
      this.settle(isLifted ? isFarEnough : this.state.isOpen);
    });

  private shiftAfter(way: number): number {
    return clamp(way - (this.state.isOpen ? BUTTON_WIDTH : 0), -BUTTON_WIDTH, 0);
  }

  private closeOthers(): void {
    if (openRow !== this) openRow?.settle(false);
  }

  private settle(isOpen: boolean): void {
    if (isOpen) this.closeOthers();
    if (isOpen || openRow === this) setOpenRow(isOpen ? this : undefined);
    this.setState({ isOpen });
    const toValue = isOpen ? -BUTTON_WIDTH : 0;
    Animated.timing(this.shift, { toValue, duration: 180, easing: Easing.out(Easing.cubic), useNativeDriver }).start();
  }

  private readonly handleDelete = () => {
    this.settle(false);
    this.props.onDelete?.();
  };

  override componentWillUnmount(): void {
    if (openRow === this) setOpenRow(undefined);
  }

  override render() {
    const { onDelete, viewStyle, children } = this.props;
    if (!onDelete) return <View style={viewStyle}>{children}</View>;
    return (
      <View style={[styles.frame, viewStyle]}>
        <GestureDetector gesture={this.pan} touchAction="pan-y">
          <Animated.View style={[styles.row, { transform: [{ translateX: this.shift }] }]}>
            {children}
            {this.state.isOpen && (
              <Pressable
                accessible={false}
                focusable={false}
                onPress={() => this.settle(false)}
                style={StyleSheet.absoluteFill}
              />
            )}
          </Animated.View>
        </GestureDetector>
        <Animated.View style={[styles.behind, { opacity: this.opacity }]}>
          <Pressable
            accessibilityRole="button"
            onPress={this.handleDelete}
            onAccessibilityTap={this.handleDelete}
            onFocus={() => this.settle(true)}
            onBlur={() => this.settle(false)}
            style={styles.button}
          >
            <Text style={styles.text}>{DELETE}</Text>
          </Pressable>
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  row: { zIndex: 1, backgroundColor: colors.white },
  behind: { position: "absolute", top: 0, right: 0, bottom: 0, width: BUTTON_WIDTH },
  button: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: colors.red },
  text: { fontSize: dimens.fontSize16, color: colors.white },
});
