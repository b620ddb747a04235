import { batchQueryDevices } from "../cloud/api/device";
import { isSuccess } from "../host/reply";
import { FyPlugin } from "../plugin/FyPlugin";
import { attempt, refuse } from "../util/Outcome";

/** The longest wait for the product's own cloud. */
const WAIT_MS = 3000;

/**
 * Takes a device off the user's account on the IoT platform, and asks the product's own cloud every `everyMs` whether it
 * has heard of it. Answers whether the cloud has dropped the device within 3 s; it is unbound either way. Fails when the
 * platform refuses.
 */
export async function unbindOnPlatform(iotId: string, everyMs: number): Promise<boolean> {
  const reply = await FyPlugin.unALBBbindDevice(iotId);
  if (!isSuccess(reply)) refuse(reply);
  return new Promise((resolve) => {
    const end = (isGone: boolean) => {
      clearTimeout(limit);
      clearInterval(asking);
      resolve(isGone);
    };
    const limit = setTimeout(() => end(false), WAIT_MS);
    const asking = setInterval(() => void getDeleteStatus(iotId).then((isGone) => isGone && end(true)), everyMs);
  });
}

/** Whether the cloud says that it no longer has the device. */
async function getDeleteStatus(iotId: string): Promise<boolean> {
  const { value } = await attempt(() => batchQueryDevices([iotId]));
  return Array.isArray(value?.result) && value.result.length === 0;
}
