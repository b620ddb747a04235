import type { SceneRecord } from "../modules/base/cloud/records";
import type { Item } from "../modules/Scene/model/items";
import { startPhone } from "./driver";
import type { Home } from "./home/Home";
import type { SceneOptions } from "./home/Scene";
import { lit, mainElement } from "./home/sceneItems";

export const DEVICES = "GET /v6/scenes/device";
export const MODEL = "GET /v3/scenes/new/thing/tsl";
export const WRITE = "PUT /v1/dc/setDeviceProperty/:iotId";

type TestPhone = Awaited<ReturnType<typeof startPhone>>;

function pickerOf(phone: TestPhone) {
  const openPicker = async () => {
    await phone.tap(phone.sees("继续添加") ? "继续添加" : "添加设备");
    await phone.pass(300);
  };
  const showRoom = async (room: string) => {
    await phone.nth(0).tap(room);
    await phone.pass(500);
  };
  return { openPicker, showRoom };
}

/** A phone with the editor of a new manual scene in front, and the ways to its devices and their values. */
export async function startAtNewScene(home?: (home: Home) => void) {
  const phone = await startPhone({ home });
  await phone.open("Scene", { firstPage: "CreatManualScenePage" });
  const { openPicker, showRoom } = pickerOf(phone);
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

/** An element by the name of its device. */
export type Named = (name: string, elementId?: string) => ReturnType<typeof mainElement>;

export const namedIn =
  (home: Home): Named =>
  (name, elementId) => ({ ...mainElement(home.device(name)), ...(elementId && { elementId }) });

/** The host never closes its last bundle: a small one stands in for the app, below the editor. */
export async function startInApp() {
  const phone = await startPhone();
  await phone.open("family");
  return phone;
}

/** A phone whose home has just one scene, and the way to that scene's editor. */
export async function startWithScene(content: (named: Named) => Partial<SceneOptions>) {
  const phone = await startInApp();
  for (const scene of phone.home.scenes.slice()) phone.home.removeScene(scene);
  const scene = phone.home.addScene({ name: "测试", icon: "home", ...content(namedIn(phone.home)) });
  const firstPage = scene.mode === 3 ? "CreatAutoScenePage" : "CreatManualScenePage";
  return { phone, scene, edit: () => phone.open("Scene", { firstPage, sceneId: scene.id }) };
}

/** The bodies of all saves, the first ones or the later ones. */
export const savesOf = (phone: TestPhone, kind: "save" | "update") =>
  phone.requests(`POST /v2/scenes/new/${kind}`).map(({ body }) => body as SceneRecord);

/** Opens the picker, taps each device in its room, and stays there. */
export async function tickDevices(phone: TestPhone, ...names: string[]): Promise<void> {
  const { openPicker, showRoom } = pickerOf(phone);
  await openPicker();
  for (const name of names) {
    await showRoom(phone.home.room(phone.home.device(name).element().roomId).name);
    await phone.tap(name);
  }
}

/** A scene that lights the living room's lamp, by hand or on these conditions. */
export const oneLamp = (named: Named) => ({ actions: lit(named("客厅灯"), 300) });
export const automation =
  (conditions: (named: Named) => Item[]) =>
  (named: Named): Partial<SceneOptions> => ({
    ...oneLamp(named),
    mode: 3,
    conditions: conditions(named),
  });

/** The condition that a device holds what this action sets. */
export const when = ({ params: { propertyValue, ...params } }: Item): Item => ({
  uri: "c_device",
  params: { ...params, compareType: "==", compareValue: propertyValue },
});
