/*
 * Draws one open dialog of the phone's system as an alert, a prompt or a sheet. `DialogView` holds
 * the typed text and turns taps into calls of the screen, which alone decides what becomes of the
 * dialog. The cards get these calls as props and know nothing of the screen. A dialog that is gone
 * is still drawn for its fading, but is inert, so it can't be answered twice.
 */
import * as React from "react";
import type { OpenDialog, Screen } from "../Screen";
import styles from "./dialogs.module.css";
import { Markup } from "./markup";

interface DialogProps {
  dialog: OpenDialog;
  screen: Screen;
  /** Only fades any more. */
  isGone: boolean;
}

/** One of the system's dialogs, over everything the app shows. */
export function DialogView({ dialog, screen, isGone }: DialogProps) {
  // The initial text is read only when the view is mounted, so each dialog needs a view of its
  // own; the caller's key sees to that.
  const [typed, setTyped] = React.useState(dialog.initialText ?? "");
  // The typed text goes along with every answer. Without an input it is still the initial text, or
  // empty.
  const answer = (button: number) => screen.answer(dialog, button, typed);
  const dismiss = () => screen.dismiss(dialog);
  // A prompt is an alert with an input among its children; only "sheet" gets the other card.
  const Card = dialog.kind === "sheet" ? Sheet : Alert;
  return (
    <div className={styles.dim} data-kind={dialog.kind} data-gone={isGone || undefined} inert={isGone}>
      <div className={styles.outside} onClick={dismiss} />
      <Card dialog={dialog} answer={answer} dismiss={dismiss}>
        {dialog.kind === "prompt" && (
          <input
            autoFocus
            className={styles.field}
            aria-label={dialog.placeholder || dialog.title}
            placeholder={dialog.placeholder}
            value={typed}
            onChange={({ target }) => setTyped(target.value)}
            onKeyDown={({ key, nativeEvent }) => {
              // else Enter only takes over what an input method has spelled
              if (key === "Enter" && !nativeEvent.isComposing) answer(dialog.buttons.length - 1);
            }}
          />
        )}
      </Card>
    </div>
  );
}

interface CardProps {
  dialog: OpenDialog;
  answer: (button: number) => void;
  dismiss: () => void;
  children: React.ReactNode;
}

function Alert({ dialog: { title, message, hasMarkup, buttons }, answer, children }: CardProps) {
  // An id of its own for each alert, since one that fades can be on the page together with the
  // next.
  const heading = React.useId();
  return (
    <section role="alertdialog" aria-modal aria-labelledby={heading} className={styles.card}>
      <div id={heading} className={styles.texts}>
        {title && <h2>{title}</h2>}
        {message && <p>{hasMarkup ? <Markup source={message} /> : message}</p>}
      </div>
      {children}
      <div className={styles.buttons}>
        {buttons.map(({ text }, i) => (
          <button key={text} type="button" onClick={() => answer(i)}>
            {text}
          </button>
        ))}
      </div>
    </section>
  );
}

/**
 * The indexes count only the choices. Cancelling has none: it takes the same way as a tap outside
 * the sheet.
 */
function Sheet({ dialog: { title, buttons }, answer, dismiss }: CardProps) {
  return (
    <section role="dialog" aria-modal aria-label={title} className={styles.sheet}>
      {title && <h2>{title}</h2>}
      <div className={styles.choices}>
        {buttons.map(({ text }, i) => (
          <button key={i} type="button" onClick={() => answer(i)}>
            {text}
          </button>
        ))}
      </div>
      <button type="button" className={styles.cancel} onClick={dismiss}>
        {"取消"}
      </button>
    </section>
  );
}
