/*
 * Shows what is needed to sign in to the simulated account, and lets a person change how the cloud
 * treats it. The user and the orders are read from the phone's world inside an observer, so the
 * tray draws again when observable state it has read changes. Plain fields of the user are set
 * inside a MobX action, while the end of an invoice is left to a method of the orders.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import { NEWER_APP, type NewerApp } from "../../home/User";
import { Action, Field, Group, Toggle } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

const Line = ({ label, value }: { label: string; value: string }) => (
  <p className={styles.line}>
    {label} <b>{value}</b>
  </p>
);

/** How the user signs in, and what the cloud's office can do about the user's account, app and invoices. */
export const AccountTray = observer(({ phone }: TrayProps) => {
  // The SMS code and the Wi-Fi password come from `phone.state` instead. An order has its group
  // for as long as it is listed in `awaitingInvoice`.
  const { user, orders } = phone.world;
  return (
    <>
      <Group name={user.userName}>
        <Toggle label="Registered" isOn={user.isRegistered} onChange={action((isOn) => (user.isRegistered = isOn))} />
        <div className={styles.fields}>
          <Field
            label="A newer app"
            value={user.newerApp}
            options={NEWER_APP}
            onChange={action((newerApp) => (user.newerApp = newerApp as NewerApp))}
          />
        </div>
      </Group>
      <Group name="To get in">
        <Line label="Number" value={user.mobileNo} />
        <Line label="Password" value={user.hasFirstPassword ? user.password : "changed in the app"} />
        <Line label="SMS code" value={phone.state.smsCode || "–"} />
        <Line label="Wi-Fi password" value={phone.state.wifiPassword} />
      </Group>
      {orders.awaitingInvoice.map((order) => (
        <Group key={order.outTradeNo} name={`Invoice for ${order.comboName}`}>
          <div className={styles.actions}>
            <Action onPress={() => orders.endInvoice(order, true)}>{"Succeeds"}</Action>
            <Action onPress={() => orders.endInvoice(order, false)}>{"Fails"}</Action>
          </div>
        </Group>
      ))}
    </>
  );
});
