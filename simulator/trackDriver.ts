import { CARD } from "../modules/QvKelvo/loops/CardLayout";
import { startPhone } from "./driver";
import { type Bus, busOf } from "./home/Bus";
import type { Device } from "./home/Device";

/** Only the phone's mesh reaches it. */
export const HALL = "走廊轨道灯";

/** A phone that shows the panel of a track-light controller, and has had the time to link to one that is offline. */
export async function startAtTrack(name = "客厅轨道灯", prepare: (bus: Bus, device: Device) => unknown = () => {}) {
  const phone = await startPhone({ home: (home) => void prepare(busOf(home.device(name)), home.device(name)) });
  const device = phone.home.device(name);
  const show = async ({ iotId }: Device) => {
    await phone.open("QvKelvo", { iotId, elementIdentifier: "PowerSwitch_1" });
    await phone.pass(1000);
  };
  /** Holds a light, and moves it down to each of these distances in turn, counted in rows. */
  const carry = async (light: string, ...rows: number[]) => {
    const finger = await phone.touch(light);
    await phone.pass(500);
    for (const row of rows) {
      await finger.move({ x: 0, y: row * CARD.row });
      await phone.pass(100);
    }
    return finger;
  };
  const drag = async (light: string, ...rows: number[]) => {
    await (await carry(light, ...rows)).lift();
    await phone.pass(1000);
  };
  /** The titles of the cards. */
  const cards = () => phone.texts.flatMap((text, i, all) => (/^\(\d+\)$/.test(text) ? all[i - 1] + text : []));
  await phone.open("mine"); // the first bundle never closes
  await show(device);
  return { phone, device, bus: busOf(device), show, tap: phone.tapSlowly, carry, drag, cards };
}
