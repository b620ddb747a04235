import * as React from "react";
import { Animated, Image, StyleSheet, View } from "react-native";
import { dimens, scale } from "../../../base/resource/dimens";
import type { CurtainType } from "../properties";
import { images } from "../resource/images";
import { drawnAngle, MIN_GAP, trackOf, WINDOW } from "./geometry";

interface CurtainDrawingProps {
  type: CurtainType;
  /** Percent. The panels follow it by transform, without a redraw. */
  opening: Animated.Value;
  /** Degrees. Without it the panels are of cloth, not of vanes. */
  angle?: number;
}

/** A window with its curtain. The rail stands out above it. */
export const CurtainDrawing = React.memo(function CurtainDrawing(props: CurtainDrawingProps) {
  return (
    <View pointerEvents="none" style={WINDOW}>
      <Image source={images.curtainBg()} style={WINDOW} />
      {props.type !== "right" && <Panel {...props} side="left" />}
      {props.type !== "left" && <Panel {...props} side="right" />}
      <Image source={images.curtainTop()} style={styles.rail} />
    </View>
  );
});

const CLOTH = { left: images.curtainLeft, right: images.curtainRight };

/** Laid out closed, and pressed together towards its side. */
function Panel({ type, opening, angle, side }: CurtainDrawingProps & { side: "left" | "right" }) {
  const track = trackOf(type);
  const towards = (closed: number, open: number) =>
    opening.interpolate({ inputRange: [0, 100], outputRange: [closed, open] });
  const shift = ((side === "left" ? -1 : 1) * (track - MIN_GAP)) / 2;
  const transform = [{ translateX: towards(0, shift) }, { scaleX: towards(1, MIN_GAP / track) }];
  const cloth = type === "normal" ? CLOTH[side] : images.curtainWhole;
  return (
    <Animated.View testID="curtain panel" style={[styles.panel, { [side]: 0, width: track, transform }]}>
      {angle === undefined ? (
        <Image source={cloth()} resizeMode="stretch" style={{ width: track, height: WINDOW.height }} />
      ) : (
        <Vanes count={type === "normal" ? 6 : 12} angle={drawnAngle(angle)} />
      )}
    </Animated.View>
  );
}

function Vanes({ count, angle }: { count: number; angle: number }) {
  // Android draws a turned vane in perspective, an iPhone only narrower: there it slants instead
  const skew = dimens.isIOS ? [{ skewY: `${Math.min(angle, 180 - angle) / 3}deg` }] : [];
  const style = [styles.vane, { transform: [{ rotateY: `${angle}deg` }, ...skew] }];
  return (
    <View style={styles.veil}>
      {Array.from({ length: count }, (_, i) => (
        // a box of its own: on iOS the half of a turned view that points backwards would lie behind its neighbours
        <View key={i} collapsable={false}>
          <Image source={images.curtainLeaf()} resizeMode="stretch" style={style} />
        </View>
      ))}
    </View>
  );
}

const RAIL = scale(9);

const styles = StyleSheet.create({
  rail: { position: "absolute", top: -RAIL, width: WINDOW.width, height: RAIL },
  panel: { position: "absolute", top: 0, height: WINDOW.height },
  /** The sheer cloth between the vanes. */
  veil: { flexDirection: "row", backgroundColor: "rgba(253, 233, 200, 0.7)" },
  vane: { width: WINDOW.width / 12, height: WINDOW.height },
});
