/*
 * Slides a label between two places with one animated value that runs from 0 to 1. Typing goes
 * into the state and then to the owner's handler. The update that follows, or a change of focus,
 * works out the label's place again from focus and text.
 */
import * as React from "react";
import {
  Animated,
  type EasingFunction,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from "react-native";
import { dimens, scaleHeight } from "../../resource/dimens";

/** What isn't named here goes to the text field. */
export interface JumpInputProps extends Omit<TextInputProps, "style"> {
  label?: string;
  /** Passed, the owner holds the text; else the field does, from `defaultValue` on. */
  value?: string;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  height?: number;
  /** Height of the label's line. */
  labelHeight?: number;
  /** Of the label's move, in milliseconds. */
  animationDuration?: number;
  easing?: EasingFunction;
  useNativeDriver?: boolean;
}

/** A text field whose label lies in it like a placeholder, and makes room for the text: up, and in a smaller font. */
export class JumpInput extends React.Component<JumpInputProps, { value: string }> {
  override state = { value: this.props.value || this.props.defaultValue || "" };

  private readonly field = React.createRef<React.ComponentRef<typeof TextInput>>();
  private hasFocus = false;
  /**
   * The place the label last set out for. It isn't state, since the animation moves the label
   * without a render.
   */
  private isRaised = this.state.value !== "";
  /** 0 at rest, 1 raised. */
  private readonly place = new Animated.Value(Number(this.isRaised));

  override componentDidUpdate() {
    this.placeLabel();
  }

  /**
   * An empty string from the owner counts as held text, hence `??`: with `||` the text typed
   * earlier would come back.
   */
  private get text() {
    return this.props.value ?? this.state.value;
  }

  /**
   * Runs after each update, so the comparison comes first: without it every keystroke would start
   * the animation anew.
   */
  private placeLabel() {
    const isRaised = this.hasFocus || this.text !== "";
    if (isRaised === this.isRaised) return;
    this.isRaised = isRaised;
    const { animationDuration: duration, easing, useNativeDriver = false } = this.props;
    Animated.timing(this.place, { toValue: Number(isRaised), duration, easing, useNativeDriver }).start();
  }

  inputRef() {
    return this.field.current;
  }

  focus() {
    if (this.props.editable !== false) this.field.current?.focus();
  }

  blur() {
    this.field.current?.blur();
  }

  isFocused() {
    return this.field.current?.isFocused() ?? false;
  }

  /**
   * Empties the state too, or the next render would put the old text back. Text that the owner
   * holds has to be emptied by the owner.
   */
  clear() {
    this.setState({ value: "" }); // the field doesn't report this change
    this.field.current?.clear();
  }

  private readonly handleChange: TextInputProps["onChange"] = (event) => {
    this.setState({ value: event.nativeEvent.text });
    this.props.onChange?.(event);
  };

  /**
   * Focus isn't state, so no update follows by itself and the label has to be placed from here.
   */
  private readonly handleFocus: TextInputProps["onFocus"] = (event) => {
    this.hasFocus = true;
    this.placeLabel();
    this.props.onFocus?.(event);
  };

  private readonly handleBlur: TextInputProps["onBlur"] = (event) => {
    this.hasFocus = false;
    this.placeLabel();
    this.props.onBlur?.(event);
  };

  override render() {
    const { label, style, inputStyle, labelStyle, height = 48, labelHeight = 24, ...field } = this.props;
    const bottom = (height - labelHeight) / 2;
    // With the default sizes the label rests (48 - 24) / 2 = 12 above the bottom and rises by 24 /
    // 2 + 5 = 17. The shift stands before the scale, so it isn't scaled down.
    const transform = [
      { translateY: this.place.interpolate({ inputRange: [0, 1], outputRange: [0, -labelHeight / 2 - 5] }) },
      { scale: this.place.interpolate({ inputRange: [0, 1], outputRange: [1, RAISED_SCALE] }) },
    ];
    // Handlers and text follow the spread props, so that an owner's `onFocus` can't replace the
    // one that moves the label. `labelFont` follows `labelStyle`, because the raised scale is
    // reckoned from that font size.
    return (
      <View style={[styles.box, style, { height }]}>
        <Animated.Text accessible={false} style={[styles.label, labelStyle, styles.labelFont, { bottom, transform }]}>
          {label}
        </Animated.Text>
        <TextInput
          accessibilityLabel={label}
          {...field}
          ref={this.field}
          value={this.text}
          defaultValue={undefined}
          onChange={this.handleChange}
          onFocus={this.handleFocus}
          onBlur={this.handleBlur}
          underlineColorAndroid="transparent"
          style={[
            styles.input,
            inputStyle,
            field.editable === false && styles.still,
            { height: height - scaleHeight(2), paddingTop: labelHeight / 2 + 10 },
          ]}
        />
      </View>
    );
  }
}

const RAISED_SCALE = dimens.fontSize12 / dimens.fontSize14;
const styles = StyleSheet.create({
  box: { overflow: "hidden" },
  label: { position: "absolute", left: 0, fontWeight: "bold", color: "#7771ab", transformOrigin: "left bottom" },
  labelFont: { fontSize: dimens.fontSize14 },
  input: { position: "absolute", left: 0, right: 0, bottom: 0, padding: 0, fontSize: 18, color: "white" },
  // a browser would give it the focus all the same
  still: { pointerEvents: "none" },
});
