/*
 * Edits the phone's state: connections, permissions, sign-in, Wi-Fi and whether the app is in
 * front. Most controls write straight to the observable state inside a MobX action. Bluetooth and
 * the mesh link go through functions of their own, because the app must also get a report when the
 * link changes. Choosing another platform changes the parent window's query, which loads the page
 * anew.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import { platform } from "../../../modules/base/phone/platform";
import { pressBackKey } from "../../backKey";
import { linkReport } from "../../phone/events";
import type { Phone } from "../../phone/Phone";
import { NETWORKS } from "../../phone/PhoneState";
import { Action, Field, Group, Toggle } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

/**
 * Stands in the list for having no Wi-Fi. The field translates it both ways, so this word isn't
 * stored as a network's name.
 */
const OFF = "Off";

/** What a person can set on the phone, and what the phone itself can do to the app. */
export const PhoneTray = observer(({ phone }: TrayProps) => {
  const { state } = phone;
  const { permissions } = state;
  // "App in front" ignores the value it is handed and goes by `inBackground`, calling the phone's
  // own methods instead of writing the flag.
  return (
    <>
      <Group name="Connections">
        <Toggle label="Network" isOn={state.network} onChange={action((isOn) => (state.network = isOn))} />
        <Toggle label="Location" isOn={state.location} onChange={action((isOn) => (state.location = isOn))} />
        <Toggle label="Bluetooth" isOn={state.bluetooth} onChange={(isOn) => setBluetooth(phone, isOn)} />
        <Toggle label="QQ installed" isOn={state.hasQQ} onChange={action((isOn) => (state.hasQQ = isOn))} />
        <Toggle label="Mesh link" isOn={state.mesh} onChange={(isOn) => setMesh(phone, isOn)} />
      </Group>
      <Group name="Permissions">
        <div className={styles.pairs}>
          {(Object.keys(permissions) as (keyof typeof permissions)[]).map((name) => (
            <Toggle
              key={name}
              label={name[0]!.toUpperCase() + name.slice(1)}
              isOn={permissions[name]}
              onChange={action((isOn) => (permissions[name] = isOn))}
            />
          ))}
        </div>
      </Group>
      <Group name="The app">
        <Toggle label="Signed in" isOn={state.signedIn} onChange={action((isOn) => (state.signedIn = isOn))} />
        <Toggle
          label="App in front"
          isOn={!state.inBackground}
          onChange={() => (state.inBackground ? phone.foreground() : phone.background())}
        />
        <p className={styles.line}>
          {"SMS code"} <b>{state.smsCode || "–"}</b>
        </p>
      </Group>
      <div className={styles.fields}>
        <Field
          label="Wi-Fi"
          value={state.wifi || OFF}
          options={[...Object.keys(NETWORKS), OFF]}
          onChange={action((wifi) => (state.wifi = wifi === OFF ? "" : wifi))}
        />
      </div>
      <div className={styles.actions}>
        <Field label="Phone" value={platform} options={["android", "ios"]} onChange={restartAs} />
        <Action onPress={pressBackKey}>{"Back key"}</Action>
      </div>
    </>
  );
});

/** The program reads the platform once, at load. */
const restartAs = (wanted: string) => (parent.location.search = wanted === "ios" ? "?ios" : "");

/**
 * Changes the link and tells the app.
 */
function setMesh(phone: Phone, isOn: boolean): void {
  action(() => (phone.state.mesh = isOn))();
  // Raised after the state has changed, so whoever reacts to the report by reading the state finds
  // the two in agreement.
  phone.raise(linkReport(isOn ? "connected" : "disconnected"));
}

function setBluetooth(phone: Phone, isOn: boolean): void {
  action(() => (phone.state.bluetooth = isOn))();
  // The mesh link can't outlive Bluetooth. It is taken down only if it was up, which avoids a
  // second "disconnected"; switching Bluetooth on again doesn't restore it.
  if (!isOn && phone.state.mesh) setMesh(phone, false);
}
