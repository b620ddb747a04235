/*
 * Sets the state of a device that is still a newcomer to the phone's world: its power and range,
 * its blinking, and how it behaves when the app adds it. Power and range are written to the
 * device, the rest to the newcomer record found by the device's name. The network type decides
 * which extra controls appear: a QR code button for "cloud", code entry for "lock".
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import type { Newcomer } from "../../home/Newcomer";
import { Action, Field, Group, Toggle } from "../controls";
import { DevicePicture } from "../DevicePicture";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

/**
 * Typed by the field of `Newcomer` itself, so a word which that field doesn't allow fails to
 * compile.
 */
const OUTCOMES: readonly Newcomer["whenAdded"][] = ["joins", "fails", "stalls", "silent"];

/** What a person can do to a device that no home knows yet. */
export const NewcomerTray = observer(({ phone, device }: TrayProps) => {
  const newcomer = phone.world.newcomer(device.deviceName);
  // Without a newcomer record there is nothing to set, so the tray stays blank.
  if (!newcomer) return null;
  const { netType } = device.product;
  // The phone's side of the code. The button copies it to the lock in one press, while the field
  // below edits the lock's own copy and may make the two differ.
  const { verificationCode } = phone.world;
  // "Waits to be added" is the inverse of `hasJoined`, so both its value and its handler negate.
  return (
    <>
      <DevicePicture device={device} />
      <div className={styles.actions}>
        <p>
          {device.product.name} <span>{device.product.model}</span>
        </p>
        <span>{device.deviceName}</span>
        {netType === "cloud" && (
          <Action onPress={() => phone.iotPlatform.showQrCode(newcomer)}>{"Show it the phone's QR code"}</Action>
        )}
        {netType === "lock" && verificationCode !== "" && (
          <Action onPress={action(() => (newcomer.code = verificationCode))}>{`Type in ${verificationCode}`}</Action>
        )}
      </div>
      <Group name="Where it stands">
        <Toggle label="Plugged in" isOn={device.hasPower} onChange={(isOn) => device.setPower(isOn)} />
        <Toggle label="In range" isOn={device.inRange} onChange={action((isOn) => (device.inRange = isOn))} />
      </Group>
      <Group name="By hand">
        <Toggle label="Blinking" isOn={newcomer.isBlinking} onChange={action((isOn) => (newcomer.isBlinking = isOn))} />
        <Toggle
          label="Waits to be added"
          isOn={!newcomer.hasJoined}
          onChange={action((isOn) => (newcomer.hasJoined = !isOn))}
        />
        <Toggle label="Used before" isOn={newcomer.isUsed} onChange={action((isOn) => (newcomer.isUsed = isOn))} />
      </Group>
      <div className={styles.fields}>
        <Field
          label="When the app adds it, it"
          value={newcomer.whenAdded}
          options={OUTCOMES}
          onChange={action((outcome) => (newcomer.whenAdded = outcome as Newcomer["whenAdded"]))}
        />
        {netType === "lock" && (
          <Field label="Verification code" value={newcomer.code} onChange={action((code) => (newcomer.code = code))} />
        )}
      </div>
    </>
  );
});
