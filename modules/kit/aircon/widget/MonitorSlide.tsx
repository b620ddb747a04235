import { noop } from "es-toolkit/function/noop";
import { clamp } from "es-toolkit/math/clamp";
import * as React from "react";
import { Animated, type ColorValue, StyleSheet, View } from "react-native";
import { colors } from "../../../base/resource/colors";
import { scale } from "../../../base/resource/dimens";
import { useNativeDriver } from "../../../base/widget/layout/nativeDriver";
import { ProgressControl, type ProgressControlProps } from "../../../base/widget/touch/ProgressControl";
import { type Point, TouchSurface } from "../../../base/widget/touch/TouchSurface";
import { TEMPERATUREOBJ } from "../constants";
import { ControlCard, type ControlCardProps } from "./ControlCard";

const { min, max } = TEMPERATUREOBJ;
const STEPS = max - min;
const LENGTH = scale(281);
const TICK = scale(1);
/** From one tick to the next. */
const PITCH = (LENGTH - TICK) / STEPS;
/** The way of the finger for one degree. A little less than the pitch, so that the last degree has room on the track. */
const GAP = PITCH - TICK;
/** The finger may miss the track's ends by so much. */
const MARGIN = scale(30);

interface ScaleEvents {
  /** At each degree that the finger reaches, and as final once when it lifts. */
  onChangeValue: (degrees: number, isFinal: boolean) => void;
  /** A finger has come down, also on a scale that takes nothing. */
  onStart: () => void;
  onEnd: () => void;
  /** In place of the final value, when the scale stopped taking values under the finger. */
  onAbort?: () => void;
}

interface MonitorSlideProps extends ControlCardProps, ScaleEvents {
  /** One outside the range stands at the nearer end. */
  value?: number;
  isAction?: boolean;
}

/** The scale of the temperature, with a tick for each degree. */
export function MonitorSlide({
  title = "",
  remark,
  viewStyle,
  value = min,
  isAction = true,
  ...events
}: MonitorSlideProps) {
  const onAbort = () => {
    events.onAbort?.();
    events.onEnd();
  };
  return (
    <ControlCard title={title} remark={remark} viewStyle={viewStyle}>
      <Scale
        {...events}
        accessibilityLabel={title}
        initProgress={(value - min) / STEPS}
        step={1 / STEPS}
        isAction={isAction}
        onAbort={onAbort}
      />
    </ControlCard>
  );
}

const degreesAt = (progress: number) => min + Math.round(progress * STEPS);

class Scale extends ProgressControl<ProgressControlProps & ScaleEvents & { isAction: boolean }> {
  /** Distance of the marker from the first tick. */
  private readonly marker = new Animated.Value(this.state.progress * STEPS * PITCH, { useNativeDriver });
  private readonly toMarker = { transform: [{ translateX: this.marker }] };
  private readonly backAgain = { transform: [{ translateX: Animated.multiply(this.marker, -1) }] };

  protected override isEnabled() {
    return this.props.isAction;
  }

  protected override follow(finger: Point) {
    const progress = clamp(Math.floor((finger.x - MARGIN) / GAP), 0, STEPS) / STEPS;
    this.place(progress);
    this.props.onChangeValue(degreesAt(progress), false);
    return progress;
  }

  protected override place(progress: number) {
    this.marker.setValue(progress * STEPS * PITCH);
  }

  protected override report(progress: number) {
    this.props.onChangeValue(degreesAt(progress), true);
    this.props.onEnd();
  }

  override render() {
    const { isAction, onStart, onEnd } = this.props;
    const degrees = degreesAt(this.state.progress);
    return (
      <View {...this.accessibility} aria-valuemin={min} aria-valuemax={max} aria-valuenow={degrees} style={styles.box}>
        <Ticks color={colors.colorBorder} />
        {/* a window that ends at the marker, over lit ticks that stand still */}
        <View style={styles.track}>
          <Animated.View style={[styles.window, this.toMarker]}>
            <Animated.View style={[styles.lit, this.backAgain]}>
              <Ticks color={colors.colorTheme} />
            </Animated.View>
          </Animated.View>
        </View>
        <Animated.View style={[styles.marker, this.toMarker]} />
        <TouchSurface {...this.touch} style={styles.touch} />
        {!isAction && <TouchSurface enabled onTouch={noop} onStart={onStart} onEnd={onEnd} style={styles.touch} />}
      </View>
    );
  }
}

const Ticks = React.memo(function Ticks({ color }: { color: ColorValue }) {
  return (
    <View style={styles.ticks}>
      {Array.from({ length: STEPS + 1 }, (_, i) => (
        <View key={i} style={[styles.tick, { backgroundColor: color }]} />
      ))}
    </View>
  );
});

const TICK_HEIGHT = scale(16);
const styles = StyleSheet.create({
  box: { width: LENGTH, height: scale(44), marginTop: scale(4), alignSelf: "center", justifyContent: "center" },
  ticks: { width: LENGTH, flexDirection: "row", justifyContent: "space-between" },
  tick: { width: TICK, height: TICK_HEIGHT },
  track: { position: "absolute", width: LENGTH, height: TICK_HEIGHT, overflow: "hidden" },
  window: { width: LENGTH, marginLeft: -LENGTH, overflow: "hidden" },
  lit: { width: LENGTH, marginLeft: LENGTH },
  marker: {
    position: "absolute",
    left: -TICK,
    width: 3 * TICK,
    height: scale(30),
    borderRadius: 1.5 * TICK,
    backgroundColor: colors.colorTheme,
  },
  touch: { position: "absolute", left: -MARGIN, right: -MARGIN, top: 0, bottom: 0 },
});
