/*
 * Draws the bar at the foot of a clip and turns drags on its track into seeks. The player's
 * seconds go down as a fraction of the length, `Track` makes a thumb offset of it, and a release
 * returns a fraction that becomes seconds again for `seek`. Playback and the finger both set the
 * same animated offset, which moves the thumb and the played part together.
 */
import { clamp } from "es-toolkit/math/clamp";
import { observer } from "mobx-react";
import * as React from "react";
import { Animated, StyleSheet, Text, View } from "react-native";
import { VIDEO_STATUS } from "../../base/constant/video";
import { IconButton } from "../../base/widget/button/IconButton";
import { useNativeDriver } from "../../base/widget/layout/nativeDriver";
import { ProgressControl, type ProgressControlProps } from "../../base/widget/touch/ProgressControl";
import { type Point, TouchSurface } from "../../base/widget/touch/TouchSurface";
import { colors, dimens, scale } from "../resource";
import { cameraImages as images } from "../resource/cameraImages";
import { durationText } from "../util/values";
import type { ClipPlayer } from "./ClipPlayer";
import { strings } from "./strings";

/**
 * `HEIGHT` is the area that takes touches, far taller than the rail drawn in its middle.
 */
const [WIDTH, HEIGHT, THUMB] = [scale(170), scale(44), scale(12)];

/**
 * Drops the first three characters: 00:01:05 becomes 01:05.
 */
const minutesText = (seconds: number) => durationText(seconds).slice(3);

/** The bar at the foot of a clip: play or pause, the time, and a track to seek on. */
export const VideoProgress = observer(({ player }: { player: ClipPlayer }) => {
  const { status, nowSecond, endSecond, showEnd } = player;
  const isStill = status === VIDEO_STATUS.PAUSE || status === VIDEO_STATUS.STOP;
  // A length of 0 would make the division meaningless, so the thumb then stands at the start. A
  // release halfway along a clip of 15 seconds seeks to 8, as 7.5 is rounded. The end time stays
  // blank until the view has been asked for the length.
  return (
    <View style={styles.bar}>
      <IconButton
        label={isStill ? strings.play : strings.pause}
        icon={isStill ? images.play_icon() : images.stopVideo()}
        size={20}
        onPress={player.toggle}
      />
      <Text style={styles.time}>{minutesText(nowSecond)}</Text>
      <Track
        accessibilityLabel={strings.track}
        initProgress={endSecond > 0 ? nowSecond / endSecond : 0}
        step={0.01}
        isPlaying={status === VIDEO_STATUS.CONNECTSUCCESS}
        onRelease={(fraction) => player.seek(Math.round(fraction * endSecond))}
      />
      <Text style={styles.time}>{showEnd ? minutesText(endSecond) : ""}</Text>
    </View>
  );
});

interface TrackProps extends ProgressControlProps {
  isPlaying: boolean;
  onRelease: (fraction: number) => void;
}

/**
 * Keeps the whole thumb on the track. Before scaling, the width is 170 and the thumb 12, so the
 * offset stops at 158 although the progress runs on to 1.
 */
const offsetAt = (x: number) => clamp(x, 0, WIDTH - THUMB);

class Track extends ProgressControl<TrackProps> {
  /**
   * Field initialisers run after the base constructor, so `state` exists here and the thumb starts
   * in its place. `moved` reads this field and must stay below it.
   */
  private readonly offset = new Animated.Value(offsetAt(this.state.progress * WIDTH), { useNativeDriver });
  private readonly moved = { transform: [{ translateX: this.offset }] };

  /** After a seek forwards the view may still tell the old position: while it plays, the thumb never goes back. */
  protected override given({ initProgress, isPlaying }: TrackProps): number | undefined {
    // there is no state yet while the control is constructed
    return isPlaying && initProgress < (this.state?.progress ?? 0) ? undefined : initProgress;
  }

  /**
   * Moves the thumb at once and returns the finger's place as a fraction of the full width. Only
   * the drawing is clamped, so the last stretch, where the thumb stands still, still counts.
   */
  protected follow({ x }: Point): number {
    this.offset.setValue(offsetAt(x));
    return x / WIDTH;
  }

  protected place(progress: number): void {
    this.offset.setValue(offsetAt(progress * WIDTH));
  }

  protected isEnabled(): boolean {
    return true;
  }

  protected report(progress: number): void {
    this.props.onRelease(progress);
  }

  override render() {
    // The touch surface comes last and fills the track, so it lies above the rail and the thumb
    // and spans the very width by which `follow` divides.
    return (
      <View {...this.accessibility} style={styles.track}>
        <View style={styles.rail}>
          <Animated.View style={[styles.played, this.moved]} />
        </View>
        <Animated.View style={[styles.thumb, this.moved]} />
        <TouchSurface {...this.touch} style={StyleSheet.absoluteFill} />
      </View>
    );
  }
}

const RAIL = scale(3);
/**
 * `played` is as wide as the track but shifted left, so that its right end meets the thumb's
 * centre, and the rail cuts off the rest. Before scaling, the margin is 6 - 170 = -164: at offset
 * 0 the bar ends at 6, at offset 79 at 85, each time the middle of the thumb.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  time: {
    width: scale(52),
    textAlign: "center",
    fontSize: dimens.fontSize12,
    fontVariant: ["tabular-nums"],
    color: colors.white,
  },
  track: { width: WIDTH, height: HEIGHT, justifyContent: "center" },
  rail: { height: RAIL, borderRadius: RAIL, overflow: "hidden", backgroundColor: "rgba(255, 255, 255, 0.4)" },
  played: { width: WIDTH, height: RAIL, marginLeft: THUMB / 2 - WIDTH, backgroundColor: colors.colorTheme },
  thumb: {
    position: "absolute",
    left: 0,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB,
    backgroundColor: colors.white,
  },
});
