import { observer } from "mobx-react";
import type * as React from "react";
import { LightSettingCards } from "../../light/LightSettingCards";
import type { LampDetailStore } from "../LampDetailStore";
import { strings } from "../resource";

interface LightSettingsProps {
  lamp: LampDetailStore;
  goModes: () => void;
  /** Cards that say what the lamp keeps over a power cut. */
  children: React.ReactNode;
}

/** Light modes, fades and memory, as lamps and light groups have them. The lamps of a group may differ: it shows no values. */
export const LightSettings = observer(function LightSettings({ lamp, goModes, children }: LightSettingsProps) {
  return (
    <LightSettingCards
      modeCount={lamp.savedModes.isLoaded ? strings.count(lamp.lightScene.length + lamp.customModals.length) : ""}
      goModes={goModes}
      seconds={{ OnRampTime: lamp.onRampTime, OffRampTime: lamp.offRampTime }}
      hidesFades={lamp.isLightGroup}
      onFade={(identifier, ms) => void lamp.sendCmd(identifier, ms)}
    >
      {children}
    </LightSettingCards>
  );
});
