/*
 * Works a door lock from a compact tray: one text field, one list of keys and a row of levers. The
 * text is the password or the owner of a finger, face or card, and picking a key from the list
 * fills it in. The levers pass it to the lock's `hand`, and the heading shows the task or door
 * state that follows. Settings for trouble are written to the lock and its keys, where they
 * outlast the tray, while the text is local to it.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import { KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";
import { FINGER_PRESSES, KEY_NAMES } from "../../home/lock/Hand";
import { CHANGE_COURSES, type ChangeCourse, type Lock, lockOf } from "../../home/lock/Lock";
import { Action, Field, Group, Toggle } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

/**
 * Indexed by `LockState`, so 2 reads "open". A reordering would make the heading name the wrong
 * state.
 */
const STATES = ["unlocked", "locked", "open"];
const KINDS = { password: KEYTYPE.pass, finger: KEYTYPE.finger, face: KEYTYPE.face, card: KEYTYPE.card };
/**
 * The empty entry of both selects. In the list of keys it clears the text. In the field that adds
 * a key it is the fixed value, so the select springs back after each choice and the same kind can
 * be chosen again.
 */
const NONE = "–";

function doorOf(lock: Lock): string {
  const { task } = lock;
  // `STATES` is consulted when no task is pending; otherwise the heading tells what the lock waits
  // for.
  if (!task) return `The door is ${STATES[lock.value("LockState")]}`;
  // The count is added for a finger, which takes several presses, and left out for other kinds.
  return `It waits for the ${task.kind}${task.kind === "finger" ? `, ${task.presses} of ${FINGER_PRESSES}` : ""}`;
}

/** What a person can do at a door lock, and what can go wrong with it. */
export const LockTray = observer(({ phone, device }: TrayProps) => {
  const lock = lockOf(device);
  const { hand, keys } = lock;
  const { shares } = phone.world;
  const [secret, setSecret] = React.useState("");
  // Stands for a stranger when nothing is typed, so that a finger, face or card still has an
  // owner.
  const name = secret || "陌生人";
  // One list of both sorts of key. The select knows its options by text alone, so a choice is
  // traced back to its secret by comparing texts, and these must differ. The slot at the front
  // sets the lasting keys apart; one-time keys are listed without a slot.
  const held = [
    ...keys.all.map((key) => ({ secret: key.secret, text: `${key.slot} ${KEY_NAMES[key.type]} ${key.secret}` })),
    ...keys.oneTime.map((key) => ({ secret: key.secret, text: `${KEY_NAMES[KEYTYPE.tempPass]} ${key.secret}` })),
  ];
  // Undefined when no share of this device has the status -1, and the lever for accepting one is
  // then missing.
  const waiting = shares.of(device.iotId).find(({ status }) => status === -1);
  // The names are the labels, and their order is that of the buttons. Spreading undefined adds
  // nothing, so the last two levers come and go with the Bluetooth link and the waiting share.
  const levers = {
    // Gets the typed text itself, not `name`, so an empty field tries an empty password.
    Password: () => hand.typePassword(secret),
    Finger: () => hand.presentFinger(name),
    "Same area": () => hand.presentFinger(name, "same"),
    Face: () => hand.presentFace(name),
    "Dark face": () => hand.presentFace(name, "bad"),
    Card: () => hand.presentCard(name),
    Administrator: () => hand.verifyAdministrator(),
    Bell: () => hand.pressBell(),
    Lock: () => hand.turnBolt(),
    Unlock: () => hand.openFromInside(),
    "Leave open": () => hand.leaveDoorOpen(),
    ...(lock.link && { "Drop the link": () => lock.dropLink() }),
    ...(waiting && { "Accept the share": () => shares.accept(waiting) }),
  };
  const addKey = (kind: string) => {
    // Needs a text and a free slot, or the choice has no effect. The comparison with undefined
    // lets a slot numbered 0 count as free, which a plain truth test would refuse.
    if (secret && keys.freeSlot !== undefined) hand.addKey(KINDS[kind as keyof typeof KINDS], secret);
  };
  return (
    <>
      <div className={`${styles.fields} ${styles.narrow}`}>
        <Field label="Digits, or whose key" value={secret} onChange={setSecret} />
        <Field
          label={`Its ${held.length} keys`}
          value={held.find((key) => key.secret === secret)?.text ?? NONE}
          options={[NONE, ...held.map(({ text }) => text)]}
          onChange={(text) => setSecret(held.find((key) => key.text === text)?.secret ?? "")}
        />
      </div>
      <Group name={doorOf(lock)}>
        <div className={styles.levers}>
          {Object.entries(levers).map(([lever, pull]) => (
            <Action key={lever} onPress={pull}>
              {lever}
            </Action>
          ))}
        </div>
      </Group>
      <div className={styles.actions}>
        <Group name="Trouble">
          <Toggle label="Deaf to WakeUp" isOn={lock.isDeaf} onChange={action((isOn) => (lock.isDeaf = isOn))} />
          <Toggle label="Keys full" isOn={keys.isFull} onChange={action((isOn) => (keys.isFull = isOn))} />
          <Toggle
            label="One-time full"
            isOn={keys.isOneTimeFull}
            onChange={action((isOn) => (keys.isOneTimeFull = isOn))}
          />
          <Toggle
            label="Replies late"
            isOn={lock.replyMs > 1000}
            onChange={action((isOn) => (lock.replyMs = isOn ? 4000 : 30))}
          />
        </Group>
      </div>
      <div className={`${styles.fields} ${styles.narrow}`}>
        <Field
          label="At the next change it"
          value={lock.nextChange}
          options={CHANGE_COURSES}
          onChange={action((course) => (lock.nextChange = course as ChangeCourse))}
        />
        <Field label="Add on the lock as" value={NONE} options={[NONE, ...Object.keys(KINDS)]} onChange={addKey} />
      </div>
    </>
  );
});
