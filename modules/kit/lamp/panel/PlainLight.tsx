import { observer } from "mobx-react";
import { BigButton } from "../../../base/widget/BigButton";
import { ColorCircle } from "../../../base/widget/ColorCircle";
import { getColorStep } from "../../light/scales";
import type { LampDetailStore } from "../LampDetailStore";
import { strings } from "../resource";

/** Power and colour temperature. */
export const PlainLight = observer(function PlainLight({ lamp }: { lamp: LampDetailStore }) {
  return (
    <>
      <ColorCircle
        enable={lamp.isOn}
        initProgress={lamp.colorPer}
        step={getColorStep(lamp.kelvinRange)}
        onStart={() => lamp.setCanScroll(false)}
        onEnd={(progress) => {
          lamp.setCanScroll(true);
          void lamp.onTemperature(progress);
        }}
      />
      <BigButton title={lamp.isOn ? strings.turnOff : strings.turnOn} onPressEvent={() => lamp.switchPower()} />
    </>
  );
});
