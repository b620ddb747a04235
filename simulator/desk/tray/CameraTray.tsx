/*
 * Plays the visitor before a lock's door and shows how the phone's video responds. The lock is
 * found from the device, then its bell is pressed by `hand` and its camera told what it sees. The
 * phone supplies the stream, microphone, recording and album, and its world the outcome of a
 * purchase. All of this is read inside an observer, so the figures follow the objects without
 * local state.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import { ORDER_ENDS, PAYMENTS } from "../../home/Checkout";
import { FAILED_KEYS, LOITERING, PRYING } from "../../home/lock/Camera";
import { lockOf } from "../../home/lock/Lock";
import { Action, Field, Group } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

/**
 * React draws nothing for a bare boolean, so the flags must become words before they stand in the
 * markup.
 */
const onOff = (isOn: boolean) => (isOn ? "on" : "off");

/** What can happen before a lock's camera, what the phone does with its picture, and how its storage is paid. */
export const CameraTray = observer(({ phone, device }: TrayProps) => {
  const { camera, hand } = lockOf(device);
  // Breaking the stream acts on the phone's `videos`, not on the camera. The notice button is
  // absent while there is no last notice to tap.
  const { videos, notices } = phone;
  // Both settings are shared by all that use this world's checkout. They are written inside
  // `action`, as MobX expects of changes to observable state.
  const { checkout } = phone.world;
  return (
    <>
      <Group name="Before the door">
        <div className={styles.levers}>
          <Action onPress={() => hand.pressBell()}>{"Bell"}</Action>
          <Action onPress={() => camera.see(LOITERING)}>{"Loiter"}</Action>
          <Action onPress={() => camera.see(PRYING)}>{"Pry"}</Action>
          <Action onPress={() => camera.see(FAILED_KEYS)}>{"Wrong keys"}</Action>
          {notices.last && <Action onPress={() => notices.tap()}>{"Tap the notice"}</Action>}
          <Action onPress={() => videos.breakStreams()}>{"Break the stream"}</Action>
        </div>
      </Group>
      <Group name="On the phone">
        <p className={styles.line}>
          {"Stream"} <b>{onOff(videos.isStreaming)}</b>
        </p>
        <p className={styles.line}>
          {"Microphone"} <b>{onOff(videos.isMicrophoneOn)}</b>
        </p>
        <p className={styles.line}>
          {"Recording"} <b>{onOff(videos.isRecording)}</b>
        </p>
        <p className={styles.line}>
          {"In the album"} <b>{videos.album.length}</b>
        </p>
      </Group>
      <div className={`${styles.fields} ${styles.narrow}`}>
        <Field
          label="A payment is"
          value={checkout.payment}
          options={PAYMENTS}
          onChange={action((payment) => (checkout.payment = payment as typeof checkout.payment))}
        />
        <Field
          label="A paid order is"
          value={checkout.orderEnd}
          options={ORDER_ENDS}
          onChange={action((end) => (checkout.orderEnd = end as typeof checkout.orderEnd))}
        />
      </div>
    </>
  );
});
