/*
 * Gives a lock's camera something to see and shows what the phone does with the video. The
 * camera's events go to the lock that was passed in, while the stream, the notices and the
 * checkout belong to the phone or its world. The payment choices are only stored here, for the
 * checkout to hold. As an observer, the component follows these objects and keeps no state itself.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import { ORDER_ENDS, PAYMENTS } from "../../home/Checkout";
import { FAILED_KEYS, LOITERING, PRYING } from "../../home/lock/Camera";
import type { Lock } from "../../home/lock/Lock";
import type { Phone } from "../../phone/Phone";
import { Action, Field, Group } from "../controls";
import styles from "../tray.module.css";

const onOff = (isOn: boolean) => (isOn ? "on" : "off");

/** What can happen before a lock's camera, what the phone does with its picture, and how its storage is paid. */
export const CameraControls = observer(({ lock, phone }: { lock: Lock; phone: Phone }) => {
  // The button for a notice is there while `notices.last` is set, and carries its text, so that
  // one can see which notice a tap would open.
  const { videos, notices } = phone;
  // The checkout is the world's, not the lock's, so its two settings stay the same whichever lock
  // is shown. A field hands back a plain string, and the casts hold because the options are the
  // very lists of allowed values.
  const { checkout } = phone.world;
  return (
    <>
      <Group name="Before its camera">
        <Action onPress={() => lock.camera.see(LOITERING)}>{"Loiter"}</Action>
        <Action onPress={() => lock.camera.see(PRYING)}>{"Pry at the lock"}</Action>
        <Action onPress={() => lock.camera.see(FAILED_KEYS)}>{"Try many wrong keys"}</Action>
        {notices.last && <Action onPress={() => notices.tap()}>{`Tap the notice ${notices.last.text}`}</Action>}
      </Group>
      <Group name="Video on the phone">
        <p className={styles.line}>
          {`Stream ${onOff(videos.isStreaming)}, microphone ${onOff(videos.isMicrophoneOn)}, `}
          {`recording ${onOff(videos.isRecording)}; ${videos.album.length} saved to the album`}
        </p>
        <Action onPress={() => videos.breakStreams()}>{"Break the stream"}</Action>
      </Group>
      <Group name="Buying storage">
        <div className={styles.fields}>
          <Field
            label="The payment is"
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
      </Group>
    </>
  );
});
