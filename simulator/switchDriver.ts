import type { BundleName } from "../modules/base/constant/bundleNames";
import { startPhone } from "./driver";
import type { Device } from "./home/Device";
import { sceneKeysOf } from "./home/SceneKeys";

/** A phone that shows the panel of a scene switch, and has had the time to link to one that is offline. */
export async function startAtSwitch(name: string, prepare: (device: Device) => unknown = () => {}) {
  const phone = await startPhone({ home: (home) => void prepare(home.device(name)) });
  const device = phone.home.device(name);
  const { bundle, globalProductId } = device.product;
  const valueOf = (lamp: string, property = "PowerSwitch") => phone.home.device(lamp).properties.get(property);
  await phone.open(bundle as BundleName, { iotId: device.iotId, globalProductId });
  await phone.pass(1000);
  return { phone, device, keys: sceneKeysOf(device), tap: phone.tapSlowly, valueOf };
}

/** The two transports to a mains switch: the phone links to one that the cloud doesn't reach. */
export const TRANSPORTS = {
  cloud: () => {},
  mesh: (device: Device) => (device.online = false),
};
