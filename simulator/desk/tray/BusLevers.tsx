/*
 * Lets a person clip lights into the loops of a track-light controller, take them out and switch
 * the loops. The bus behind the device holds the lights, and the device's properties hold the
 * on/off state. Clicks go to one or the other, and the observer draws the result from them, so
 * nothing is kept here.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { busOf, LOOP_NUMBERS, MOST_LIGHTS, nameOfLight } from "../../home/Bus";
import type { Device } from "../../home/Device";
import styles from "../bus.module.css";
import { Track } from "../BusPicture";
import { Action, Group, Toggle } from "../controls";

/** The loops of a track-light controller, and the first empty one. A click on a light takes it out. */
export const BusLevers = observer(({ device }: { device: Device }) => {
  const bus = busOf(device);
  const { litLoops, counts } = bus;
  // At most one empty loop is offered. With loops 1 and 2 lit this is the next number in the list,
  // and with all lit it is an empty array.
  const free = LOOP_NUMBERS.filter((loopNum) => !litLoops.includes(loopNum)).slice(0, 1);
  const lights = counts.reduce((sum, count) => sum + count);
  const overfill = () => {
    // Starts at the present count and includes the limit, so it asks for one light too many: with
    // 18 lights of 20, `i` runs over 18, 19 and 20, which makes 21. The remainder spreads them
    // over the loops in turn, counted from 1.
    for (let i = lights; i <= MOST_LIGHTS; i++) bus.clipIn((i % LOOP_NUMBERS.length) + 1);
  };
  return (
    <Group name={`${lights} of ${MOST_LIGHTS} lights`}>
      <div className={styles.loops}>
        {[...litLoops, ...free].map((loopNum) => (
          <React.Fragment key={loopNum}>
            <Toggle
              label={bus.nameOf(loopNum)}
              isOn={device.properties.get(`PowerSwitch_${loopNum + 1}`) === 1}
              onChange={(isOn) => device.write({ [`PowerSwitch_${loopNum + 1}`]: isOn ? 1 : 0 })}
            />
            <Track
              device={device}
              loopNum={loopNum}
              wrap={(bulb, light) => (
                <button type="button" title={`Take out ${nameOfLight(light)}`} onClick={() => bus.takeOut(light)}>
                  {bulb}
                </button>
              )}
            />
            <Action onPress={() => bus.clipIn(loopNum)}>{"Clip in"}</Action>
          </React.Fragment>
        ))}
      </div>
      <Action onPress={overfill}>{"Go over the limit"}</Action>
    </Group>
  );
});
