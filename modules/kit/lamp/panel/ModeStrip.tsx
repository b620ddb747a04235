import { throttle } from "es-toolkit/function/throttle";
import { observer } from "mobx-react";
import * as React from "react";
import { APPStateNotice } from "../../../base/notice/AppNotices";
import { ModeTiles } from "../../light/ModeTiles";
import type { LampDetailStore } from "../LampDetailStore";

/** The lamp's own light modes, then those that the user has saved. */
export const ModeStrip = observer(function ModeStrip({ lamp }: { lamp: LampDetailStore }) {
  const run = React.useMemo(
    () => throttle((command: () => unknown) => void command(), lamp.definition.modePause),
    [lamp],
  );
  React.useEffect(() => {
    // a sleeping phone runs no timer: the last tap would reach the lamp hours later
    const listener = { onAppBackground: run.flush };
    APPStateNotice.addStoreNotice(listener);
    return () => {
      APPStateNotice.removeStoreNotice(listener);
      // else the last tap could reach the lamp that the panel shows next
      run.cancel();
    };
  }, [run]);

  const { lightScene, savedModes, customModals } = lamp;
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
  return (
    <ModeTiles
      showsEnd={lamp.hasNewMode}
      loaded={customModals}
      onRetry={savedModes.hasFailed ? savedModes.reload : undefined}
      tiles={tiles.map(({ id, command, ...tile }, i) => ({
        ...tile,
        key: `${i < lightScene.length ? "own" : "saved"} ${id}`,
        isActive: id === lamp.lightModeId,
        onPress: () => lamp.isOn && run(command),
      }))}
    />
  );
});
