import { observer } from "mobx-react";
import type * as React from "react";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { CardPicker } from "../../../base/widget/row/CardPicker";
import { CardText } from "../../../base/widget/row/CardText";
import type { LampDetailStore } from "../LampDetailStore";
import { strings } from "../resource";

/** Fades last up to ten seconds. */
const TIME = Array.from({ length: 11 }, (_, seconds) => strings.seconds(seconds));

interface LightSettingsProps {
  lamp: LampDetailStore;
  goModes: () => void;
  /** Cards that say what the lamp keeps over a power cut. */
  children: React.ReactNode;
}

/** Light modes, fades and memory, as lamps and light groups have them. The lamps of a group may differ: it shows no values. */
export const LightSettings = observer(function LightSettings({ lamp, goModes, children }: LightSettingsProps) {
  const fade = (seconds: string) => {
    const name = strings.seconds(seconds);
    return { data: TIME, index: TIME.indexOf(name), value: lamp.isLightGroup ? undefined : name };
  };
  return (
    <>
      <CardGroup>
        <CardText
          leftTitle={strings.saveScene}
          title={lamp.savedModes.isLoaded ? strings.count(lamp.lightScene.length + lamp.customModals.length) : ""}
          onPressEvent={goModes}
        />
        <CardPicker
          title={strings.openGradient}
          {...fade(lamp.onRampTime)}
          onChoose={(seconds) => void lamp.sendCmd("OnRampTime", seconds * 1000)}
        />
        <CardPicker
          title={strings.closeGradient}
          {...fade(lamp.offRampTime)}
          onChoose={(seconds) => void lamp.sendCmd("OffRampTime", seconds * 1000)}
        />
      </CardGroup>
      <CardGroup>
        <CardText
          size="big"
          leftTitle={strings.powerMemory}
          leftRemarkText={strings.powerMemoryTip}
          hiddenRightRowIcon
        />
        {children}
      </CardGroup>
    </>
  );
});
