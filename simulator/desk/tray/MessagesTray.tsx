/*
 * Puts messages and invitations into the phone's inbox, expires waiting invitations and marks
 * homes as under repair. One text field feeds all three send buttons, as the content of a message
 * or the name of a home or device. Each button calls the inbox first and hands the resulting
 * message to `sent`, which adds a push if the toggle asks for one.
 */
import { action } from "mobx";
import { observer } from "mobx-react";
import * as React from "react";
import { CATEGORIES } from "../../cloud/messages";
import type { Message } from "../../home/Inbox";
import { messagePush } from "../../phone/events";
import { Action, Field, Group, Toggle } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

const SENDER = "小周";

/** What other people and the cloud send to the user, and homes that the service has closed. */
export const MessagesTray = observer(({ phone }: TrayProps) => {
  const { inbox, homes } = phone.world;
  const [text, setText] = React.useState("山间民宿");
  // Off at first, so a message reaches the inbox without a push until the person asks for one.
  const [isPushed, setIsPushed] = React.useState(false);
  const sent = ({ kind }: Message) => {
    // The push is built from the category whose `type` equals the message's `kind`. The `!` relies
    // on there being one for each kind the inbox calls here return.
    if (isPushed) phone.raise(messagePush(CATEGORIES.find(({ type }) => type === kind)!));
  };
  return (
    <>
      <div className={styles.fields}>
        <Field label="Text, or name of the home or device" value={text} onChange={setText} />
        <Toggle label="With its push" isOn={isPushed} onChange={setIsPushed} />
      </div>
      <div className={styles.actions}>
        <Action onPress={() => sent(inbox.notify("系统通知", text))}>{"Send a message"}</Action>
        <Action onPress={() => sent(inbox.inviteToHome(SENDER, text))}>{"Invite to a home"}</Action>
        <Action onPress={() => sent(inbox.inviteToDevice(SENDER, text))}>{"Invite to a device"}</Action>
      </div>
      <Group name="Let an invitation expire">
        <div className={styles.actions}>
          {inbox.waiting.map((invitation) => (
            <Action key={invitation.id} onPress={() => inbox.expire(invitation)}>
              {invitation.content}
            </Action>
          ))}
        </div>
      </Group>
      <Group name="Closed for repair">
        {homes.map((home) => (
          <Toggle
            key={home.id}
            label={home.name}
            isOn={home.isUnderRepair}
            onChange={action((isOn) => (home.isUnderRepair = isOn))}
          />
        ))}
      </Group>
    </>
  );
});
