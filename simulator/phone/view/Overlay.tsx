/*
 * Draws the phone's own layer above the app: home screen, status bar, text message, notification,
 * dialogs, loading indicator and toasts. It observes the phone's stores and keeps no state but
 * what `useLingering` holds back for fading. What the user taps goes to `notices` or `screen`,
 * whose changes then bring the next drawing. While a dialog is open, the rest of the page is made
 * inert.
 */
import { observer } from "mobx-react";
import * as React from "react";
import type { Phone } from "../Phone";
import { DialogView } from "./Dialogs";
import { HomeScreen } from "./HomeScreen";
import styles from "./overlay.module.css";
import { StatusBar } from "./StatusBar";
import { useLingering } from "./useLingering";

/**
 * The direct child of the body that holds the overlay must bear this id, or an open dialog would
 * become inert along with the app.
 */
export const OVERLAY_ID = "overlay";

/** What the phone itself draws over the app. */
export const Overlay = observer(({ phone }: { phone: Phone }) => {
  const { screen, notices } = phone;
  // `slice` reads the store's list while rendering, so the observer draws again when an entry
  // comes or goes, and gives the hook a plain list.
  const dialogs = useLingering(screen.dialogs.slice());
  const toasts = useLingering(screen.toasts.slice());
  // Only `undefined` means that nothing loads. An empty text still shows the spinner, with
  // "Loading" as its label.
  const loading = useLingering(screen.loading === undefined ? [] : [screen.loading]);
  // Goes by the open dialogs, not the lingering ones: the app can be used again at once, while the
  // last dialog still fades.
  useBlocked(screen.dialogs.length > 0);
  return (
    <>
      <HomeScreen phone={phone} />
      <StatusBar state={phone.state} />
      {phone.state.smsCode && (
        <div key={phone.state.smsCode} role="alert" className={styles.sms}>
          <b>{"短信"}</b>
          {`您的验证码是 ${phone.state.smsCode}`}
        </div>
      )}
      {notices.banner && (
        <button type="button" className={styles.notice} onClick={() => notices.tap()}>
          <b>{notices.banner.title}</b>
          {notices.banner.text}
        </button>
      )}
      {dialogs.map(({ item, isGone }) => (
        <DialogView key={item.id} dialog={item} screen={screen} isGone={isGone} />
      ))}
      {loading.map(({ item, isGone }) => (
        <div key={item} className={styles.block} data-gone={isGone || undefined}>
          <div role="progressbar" aria-label={item || "Loading"} className={styles.loading}>
            <i className={styles.spinner} />
            {item}
          </div>
        </div>
      ))}
      <div role="status" className={styles.toasts}>
        {toasts.map(({ item, isGone }) => (
          <div key={item.id} className={styles.toast} data-mark={item.mark} data-gone={isGone || undefined}>
            {item.mark && <Mark isSuccess={item.mark === "success"} />}
            {item.text}
          </div>
        ))}
      </div>
    </>
  );
});

const Mark = ({ isSuccess }: { isSuccess: boolean }) => (
  <svg viewBox="0 0 40 40" aria-hidden>
    <path d={isSuccess ? "M9 21l8 8 15-17" : "M11 11l18 18M29 11L11 29"} />
  </svg>
);

/** Takes everything of the program's out of reach: its own modal windows would else snatch the focus from a dialog. */
function useBlocked(isBlocked: boolean): void {
  // Runs only when the flag changes, and sets or removes the attribute on the children that the
  // body has then.
  React.useEffect(() => {
    for (const part of document.body.children) if (part.id !== OVERLAY_ID) part.toggleAttribute("inert", isBlocked);
  }, [isBlocked]);
}
