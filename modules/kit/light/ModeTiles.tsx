import * as React from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { dimens, scale } from "../../base/resource/dimens";
import { LoadFailed } from "../../base/widget/state/Blank";
import { ModeTile } from "./ModeTile";

interface Tile {
  key: string;
  name: string;
  pictures: readonly [otherwise: string | undefined, whileActive: string | undefined];
  isActive: boolean;
  onPress: () => unknown;
}

interface ModeTilesProps {
  tiles: readonly Tile[];
  /** The last mode has just been saved: it comes into view. */
  showsEnd: boolean;
  /** The list as it was loaded: with each new one the strip goes back to its start, or to its end. */
  loaded?: object;
  /** Four and a half tiles in sight: the cut one tells that there are more. */
  isDense?: boolean;
  /** Some modes couldn't be loaded: a retry stands in their place. */
  onRetry?: () => unknown;
}

/** Light modes side by side, three in sight. */
export function ModeTiles({ tiles, showsEnd, loaded, isDense, onRetry }: ModeTilesProps) {
  const strip = React.useRef<ScrollView>(null);
  const rewind = () => {
    if (showsEnd) strip.current?.scrollToEnd();
    else strip.current?.scrollTo({ x: 0 });
  };
  const onLoaded = React.useEffectEvent(rewind);
  React.useEffect(() => onLoaded(), [loaded]);
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
      // the end is known only once a new tile has been laid out
      onContentSizeChange={rewind}
    >
      {tiles.map(({ key, pictures, ...tile }, i) => (
        <ModeTile
          key={key}
          {...tile}
          picture={pictures[tile.isActive ? 1 : 0]}
          style={isDense ? styles.dense : i % 3 < 2 && styles.tile}
        />
      ))}
      {onRetry && (
        <View style={styles.retry}>
          <LoadFailed compact onRetry={() => void onRetry()} />
        </View>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, alignSelf: "stretch" },
  tiles: { flexGrow: 1, paddingHorizontal: dimens.outEdgeDistance },
  dense: { width: scale(80) },
  retry: { flexGrow: 1, justifyContent: "center" },
  tile: { marginRight: scale(16) },
});
