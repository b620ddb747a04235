/*
 * Draws the bar with the clock and the radios, and the strip for the home gesture. The radios come
 * from the observed `state`, so they change with it, while the clock has a timer of its own. As
 * the clock is a separate component, its ticks don't draw the icons again. All of it is hidden
 * from screen readers.
 */
import dayjs from "dayjs";
import { observer } from "mobx-react";
import * as React from "react";
import { setInterval } from "../../timers";
import type { PhoneState } from "../PhoneState";
import styles from "./statusBar.module.css";

const timeNow = () => dayjs().format("HH:mm");

function Clock() {
  // The function itself is passed, so React calls it for the first drawing only.
  const [time, setTime] = React.useState(timeNow);
  React.useEffect(() => {
    // Asking each second keeps the display at most about a second behind the minute. An unchanged
    // text causes no new drawing of the page.
    const timer = setInterval(() => setTime(timeNow()), 1000);
    return () => clearInterval(timer);
  }, []);
  return <time>{time}</time>;
}

/** Lies over the page, and shows the phone's radios as they are. */
export const StatusBar = observer(({ state }: { state: PhoneState }) => (
  <>
    <div aria-hidden className={styles.bar}>
      <Clock />
      <svg viewBox="0 0 78 14">
        {state.bluetooth && <path className={styles.line} d="M2 4l7 6-3.5 3V1L9 4l-7 6" />}
        {state.network ? (
          <>
            <path d="M17 10h2.5v3H17zM21 7.5h2.5V13H21zM25 4.5h2.5V13H25zM29 1.5h2.5V13H29z" />
            <path className={styles.line} d="M36 5.5a9 9 0 0112 0M38.5 8.5a5.3 5.3 0 017 0" />
            <circle cx="42" cy="11.5" r="1.5" />
          </>
        ) : (
          <path className={styles.line} d="M36 2l11 11M47 2L36 13" />
        )}
        <rect className={styles.line} x="53.5" y="2" width="20" height="10.5" rx="3" />
        <rect x="55.5" y="4" width="13" height="6.5" rx="1.5" />
        <path d="M75 5.5c2 .5 2 3 0 3.5z" />
      </svg>
    </div>
    <div aria-hidden className={styles.home} />
  </>
));
