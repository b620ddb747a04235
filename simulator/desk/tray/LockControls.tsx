/*
 * Lets a person act at a door lock, add keys to it and make it misbehave. A typed text serves as
 * the password or as the owner of a finger, face or card, and is passed to the lock's `hand`. A
 * click on a listed key fills in that text, so the next action uses the key. The heading tells
 * what the lock waits for or how the door stands, and the observer keeps it and the key list up to
 * date.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import { KEYTYPE } from "../../../modules/qvDozeZidu/constant/keys";
import { FINGER_PRESSES, KEY_NAMES } from "../../home/lock/Hand";
import { CHANGE_COURSES, type ChangeCourse, type Lock } from "../../home/lock/Lock";
import { Action, Field, Group, Toggle } from "../controls";
import styles from "../tray.module.css";

/**
 * The place in the list is the number of `LockState`: 0 is unlocked, 1 locked, 2 open. The order
 * must not change.
 */
const STATES = ["unlocked", "locked", "open"];
/**
 * The names are the options of the field for a new key, so a chosen name is sure to have a type
 * here.
 */
const KINDS = { password: KEYTYPE.pass, finger: KEYTYPE.finger, face: KEYTYPE.face, card: KEYTYPE.card };

function doorOf(lock: Lock): string {
  const { task } = lock;
  // A task under way takes the place of the door's state, since the next action at the lock will
  // be meant for it.
  if (!task) return `The door is ${STATES[lock.value("LockState")]}`;
  // Presses are counted for a finger alone. After two, the text ends in "finger, 2 of" and the
  // number needed, while a card task gives just "It waits for the card".
  return `It waits for the ${task.kind}${task.kind === "finger" ? `, ${task.presses} of ${FINGER_PRESSES}` : ""}`;
}

/** What a person can do at a door lock, and what can go wrong with it. */
export const LockControls = observer(({ lock }: { lock: Lock }) => {
  // Lateness has no flag of its own. The switch counts a `replyMs` above 1000 as late and writes
  // 4000 or 30, one on each side of that bound.
  const { hand, keys } = lock;
  // Digits for the password and a name for the other kinds. Nothing is added on the lock while
  // this is empty or the keys are marked full.
  const [secret, setSecret] = React.useState("");
  const [kind, setKind] = React.useState("password");
  const { shares } = lock.device.home.world;
  // The first share of this lock that nobody has accepted yet, which is what -1 stands for here.
  // The Sharing group exists while there is one.
  const waiting = shares.of(lock.device.iotId).find(({ status }) => status === -1);
  // With an empty field a stranger presents the finger, face or card. The password takes the text
  // as it is, even empty.
  const name = secret || "陌生人";
  return (
    <>
      <Group name={doorOf(lock)}>
        <div className={styles.fields}>
          <Field label="Digits, or whose" value={secret} onChange={setSecret} />
        </div>
        <Action onPress={() => hand.typePassword(secret)}>{"Type the password"}</Action>
        <Action onPress={() => hand.presentFinger(name)}>{"Finger"}</Action>
        <Action onPress={() => hand.presentFinger(name, "same")}>{"Finger, same area"}</Action>
        <Action onPress={() => hand.presentFace(name)}>{"Face"}</Action>
        <Action onPress={() => hand.presentFace(name, "bad")}>{"Face, badly lit"}</Action>
        <Action onPress={() => hand.presentCard(name)}>{"Card"}</Action>
        <Action onPress={() => hand.verifyAdministrator()}>{"Verify the administrator"}</Action>
        <Action onPress={() => hand.pressBell()}>{"Press the bell"}</Action>
        <Action onPress={() => hand.turnBolt()}>{"Lock"}</Action>
        <Action onPress={() => hand.openFromInside()}>{"Unlock"}</Action>
        <Action onPress={() => hand.leaveDoorOpen()}>{"Leave the door open"}</Action>
      </Group>
      <Group name="Its keys">
        {keys.all.map((key) => (
          <Action key={key.slot} onPress={() => setSecret(key.secret)}>
            {`${key.slot} ${KEY_NAMES[key.type]} ${key.secret}`}
          </Action>
        ))}
        {keys.oneTime.map((key) => (
          <Action key={key.secret} onPress={() => setSecret(key.secret)}>
            {`${KEY_NAMES[KEYTYPE.tempPass]} ${key.secret}`}
          </Action>
        ))}
        <div className={styles.fields}>
          <Field label="A new one" value={kind} options={Object.keys(KINDS)} onChange={setKind} />
        </div>
        <Action onPress={() => secret && !keys.isFull && hand.addKey(KINDS[kind as keyof typeof KINDS], secret)}>
          {"Add it on the lock"}
        </Action>
      </Group>
      {waiting && (
        <Group name="Sharing">
          <Action onPress={() => shares.accept(waiting)}>{"The receiver accepts"}</Action>
        </Group>
      )}
      <Group name="Trouble">
        <Toggle label="Deaf to WakeUp" isOn={lock.isDeaf} onChange={action((isOn) => (lock.isDeaf = isOn))} />
        <Toggle label="Keys full" isOn={keys.isFull} onChange={action((isOn) => (keys.isFull = isOn))} />
        <Toggle
          label="One-time slots full"
          isOn={keys.isOneTimeFull}
          onChange={action((isOn) => (keys.isOneTimeFull = isOn))}
        />
        <Toggle
          label="Replies late"
          isOn={lock.replyMs > 1000}
          onChange={action((isOn) => (lock.replyMs = isOn ? 4000 : 30))}
        />
        <div className={styles.fields}>
          <Field
            label="At the next change it"
            value={lock.nextChange}
            options={CHANGE_COURSES}
            onChange={action((course) => (lock.nextChange = course as ChangeCourse))}
          />
        </div>
        {lock.link && <Action onPress={() => lock.dropLink()}>{"Drop the Bluetooth link"}</Action>}
      </Group>
    </>
  );
});
