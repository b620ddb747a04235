import NetInfo, { NetInfoStateType } from "@react-native-community/netinfo";
import type { Phone } from "./types";

// A file of its own: it's needed from the start, and the phone's other libraries aren't.

// Else an iPhone asks an outside server every few seconds whether the internet is there. Only changes of network matter here.
NetInfo.configure({ reachabilityShouldRun: () => false });

export const isOnWifi: Phone["isOnWifi"] = async () => {
  const { isConnected, type } = await NetInfo.fetch();
  return !!isConnected && type === NetInfoStateType.wifi;
};

// at the start the system may not know yet: that is no loss
export const onNetworkChange: Phone["onNetworkChange"] = (listener) =>
  NetInfo.addEventListener(({ type }) => listener(type !== NetInfoStateType.none));
