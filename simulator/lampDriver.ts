import { startPhone } from "./driver";
import type { Device } from "./home/Device";

export type Options = NonNullable<Parameters<typeof startPhone>[0]>;

/** A phone that shows the panel of a lamp. */
export const openLamp = async (name: string, options?: Options) => {
  const phone = await startPhone(options);
  const lamp = phone.home.device(name);
  const written = () => phone.requests("PUT /v1/dc/setDeviceProperty/:iotId").flatMap(({ body }) => body as object[]);
  await phone.open("mine"); // the first bundle never closes
  await phone.open(lamp.product.bundle as "RGBLamp", { iotId: lamp.iotId });
  return { phone, lamp, written };
};
/** Only the phone's own mesh gets there. */
export const offline = (name: string): Options => ({ home: (home) => void (home.device(name).online = false) });
export const on = (name: string, properties = {}): Options => ({
  home: (home) => void home.device(name).properties.merge({ PowerSwitch: 1, ...properties }),
});
export const light = (lamp: Device, ...identifiers: string[]) => identifiers.map((one) => lamp.properties.get(one));
