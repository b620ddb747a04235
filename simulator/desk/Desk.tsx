/*
 * Lays out the home and the trays for one device in hand. Two pieces of state drive it: the device
 * last taken and the chosen tab. From them each render works out the device to show and the trays
 * that suit it. Taking a device in `Rooms` changes both, and the tray is keyed by `iotId`, so it
 * starts afresh with another device.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { isLock } from "../home/lock/Lock";
import { aircon } from "../home/products/aircon";
import type { Phone } from "../phone/Phone";
import { Rooms } from "./Rooms";
import { AccountTray } from "./tray/AccountTray";
import { CameraTray } from "./tray/CameraTray";
import { CloudTray } from "./tray/CloudTray";
import { DeviceTray } from "./tray/DeviceTray";
import { EventsTray } from "./tray/EventsTray";
import { LockTray } from "./tray/LockTray";
import { MessagesTray } from "./tray/MessagesTray";
import { NewcomerTray } from "./tray/NewcomerTray";
import { PagesTray } from "./tray/PagesTray";
import { PhoneTray } from "./tray/PhoneTray";
import { ScenesTray } from "./tray/ScenesTray";
import { SchedulesTray } from "./tray/SchedulesTray";
import { TemplatesTray } from "./tray/TemplatesTray";
import { UnitsTray } from "./tray/UnitsTray";
import styles from "./tray.module.css";

/**
 * Has no entry in the table of trays; choosing it leads to the fallback, `HandTray`.
 */
const DEVICE = "device";
/**
 * These are offered whichever device is in hand, and their keys serve as the labels of the tabs.
 */
const TRAYS = {
  Schedules: SchedulesTray,
  Scenes: ScenesTray,
  Templates: TemplatesTray,
  Phone: PhoneTray,
  Pages: PagesTray,
  Messages: MessagesTray,
  Account: AccountTray,
  Events: EventsTray,
  Cloud: CloudTray,
};

/** What lies beside the phone: the home, and below it a tray with what a person can do to it and to the phone. */
export const Desk = observer(({ phone }: { phone: Phone }) => {
  // Starts with the first lamp of the home, or with nothing if there is none.
  const [taken, setTaken] = React.useState(() => phone.home.devices.find(({ product }) => product.part === "lamp"));
  const [tab, setTab] = React.useState<string>(DEVICE);
  const { world } = phone;
  // Devices of the first home count as known even while another home is current, so one of them
  // can stay in hand.
  const known = [
    ...world.home.devices,
    ...world.newcomers.map((newcomer) => newcomer.device),
    ...world.homes[0]!.devices,
  ];
  // A taken device that has since gone from all these lists gives way to the first known one.
  const device = taken && known.includes(taken) ? taken : known[0]!;
  const HandTray = world.newcomer(device.deviceName) ? NewcomerTray : DeviceTray;
  // Trays for special devices are spread first, so that their tabs stand before the common ones.
  const trays = {
    ...(isLock(device) && { Door: LockTray, Camera: CameraTray }),
    ...(device.product === aircon && { Units: UnitsTray }),
    ...TRAYS,
  };
  // A tab may outlive its tray, say `Door` after the lock has gone; the device's own tray then
  // steps in.
  const Tray = trays[tab as keyof typeof trays] ?? HandTray;
  return (
    <div className={styles.beside}>
      <h1>{world.home.name}</h1>
      <Rooms
        world={world}
        inHand={tab === DEVICE ? device : undefined}
        onTake={(next) => {
          setTaken(next);
          // Without this an open tray such as `Scenes` would stay in front of the device just
          // taken.
          setTab(DEVICE);
        }}
      />
      <div className={styles.tray}>
        <div role="tablist" className={styles.tabs}>
          {[DEVICE, ...Object.keys(trays)].map((name) => (
            <button key={name} type="button" role="tab" aria-selected={name === tab} onClick={() => setTab(name)}>
              {name === DEVICE ? device.nickName : name}
            </button>
          ))}
        </div>
        <div role="tabpanel" className={styles.content}>
          <Tray key={device.iotId} phone={phone} device={device} />
        </div>
      </div>
    </div>
  );
});
