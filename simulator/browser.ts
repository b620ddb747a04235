import * as React from "react";
import { Alert, BackHandler } from "react-native";
import { createRoot } from "react-dom/client";
import { platform } from "../modules/base/device/platform";
import { logUncaught } from "../modules/base/util/uncaught";
import { noteConsole } from "./phone/consoleLines";
import { Phone } from "./phone/Phone";
import { Overlay, OVERLAY_ID } from "./phone/view/Overlay";
import { createStage } from "./phone/view/stage";

declare global {
  interface Window {
    /** The host's half of the test driver, for the desk, journeys and whoever looks under the hood. */
    phone: Phone;
  }
}

/** What react-native-web leaves empty. */
function fillGaps(phone: Phone): void {
  const listeners = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
  BackHandler.addEventListener = (_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  };
  // The system's back key. An open modal window of the program hears it first, and lets it go no further.
  window.addEventListener("keyup", ({ key }) => {
    if (key === "Escape") [...listeners].reverse().some((listener) => listener({} as never));
  });
  Alert.alert = (title, message = "", buttons = [{ text: "确定" }]) => {
    const shown = buttons.map(({ text = "", onPress }) => ({ text, press: () => onPress?.() }));
    phone.screen.show({ kind: "alert", title, message, buttons: shown });
  };
  window.addEventListener("error", ({ error }) => logUncaught(error));
  window.addEventListener("unhandledrejection", ({ reason }) => logUncaught(reason));
}

/**
 * Turns the browser's page into a phone, and opens what the address names: `#SingleLamp?iotId=...`, `#gallery`, else the
 * lamp.
 */
export async function startPhone(): Promise<void> {
  noteConsole();
  document.documentElement.dataset.platform = platform;
  // else a swipe from the edge leaves the page
  document.documentElement.style.overscrollBehaviorX = "none";
  const phone = (window.phone = new Phone(createStage(document.getElementById("root")!)).install());
  fillGaps(phone);
  const overlay = document.body.appendChild(document.createElement("div"));
  overlay.id = OVERLAY_ID;
  createRoot(overlay).render(React.createElement(Overlay, { phone }));
  if (location.hash.startsWith("#gallery")) {
    await import("./gallery/Gallery");
    return phone.screen.open("gallery", {});
  }
  await import("../modules/bundles");
  const [name, query] = location.hash.slice(1).split("?");
  if (name) phone.openBundle(name, Object.fromEntries(new URLSearchParams(query)));
  else phone.openBundle("SingleLamp", { iotId: phone.home.device("客厅灯").iotId });
}
