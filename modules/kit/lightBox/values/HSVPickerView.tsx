/*
 * Shows a ring on which a finger or a screen reader picks a colour or a colour temperature.
 * Touches and accessibility actions both end in `choose`, which asks the face for the choice at a
 * place, then moves the knob, updates the state and tells the parent. Places are an angle and a
 * depth, with depth 0 at the hole's edge and 1 at the rim.
 */
import * as React from "react";
import { type AccessibilityActionEvent, Animated, Image, StyleSheet, Text, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { clampProgress } from "../../../base/util/progress";
import { useNativeDriver } from "../../../base/widget/layout/nativeDriver";
import { type Point, TouchSurface } from "../../../base/widget/touch/TouchSurface";
import { angleOf, distance, pointAt } from "../../light/wheel";
import ring from "./ring.json";
import { type Choice, faceOf, HOLE, type Place } from "./ringFaces";
import { strings } from "./strings";
import { type EditParam, isRGB } from "./translate";

interface HSVPickerViewProps {
  /** Read once: another entry needs another ring. */
  param: EditParam;
  /**
   * Called for every place chosen, during a drag too, not just when the finger lifts.
   */
  onChange: (value: Choice["value"]) => void;
}

/**
 * Turns a depth back into a distance from the centre, as a share of the radius: depth 0 gives
 * HOLE, 0.5 the middle of the band, 1 the rim. It is the inverse of the sum in `onTouch`, and the
 * two must change together.
 */
const pointOf = ({ angle, depth }: Place) => pointAt(angle, HOLE + depth * (1 - HOLE), RADIUS);

/** The editor's ring, for a colour or a colour temperature. A finger in its hole or beyond its rim counts as on the edge. */
export class HSVPickerView extends React.Component<HSVPickerViewProps, { choice: Choice; isHeld: boolean }> {
  /**
   * Has to stay the first field, as the knob, the picture and the state are initialised from it in
   * this order.
   */
  private readonly face = faceOf(this.props.param);
  private readonly knob = new Animated.ValueXY(pointOf(this.face.start), { useNativeDriver });
  /** The same element at each drawing, so that a drag leaves it alone. */
  private readonly picture = <Image source={this.face.picture} style={styles.picture} />;
  override state = { choice: this.face.start, isHeld: false };

  private choose(place: Place) {
    const choice = this.face.choose(place);
    this.knob.setValue(pointOf(choice));
    // Draws again only when the text changes; null leaves the state as it is. The knob and the
    // parent are told regardless, so a drag stays smooth between two texts.
    this.setState((state) => (state.choice.text === choice.text ? null : { choice }));
    this.props.onChange(choice.value);
  }

  private readonly onTouch = (finger: Point) => {
    const far = distance(finger, RADIUS);
    // the very centre has no angle
    if (far > 0) this.choose({ angle: angleOf(finger, RADIUS), depth: clampProgress((far - HOLE) / (1 - HOLE)) });
  };

  private readonly onStart = () => this.setState({ isHeld: true });
  private readonly onEnd = () => this.setState({ isHeld: false });

  private readonly onAccessibilityAction = ({ nativeEvent: { actionName } }: AccessibilityActionEvent) => {
    const { choice } = this.state;
    // Undefined for increment and decrement, which therefore fall through to turning. A depth of
    // 0.95 with moreColor would be 1.05 and is clamped to 1.
    const deepen = { moreColor: 0.1, lessColor: -0.1 }[actionName];
    if (deepen) this.choose({ angle: choice.angle, depth: clampProgress(choice.depth + deepen) });
    else this.choose(this.face.turned(choice, actionName === "increment" ? 1 : -1));
  };

  override render() {
    const { choice, isHeld } = this.state;
    const { title, identifier } = this.props.param;
    const isColor = isRGB(identifier);
    return (
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={title}
        aria-valuemin={this.face.min}
        aria-valuemax={this.face.max}
        aria-valuenow={choice.number}
        aria-valuetext={choice.text}
        accessibilityActions={isColor ? turnAndDeepen : turn}
        onAccessibilityAction={this.onAccessibilityAction}
      >
        {this.picture}
        <Animated.View
          style={[styles.knob, { backgroundColor: choice.shade, transform: this.knob.getTranslateTransform() }]}
        />
        {isHeld && !isColor && <Text style={styles.readOut}>{choice.text}</Text>}
        <TouchSurface
          enabled
          onTouch={this.onTouch}
          onStart={this.onStart}
          onEnd={this.onEnd}
          style={StyleSheet.absoluteFill}
        />
      </View>
    );
  }
}

/**
 * The names must match those that `onAccessibilityAction` looks for.
 */
const turn = [{ name: "increment" }, { name: "decrement" }];
const turnAndDeepen = [
  ...turn,
  { name: "moreColor", label: strings.moreColor },
  { name: "lessColor", label: strings.lessColor },
];

/**
 * Stands below the class but is read only when a picker is made, drawn or touched, after the
 * module has run.
 */
const RADIUS = scale(ring.size / 2);
const KNOB = scale(26);

/**
 * The knob's negative offsets put its centre on the picture's top left corner, so translating it
 * by a point lands its centre there.
 */
const styles = StyleSheet.create({
  picture: { width: 2 * RADIUS, height: 2 * RADIUS },
  knob: {
    position: "absolute",
    left: -KNOB / 2,
    top: -KNOB / 2,
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    borderWidth: scale(2),
    borderColor: colors.white,
    boxShadow: "0 1px 4px rgba(46, 48, 58, 0.5)",
  },
  readOut: {
    position: "absolute",
    top: -scale(20),
    alignSelf: "center",
    fontSize: dimens.fontSize14,
    color: colors.colorFontMain,
  },
});
