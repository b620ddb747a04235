import * as React from "react";
import {
  type AccessibilityActionEvent,
  Animated,
  Image,
  type ImageSourcePropType,
  StyleSheet,
  Text,
  View,
} from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { useNativeDriver } from "../../base/widget/layout/nativeDriver";
import { type Point, TouchSurface } from "../../base/widget/touch/TouchSurface";
import { type Hsv, toHsv } from "./hsv";
import { PowerButton } from "./PowerButton";
import { strings } from "./resource/strings";
import type { KelvinRange } from "./scales";
import { colorAtPoint, pointOfColor, snapped } from "./wheel";
import { colorFace, whiteFace } from "./wheelFaces";

export interface HSVPickerProps {
  /** Shows colours, else white light between warm and cold. */
  isRGBMode: boolean;
  /** The light as it is, white light as `hsvOfWhite`. While no finger holds the thumb, it stands there. */
  color: Hsv | string;
  /** Of the white light. */
  kelvinRange: KelvinRange;
  /** While the light is off, the wheel takes no finger. */
  switchValue: boolean;
  /** The switch in the middle was pressed. */
  onSwitchPressed?: () => void;
  /** A finger has come down: the page had better not scroll now. */
  onInteractionStart?: () => void;
  /**
   * The finger has gone, and chose this: make it the light at once, or the thumb goes back. There is no colour if the
   * finger never touched the ring, or was taken away.
   */
  onColorChangeComplete: (color?: Hsv) => void;
  /** A finger that lifts near the rim chooses the full colour, in the middle white. */
  snaps?: boolean;
  /** The thumb is as dark as the colour. */
  shadeWheelThumb?: boolean;
}

interface State {
  isHeld: boolean;
  /** What the finger has chosen so far. */
  picked?: Hsv;
}

/** The colour wheel, with a power switch in its hole and a line above it that tells the kelvin under a finger. */
export class HSVPicker extends React.Component<HSVPickerProps, State> {
  override state: State = { isHeld: false };
  /** As in `state`, which changes only after the event. */
  private picked?: Hsv;
  private finger: Point = { x: 0, y: 0 };

  /** The light at whose place the thumb stands, or to which it glides. */
  private marked = toHsv(this.props.color);
  private readonly thumb = new Animated.ValueXY(pointOfColor(this.marked, RADIUS), { useNativeDriver });

  private get face() {
    return this.props.isRGBMode ? colorFace : whiteFace(this.props.kelvinRange);
  }

  override componentDidUpdate({ isRGBMode }: HSVPickerProps) {
    const color = toHsv(this.props.color);
    const isTurned = isRGBMode !== this.props.isRGBMode;
    if (this.state.isHeld || (!isTurned && this.face.isSame(color, this.marked))) return;
    this.marked = color;
    Animated.spring(this.thumb, { ...glide, toValue: pointOfColor(color, RADIUS) }).start();
  }

  private readonly onTouch = (finger: Point) => {
    this.finger = finger;
    const place = colorAtPoint(finger, RADIUS);
    if (!place) return;
    this.thumb.setValue(finger);
    this.marked = this.face.light(place);
    this.pick(this.marked);
  };

  private pick(picked?: Hsv) {
    this.picked = picked;
    this.setState({ picked });
  }

  private readonly onStart = () => {
    this.setState({ isHeld: true });
    this.props.onInteractionStart?.();
  };

  private readonly onEnd = (hasLifted: boolean) => {
    const { picked } = this;
    this.setState({ isHeld: false });
    this.pick(undefined);
    const chosen = picked && this.props.snaps ? snapped(picked, this.finger, RADIUS) : picked;
    this.props.onColorChangeComplete(hasLifted ? chosen : undefined);
  };

  private readonly onAccessibilityAction = ({ nativeEvent }: AccessibilityActionEvent) => {
    const step = steps[nativeEvent.actionName];
    if (!step || !this.props.switchValue) return;
    this.props.onInteractionStart?.();
    this.props.onColorChangeComplete(this.face.turned(toHsv(this.props.color), ...step));
  };

  override render() {
    const { face } = this;
    const { switchValue: isOn, shadeWheelThumb } = this.props;
    const { isHeld, picked: light = toHsv(this.props.color) } = this.state;
    const shade = face.shade(shadeWheelThumb ? light : { ...light, v: 100 });
    return (
      <View>
        <Text style={styles.readOut}>{isHeld ? face.readOut(light) : ""}</Text>
        <View style={styles.square}>
          <View
            accessible
            accessibilityRole="adjustable"
            aria-disabled={!isOn}
            {...face.spoken(light)}
            accessibilityActions={actions}
            onAccessibilityAction={this.onAccessibilityAction}
            style={styles.ring}
          >
            <Ring picture={face.picture} isOn={isOn} />
            {isOn && (
              <Animated.View
                style={[styles.thumb, { backgroundColor: shade, transform: this.thumb.getTranslateTransform() }]}
              />
            )}
            <TouchSurface
              enabled={isOn}
              onTouch={this.onTouch}
              onStart={this.onStart}
              onEnd={this.onEnd}
              style={StyleSheet.absoluteFill}
            />
          </View>
          <PowerButton isOn={isOn} onPress={this.props.onSwitchPressed} diameter={0.6 * RADIUS} />
        </View>
      </View>
    );
  }
}

const Ring = React.memo(function Ring({ picture, isOn }: { picture: ImageSourcePropType; isOn: boolean }) {
  return <Image source={picture} style={[styles.picture, !isOn && styles.off]} />;
});

/** How far an action of a screen reader turns the hue, in degrees, and deepens the colour, in percent. */
const steps: Record<string, [turn: number, deepen: number]> = {
  increment: [9, 0],
  decrement: [-9, 0],
  moreColor: [0, 10],
  lessColor: [0, -10],
};
const actions = [
  { name: "increment" },
  { name: "decrement" },
  { name: "moreColor", label: strings.moreColor },
  { name: "lessColor", label: strings.lessColor },
];

/** As fast as it goes without overshoot. */
const glide = { stiffness: 200, damping: 2 * Math.sqrt(200), mass: 1, useNativeDriver };

const RADIUS = scale(136);
const THUMB = scale(28);

const styles = StyleSheet.create({
  readOut: { height: scale(20), textAlign: "center", fontSize: dimens.fontSize16, color: colors.colorFontMain },
  square: { width: 2 * RADIUS + THUMB, height: 2 * RADIUS + THUMB, alignItems: "center", justifyContent: "center" },
  ring: { position: "absolute", left: THUMB / 2, top: THUMB / 2, width: 2 * RADIUS, height: 2 * RADIUS },
  picture: {
    width: 2 * RADIUS,
    height: 2 * RADIUS,
    borderRadius: RADIUS,
    // white light hardly stands out from a page
    boxShadow: "0 2px 16px rgba(46, 48, 58, 0.1)",
  },
  off: { opacity: 0.3 },
  thumb: {
    position: "absolute",
    left: -THUMB / 2,
    top: -THUMB / 2,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    borderWidth: 2,
    borderColor: "#EEEEEE",
    boxShadow: "0 2px 4px rgba(46, 48, 58, 0.5)",
  },
});
