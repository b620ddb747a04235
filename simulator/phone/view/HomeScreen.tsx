import { observer } from "mobx-react";
import type { Phone } from "../Phone";
import styles from "./homeScreen.module.css";

/** What the user sees while the app is in the background. */
export const HomeScreen = observer(({ phone }: { phone: Phone }) => {
  if (!phone.state.inBackground) return null;
  return (
    <div className={styles.screen}>
      <button type="button" onClick={() => phone.foreground()}>
        <svg viewBox="0 0 60 60" aria-hidden>
          <path d="M30 13L12 28.5v18.5h12V36h12v11h12V28.5z" />
        </svg>
        {"智能家居"}
      </button>
    </div>
  );
});
