import { Alert, AppRegistry, BackHandler } from "react-native";
import { logUncaught } from "../modules/base/util/uncaught";
import { noteConsole } from "./phone/consoleLines";
import { Phone } from "./phone/Phone";

declare global {
  interface Window {
    /** The host's half of the test driver, for the desk, journeys and whoever looks under the hood. */
    phone: Phone;
  }
}

/** Every open bundle has a React root of its own, the newest in front, as in the host. */
function mount(name: string, initialProps: object): () => void {
  const box = document.createElement("div");
  box.style.cssText = "position:absolute;inset:0;display:flex;background:#fff";
  document.getElementById("root")?.append(box);
  // react-native-web answers the React root, which the types don't say
  const root = AppRegistry.runApplication(name, { rootTag: box as never, initialProps }) as unknown as {
    unmount(): void;
  };
  return () => {
    root.unmount();
    box.remove();
  };
}

/** What react-native-web leaves empty. */
function fillGaps(): void {
  const listeners = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
  BackHandler.addEventListener = (_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  };
  window.addEventListener("keydown", (event) => {
    if (event.key === "Escape") [...listeners].reverse().some((listener) => listener({} as never));
  });
  Alert.alert = (title, message, buttons) => {
    window.alert([title, message].filter(Boolean).join("\n"));
    buttons?.[0]?.onPress?.();
  };
  window.addEventListener("error", ({ error }) => logUncaught(error));
  window.addEventListener("unhandledrejection", ({ reason }) => logUncaught(reason));
  // else a swipe from the edge leaves the page
  document.documentElement.style.overscrollBehaviorX = "none";
}

/** Turns the browser's page into a phone, and opens what the address names: `#SingleLamp?iotId=...`, else the lamp. */
export async function startPhone(): Promise<void> {
  noteConsole();
  fillGaps();
  const phone = (window.phone = new Phone(mount).install());
  await import("../modules/bundles");
  const [name, query] = location.hash.slice(1).split("?");
  if (name) phone.openBundle(name, Object.fromEntries(new URLSearchParams(query)));
  else phone.openBundle("SingleLamp", { iotId: phone.home.device("客厅灯").iotId });
}
