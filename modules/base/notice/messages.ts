import type { FyProvisionMessage } from "../host/messages";
import type { NativeEvent } from "../host/types";

// What the hubs give to stores: the host's messages as they come, and the two below.
export type * from "../host/messages";

/** `online` says in the program's words what the push gives as 1 or 3. */
export interface MqttStatusReport {
  productKey: string;
  deviceName: string;
  iotId: string;
  online: "ONLINE" | "OFFLINE";
}

export type FyProvisionEvent = NativeEvent<FyProvisionMessage | undefined>;
