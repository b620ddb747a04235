import type { Item } from "../modules/Scene/model/items";
import { startPhone } from "./driver";
import type { Home } from "./home/Home";

export const DEVICES = "GET /v6/scenes/device";
export const MODEL = "GET /v3/scenes/new/thing/tsl";
export const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";

/** A phone with the editor of a new manual scene in front, and the ways to its devices and their values. */
export async function startAtNewScene(home?: (home: Home) => void) {
  const phone = await startPhone({ home });
  await phone.open("Scene", { firstPage: "CreatManualScenePage" });
  const openPicker = async () => {
    await phone.tap(phone.sees("继续添加") ? "继续添加" : "添加设备");
    await phone.pass(300);
  };
  const showRoom = async (room: string) => {
    await phone.nth(0).tap(room);
    await phone.pass(500);
  };
  /** Ticks devices of one room. */
  const add = async (room: string, ...names: string[]) => {
    await openPicker();
    await showRoom(room);
    for (const name of names) await phone.tap(name);
    await phone.tap("确认");
  };
  /** Opens the sheet of a card; they are counted from 0. */
  const edit = (card = 0) => phone.nth(card).tap("动作");
  const writes = () =>
    phone.requests(WRITE).map(({ body }) => {
      const list = body as { identifier: string; value: unknown }[];
      return Object.fromEntries(list.map(({ identifier, value }) => [identifier, value]));
    });
  /** Saves, and answers the scene as the cloud keeps it. */
  const save = async () => {
    await phone.tap("保存");
    return phone.home.scenes[0]!;
  };
  return { phone, openPicker, showRoom, add, edit, writes, save };
}

export const valuesOf = (items: Item[]) =>
  items.map(({ params }) => [params.propertyName ?? params.identifier, params.propertyValue ?? params.compareValue]);
