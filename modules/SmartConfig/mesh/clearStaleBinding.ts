import type { Id } from "../../base/cloud/records";
import { isSuccess } from "../../base/host/reply";
import { MeshPlugin } from "../../base/plugin/MeshPlugin";
import { deleteHistory, getHistory } from "../cloud";

/** The value of `RecoveryMode` that makes a device forget its configuration. */
const FORGET = 4;

/** A device that can't say counts as holding one. */
async function holdsConfiguration(deviceName: string): Promise<boolean> {
  const answer = await MeshPlugin.existUserConfig(deviceName);
  return !isSuccess(answer) || answer.result?.exist === 1;
}

/**
 * Before a device is bound, its earlier life must end: the configuration that somebody else left in it, or the user's own
 * binding in the cloud of which the device itself knows nothing any more. Fails when a step does.
 */
export async function clearStaleBinding(productId: Id, deviceName: string): Promise<void> {
  const isConfigured = await holdsConfiguration(deviceName);
  const { result } = await getHistory(productId, deviceName, { sessionId: isConfigured ? 1 : 0 });
  const isMine = result?.belongCurrentUser ?? false;
  if (isConfigured && !isMine) await MeshPlugin.setDeviceProperties(deviceName, { RecoveryMode: FORGET });
  if (!isConfigured && isMine) await deleteHistory(productId, deviceName);
}
