import { StyleSheet, View } from "react-native";
import { scale } from "../../base/resource/dimens";
import { LoadingView } from "../../base/widget/state/LoadingView";
import { ModeTiles } from "../../kit/light/ModeTiles";
import type { LoopLightStore } from "./LoopLightStore";

/**
 * The loop's own light modes, then the colours saved for it. It keeps its height while they load. It is drawn with the
 * sheet, and is no observer of its own: so it keeps its look while the sheet slides away from a store that is cleared.
 */
export function renderModeStrip(light: LoopLightStore) {
  const { builtIn, saved } = light.modes;
  const { hasNewMode } = light;
  const active = light.isOn ? light.mode : undefined;
  const tiles = [
    ...builtIn.value.map((mode) => ({
      key: `own ${mode.id}`,
      name: mode.name,
      pictures: [mode.iconClose, mode.icon] as const,
      isActive: mode === active,
      onPress: () => light.runBuiltIn(mode),
    })),
    ...saved.value.map((mode) => ({
      key: `saved ${mode.id}`,
      name: mode.name,
      pictures: [mode.unSelectIcon, mode.selectedIcon] as const,
      isActive: mode === active,
      onPress: () => light.runSaved(mode),
    })),
  ];
  const failed = [builtIn, saved].filter(({ hasFailed }) => hasFailed);
  const reload = () => failed.forEach((list) => void list.reload());
  return (
    <View style={styles.strip}>
      {builtIn.isLoading ? (
        <LoadingView />
      ) : (
        <ModeTiles tiles={tiles} showsEnd={hasNewMode} isDense onRetry={failed.length > 0 ? reload : undefined} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { alignSelf: "stretch", height: scale(96), justifyContent: "center" },
});
