import { debounce } from "es-toolkit/function/debounce";
import * as React from "react";
import { Animated, StyleSheet, Text, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale, scaleHeight } from "../../base/resource/dimens";
import { everyTap } from "../../base/util/doubleTap";
import { clampProgress, roundTo } from "../../base/util/progress";
import { IconButton } from "../../base/widget/button/IconButton";
import { useNativeDriver } from "../../base/widget/layout/nativeDriver";
import { ProgressControl, type ProgressControlProps } from "../../base/widget/touch/ProgressControl";
import { FINGER } from "../../base/widget/touch/reach";
import { type Point, TouchSurface } from "../../base/widget/touch/TouchSurface";
import { images } from "./resource/images";
import { strings } from "./resource/strings";

/** All values are fractions; those that it hands out have three decimals. */
interface CurtainSliderProps extends ProgressControlProps {
  enable: boolean;
  /** Change by one press of minus or plus. */
  btnStep: number;
  min?: number;
  max?: number;
  /** A limit has stopped the value. Of attempts that follow each other within a second, only the first calls it. */
  overTipFunc?: () => void;
  onSliderRelease: (value: number) => void;
  onBtnPressed: (value: number) => void;
  /** The whole bar in the owner's unit, and that unit's sign: for the hint and for screen readers. */
  whole: number;
  unit: string;
}

/** A thick bar between a minus and a plus button. While disabled it is drawn empty. */
export class CurtainSlider extends ProgressControl<CurtainSliderProps> {
  /** Length of the filled part. */
  private readonly fill = new Animated.Value(LENGTH * this.state.progress, { useNativeDriver });
  private readonly filled = [styles.filled, { transform: [{ translateX: this.fill }] }];
  private readonly showTip = debounce(() => this.props.overTipFunc?.(), 1000, { edges: ["leading"] });

  private get limits() {
    return { min: this.props.min || 0, max: this.props.max || 1 };
  }

  protected override isEnabled() {
    return this.props.enable;
  }

  protected override follow({ x }: Point) {
    const { min, max } = this.limits;
    const reached = Math.max(min, Math.min(x / LENGTH, max));
    this.place(reached);
    return roundTo(reached, 3);
  }

  /** Rounded first: as a fraction, one degree less than 37 lies just below 36. */
  protected override limit(progress: number) {
    const { min, max } = this.limits;
    const wanted = roundTo(clampProgress(progress), 3);
    if (wanted < min || wanted > max) this.showTip();
    return Math.max(min, Math.min(wanted, max));
  }

  protected override place(progress: number) {
    this.fill.setValue(LENGTH * progress);
  }

  protected override report(progress: number) {
    this.place(progress);
    this.props.onSliderRelease(roundTo(progress, 3));
  }

  private press(steps: 1 | -1) {
    const { enable, btnStep, onBtnPressed } = this.props;
    if (enable) onBtnPressed(this.limit(this.state.progress + steps * btnStep));
  }

  private readonly less = everyTap(() => this.press(-1));
  private readonly more = everyTap(() => this.press(1));

  override render() {
    const { enable, whole, unit, accessibilityLabel: name } = this.props;
    const shown = Math.round(this.state.progress * whole);
    return (
      <View style={[styles.row, !enable && styles.off]}>
        <StepButton label={strings.less(name)} icon={images.iconReduce()} size={28} onPress={this.less} />
        <View {...this.accessibility} aria-valuemax={whole} aria-valuenow={shown} style={styles.bar}>
          <View style={styles.track}>{enable && <Animated.View style={this.filled} />}</View>
          <Text style={styles.hint}>{shown + unit}</Text>
          <TouchSurface {...this.touch} style={styles.touch} />
        </View>
        <StepButton label={strings.more(name)} icon={images.iconAdd()} size={28} onPress={this.more} />
      </View>
    );
  }
}

const StepButton = React.memo(IconButton);

const LENGTH = scale(240);
const HEIGHT = scaleHeight(32);
const BEYOND = Math.min(0, (HEIGHT - FINGER) / 2);

const styles = StyleSheet.create({
  row: { width: scale(311), flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  off: { opacity: 0.5 },
  bar: { width: LENGTH, height: HEIGHT, justifyContent: "center" },
  track: { height: HEIGHT, borderRadius: scale(16), overflow: "hidden", backgroundColor: colors.colorBorder },
  filled: { width: LENGTH, height: HEIGHT, marginLeft: -LENGTH, backgroundColor: colors.colorTheme },
  // dark, for it lies on the empty track as often as on the filled part
  hint: { position: "absolute", right: scale(12), fontSize: dimens.fontSize12, color: colors.colorFontMain },
  touch: { position: "absolute", left: 0, right: 0, top: BEYOND, bottom: BEYOND },
});
