import { throttle } from "es-toolkit/function/throttle";
import { observer } from "mobx-react";
import * as React from "react";
import { ScrollView, StyleSheet } from "react-native";
import { ModeTile } from "../../light/ModeTile";
import type { LampDetailStore } from "../LampDetailStore";
import { dimens } from "../resource";

/** The lamp's own light modes, then those that the user has saved. */
export const ModeStrip = observer(function ModeStrip({ lamp }: { lamp: LampDetailStore }) {
  const strip = React.useRef<ScrollView>(null);
  const run = React.useMemo(
    () => throttle((command: () => unknown) => void command(), lamp.definition.modePause),
    [lamp],
  );
  // else the last tap could reach the lamp that the panel shows next
  React.useEffect(() => run.cancel, [run]);

  const { lightScene, customModals } = lamp;
  const tiles = [
    ...lightScene.map((mode) => ({
      id: mode.lightModeId,
      name: mode.name,
      pictures: [mode.iconUnSel, mode.iconSel] as const,
      command: () => lamp.sendCmd("Lighting", mode),
    })),
    ...customModals.map((mode) => ({
      id: mode.id,
      name: mode.name,
      pictures: [mode.unSelectIcon, mode.selectedIcon] as const,
      command: () => lamp.sendCmd("CustomModal", mode),
    })),
  ];
  const showBest = () => {
    if (lamp.hasNewMode) strip.current?.scrollToEnd();
    else strip.current?.scrollTo({ x: 0 });
  };
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tiles}
      // a mode has come or gone: one that has just been saved comes into view
      onContentSizeChange={showBest}
    >
      {tiles.map(({ id, name, pictures, command }, i) => (
        <ModeTile
          key={`${i < lightScene.length ? "own" : "saved"} ${id}`}
          name={name}
          picture={pictures[id === lamp.lightModeId ? 1 : 0]}
          isActive={id === lamp.lightModeId}
          style={i % 3 < 2 && styles.tile}
          onPress={() => lamp.isOn && run(command)}
        />
      ))}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  strip: { flexGrow: 0, alignSelf: "stretch" },
  tiles: { paddingHorizontal: dimens.outEdgeDistance },
  tile: { marginRight: dimens.scale(16) },
});
