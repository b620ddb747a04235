// Spare: no road has asked for this so far.
import { HttpHelper } from "../base/cloud/HttpHelper";
import { path } from "../base/cloud/path";

/** Removes the device's binding in the cloud by force. */
export const initializeDevice = (productKey: string, deviceName: string) =>
  HttpHelper.BASEDELETE(path`/v3/devices/force/${productKey}/${deviceName}`);
