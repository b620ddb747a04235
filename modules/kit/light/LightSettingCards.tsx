import type * as React from "react";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardPicker } from "../../base/widget/row/CardPicker";
import { CardText } from "../../base/widget/row/CardText";
import { strings } from "./resource/strings";

/** Fades last up to ten seconds. */
const TIME = Array.from({ length: 11 }, (_, seconds) => strings.seconds(seconds));

type Fade = "OnRampTime" | "OffRampTime";

interface LightSettingCardsProps {
  /** Stands on the card that leads to the light modes. */
  modeCount?: string;
  goModes: () => void;
  seconds: Record<Fade, number | string>;
  /** The cards don't tell the seconds. */
  hidesFades?: boolean;
  onFade: (identifier: Fade, milliseconds: number) => void;
  /** Cards that say what the light keeps over a power cut. */
  children: React.ReactNode;
}

/** Light modes, fades and memory in the settings of a light. */
export function LightSettingCards({
  modeCount,
  goModes,
  seconds,
  hidesFades,
  onFade,
  children,
}: LightSettingCardsProps) {
  const fade = (identifier: Fade) => {
    const name = strings.seconds(seconds[identifier]);
    const onChoose = (chosen: number) => onFade(identifier, chosen * 1000);
    return { data: TIME, index: TIME.indexOf(name), value: hidesFades ? undefined : name, onChoose };
  };
  return (
    <>
      <CardGroup>
        <CardText leftTitle={strings.saveScene} title={modeCount} onPressEvent={goModes} />
        <CardPicker title={strings.openGradient} {...fade("OnRampTime")} />
        <CardPicker title={strings.closeGradient} {...fade("OffRampTime")} />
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
}
