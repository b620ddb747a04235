import { setDeviceProperties } from "../../base/cloud/api/device";
import { runAction } from "../../base/dialog/runAction";
import type { Findable } from "./records";

/** Makes a device show itself, always through the cloud: the gateway is online while its screen is set. */
export function findDevice({ iotId, thingProperty }: Findable): void {
  if (!iotId || !thingProperty?.name) return;
  const { name, value } = thingProperty;
  void runAction({ key: `findDevice ${iotId} ${name}` }, () => setDeviceProperties(iotId, { [name]: value }));
}
