/*
 * Moves a curtain as a hand or its remote control would. Both groups act on the motor found from
 * the device, and the observer shows its blocked and paired state, so nothing is stored here.
 */
import { observer } from "mobx-react";
import * as React from "react";
import type { Device } from "../../home/Device";
import { motorOf } from "../../home/Motor";
import { Action, Group, Toggle } from "../controls";
import styles from "../tray.module.css";

/** What a hand does to a curtain, and to its remote control. */
export const CurtainLevers = observer(({ device }: { device: Device }) => {
  // The remote's three movement buttons stay when no remote is paired, so that a press without
  // pairing can be tried too. The pairing key is offered just while `hasRemote` is false.
  const motor = motorOf(device);
  return (
    <>
      <Group name="By hand">
        <div className={styles.actions}>
          <Action onPress={() => motor.pull("open")}>{"Pull it open"}</Action>
          <Action onPress={() => motor.pull("close")}>{"Pull it closed"}</Action>
          <Toggle label="Blocked" isOn={motor.isBlocked} onChange={(isOn) => motor.setBlocked(isOn)} />
        </div>
      </Group>
      <Group name={motor.hasRemote ? "Remote control" : "Remote control, not paired"}>
        <div className={styles.actions}>
          <Action onPress={() => motor.pressRemote("open")}>{"Open"}</Action>
          <Action onPress={() => motor.pressRemote("pause")}>{"Pause"}</Action>
          <Action onPress={() => motor.pressRemote("close")}>{"Close"}</Action>
          {!motor.hasRemote && <Action onPress={() => motor.pressPairingKey()}>{"Pairing key"}</Action>}
        </div>
      </Group>
    </>
  );
});
