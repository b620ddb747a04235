/*
 * Lists the patterns of recent cloud requests and prepares one answer for the chosen pattern. The
 * list comes from the phone's request log, while the choice, code and message are local until the
 * button hands them to `phone.answer`.
 */
import { observer } from "mobx-react";
import * as React from "react";
import { Action, Field } from "../controls";
import styles from "../tray.module.css";
import type { TrayProps } from "./TrayProps";

const SHOWN = 30;

/** What the app last asked of the cloud, and what it will be told when it asks again. */
export const CloudTray = observer(({ phone }: TrayProps) => {
  const [chosen, setChosen] = React.useState("");
  // Kept as text while it is typed, and turned into a number when the answer is given.
  const [code, setCode] = React.useState("500");
  const [message, setMessage] = React.useState("服务器开小差了");
  // Newest first, without repeats: a set keeps the first place of each pattern, so the requests A,
  // B, A give A, B.
  const patterns = [
    ...new Set(
      phone.cloud.requests
        .slice(-200)
        .reverse()
        .map(({ pattern }) => pattern),
    ),
  ];
  // Follows the latest request until somebody picks a pattern, which then stays chosen as new
  // requests come in.
  const pattern = chosen || patterns[0] || "";
  // This return must stay below the hooks, which React needs in the same order at each render.
  if (patterns.length === 0) return <p>{"The app hasn't asked the cloud for anything yet."}</p>;
  return (
    <>
      <ul className={styles.requests}>
        {patterns.slice(0, SHOWN).map((each) => (
          <li key={each}>
            <button type="button" aria-pressed={each === pattern} onClick={() => setChosen(each)}>
              {each}
            </button>
          </li>
        ))}
      </ul>
      <div className={styles.fields}>
        <Field label="Its next answer: code" value={code} onChange={setCode} />
        <Field label="Message" value={message} onChange={setMessage} />
      </div>
      <div className={styles.actions}>
        <Action onPress={() => phone.answer(pattern, { code: Number(code), message, result: null })}>
          {"Answer so once"}
        </Action>
      </div>
    </>
  );
});
