import { DeviceEventEmitter, type EmitterSubscription, NativeEventEmitter, type NativeModule } from "react-native";
import { platform } from "../device/platform";
import { hostModule } from "./modules";
import { HOST_EVENT_CHANNEL, type NativeEvent } from "./types";

/** Follows the host's event channel. A listener that fails must not keep the others from the event: catch inside. */
export function listenToHost(listener: (event: NativeEvent) => void): EmitterSubscription {
  const emitter =
    platform === "ios" ? new NativeEventEmitter(hostModule("QVEventEmitter") as NativeModule) : DeviceEventEmitter;
  return emitter.addListener(HOST_EVENT_CHANNEL, listener as (event: unknown) => void);
}
