import { BackHandler } from "react-native";
import type { Phone } from "./phone/Phone";

/**
 * Escape is the phone's back key: react-native-web's own `BackHandler` knows none. An open modal window of the program hears
 * it first, and lets it go no further.
 */
export function takeBackKey(phone: Phone): void {
  const listeners = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
  BackHandler.addEventListener = (_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  };
  window.addEventListener("keyup", ({ key }) => {
    if (key !== "Escape") return;
    if (phone.dialog) phone.screen.dismiss(phone.dialog);
    else [...listeners].reverse().some((listener) => listener({} as never));
  });

  // An Escape that gives up a half-typed word is the input method's. When the key comes up, the word is gone already.
  let isForWord = false;
  const listen = (type: "keydown" | "keyup", listener: (event: KeyboardEvent) => void) =>
    window.addEventListener(type, (event) => event.code === "Escape" && listener(event), true);
  listen("keydown", ({ isComposing }) => (isForWord = isComposing));
  listen("keyup", (event) => isForWord && event.stopPropagation());
}

export const pressBackKey = () => document.dispatchEvent(new KeyboardEvent("keyup", { key: "Escape", bubbles: true }));
