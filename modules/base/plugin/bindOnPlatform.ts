import { isSuccess } from "../host/reply";
import { FyPlugin } from "./FyPlugin";

/**
 * Binds a device of the IoT platform to the user's account there. It has failed unless the answer has an `iotId`;
 * `message` may say why.
 */
export async function bindOnPlatform(
  productKey: string,
  deviceName: string,
  token: string,
): Promise<{ code: number | string; message?: string; iotId?: string }> {
  const answer = await FyPlugin.bindALBBDevice(productKey, deviceName, token);
  const { code, message, data, result } = answer;
  return { code, message, iotId: isSuccess(answer) ? data?.iotId || result?.iotId : "" };
}
