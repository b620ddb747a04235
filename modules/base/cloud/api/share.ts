import { HttpHelper } from "../HttpHelper";
import { path } from "../path";

/** Tells the product's own cloud what has become of a device's share on the IoT platform. */
export const saveShareStatus = (
  iotId: string,
  body: { statusCode: number; batchId: string; identityId?: string; userPhoneNo?: string },
) => HttpHelper.BASEPOST(path`/living/v1/share/${iotId}`, body);
