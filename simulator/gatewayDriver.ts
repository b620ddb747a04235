import type { BundleName } from "../modules/base/constant/bundleNames";
import { startPhone } from "./driver";
import type { Device } from "./home/Device";

/** A phone that shows the panel of a gateway, and has had the time to link to one that is offline. */
export async function startAtGateway(name: string, prepare: (gateway: Device) => unknown = () => {}) {
  const phone = await startPhone({ home: (home) => void prepare(home.device(name)) });
  const gateway = phone.home.device(name);
  const show = async ({ iotId, product: { bundle, globalProductId } }: Device) => {
    await phone.open(bundle as BundleName, { iotId, globalProductId });
    await phone.pass(1000);
  };
  await phone.open("mine"); // the first bundle never closes
  await show(gateway);
  return { phone, gateway, show, tap: phone.tapSlowly };
}
