/*
 * Offers a circle for the colour temperature and a switch; the store gives both their values and
 * takes their commands.
 */
import { observer } from "mobx-react";
import { ColorCircle } from "../../../base/widget/ColorCircle";
import { PowerButton } from "../../light/PowerButton";
import { getColorStep } from "../../light/scales";
import type { LampDetailStore } from "../LampDetailStore";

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
          // Scrolling was locked when the turn began. It comes back before the command goes out,
          // so a slow lamp doesn't hold the page.
          lamp.setCanScroll(true);
          void lamp.onTemperature(progress);
        }}
      />
      <PowerButton isOn={lamp.isOn} onPress={() => void lamp.switchPower()} diameter={80} />
    </>
  );
});
