import { reaction } from "mobx";
import * as React from "react";
import { Alert, LogBox } from "react-native";
import { createRoot } from "react-dom/client";
import { platform } from "../modules/base/phone/platform";
import { logUncaught } from "../modules/base/util/uncaught";
import { takeBackKey } from "./backKey";
import { launch } from "./launcher";
import { followMouse } from "./mouse";
import { noteConsole } from "./phone/consoleLines";
import { callAnyFinally } from "./phone/finally";
import { Phone } from "./phone/Phone";
import { Overlay, OVERLAY_ID } from "./phone/view/Overlay";
import { createStage } from "./phone/view/stage";

/** Keys by role: react-native-web leaves them to the browser, which presses only its own links and boxes. */
const PRESSED_BY: Record<string, string | undefined> = {
  link: "Enter",
  // Until react-native-web 0.22: from then on it ticks the box itself, and this line would take the tick away again.
  checkbox: " ",
};

declare global {
  interface Window {
    /** The host's half of the test driver, for the desk, journeys and whoever looks under the hood. */
    phone: Phone;
  }
}

/** What react-native-web leaves empty, and what browsers forgive. */
function fillGaps(phone: Phone): void {
  callAnyFinally(Promise);
  Alert.alert = (title, message = "", buttons = [{ text: "确定" }]) => {
    const shown = buttons.map(({ text = "", onPress }) => ({ text, press: () => onPress?.() }));
    phone.screen.show({ kind: "alert", title, message, buttons: shown });
  };
  LogBox.ignoreLogs = (patterns) => {
    const { warn } = console;
    console.warn = (...args: unknown[]) => {
      const text = String(args[0]);
      if (!patterns.some((known) => (known instanceof RegExp ? known.test(text) : text.includes(known)))) warn(...args);
    };
  };
  // AppState follows the document, which is to be what the phone shows, not the browser
  Object.defineProperty(document, "visibilityState", {
    get: () => (phone.state.inBackground ? "hidden" : "visible"),
  });
  reaction(
    () => phone.state.inBackground,
    () => document.dispatchEvent(new Event("visibilitychange")),
  );
  // The browser reports errors below. The program's handler would swallow the one after which import() loads a file.
  Object.assign((globalThis as { ErrorUtils?: object }).ErrorUtils ?? {}, { setGlobalHandler: () => {} });
  window.addEventListener("error", ({ error }) => logUncaught(error));
  window.addEventListener("unhandledrejection", ({ reason }) => logUncaught(reason));
}

function pressByKey(event: KeyboardEvent): void {
  const target = event.target as HTMLElement;
  if (event.repeat || event.key !== PRESSED_BY[target.role ?? ""]) return;
  event.preventDefault(); // Space would scroll
  target.click();
}

/** Turns the browser's page into a phone, and opens what the address names, now and whenever that changes. */
export async function startPhone(): Promise<void> {
  noteConsole();
  document.documentElement.dataset.platform = platform;
  // else a swipe from the edge leaves the page
  document.documentElement.style.overscrollBehaviorX = "none";
  const phone = (window.phone = new Phone(createStage(document.getElementById("root")!), { platform }).install());
  fillGaps(phone);
  takeBackKey(phone);
  followMouse();
  window.addEventListener("keydown", pressByKey, true);
  phone.world.meshGroups.joinMs = 400;
  const overlay = document.body.appendChild(document.createElement("div"));
  overlay.id = OVERLAY_ID;
  createRoot(overlay).render(React.createElement(Overlay, { phone }));
  // where the desk's tools stand, if the phone lies on one
  const beside = window.frameElement?.ownerDocument.querySelector("main");
  window.addEventListener("hashchange", () => {
    // the desk is found as it was left when it is loaded anew
    if (beside) parent.history.replaceState(null, "", location.hash);
    void launch(phone, location.hash);
  });
  await launch(phone, location.hash);
  if (!beside) return;
  parent.phone = phone;
  const { Desk } = await import("./desk/Desk");
  createRoot(beside).render(React.createElement(Desk, { phone }));
}
