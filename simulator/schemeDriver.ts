import type { SchemeConfig, VirtualDeviceAction } from "../modules/base/cloud/api/lightBox";
import type { SchemeParams } from "../modules/kit/lightBox/config/LightBoxConfigStore";
import { slotDevice } from "./cloud/slotDevices";
import { startPhone } from "./driver";
import { namedIn, savesOf } from "./sceneDriver";

export const MATCH = "GET /v1/lightbox/schemes/:schemeId/spaces";

export const thingValues = (values: Record<string, number>) =>
  Object.entries(values).map(([identifier, value]) => ({ identifier, name: identifier, value }));

/** A phone on the Scene tab, and the ways to the configuration of a scheme. */
export async function startAtSchemes() {
  const phone = await startPhone();
  await phone.open("main");
  await phone.tap("场景");
  await phone.tap("自定义");
  const configure = (params: SchemeParams = { templateSceneId: "template-1" }) =>
    phone.navigate("LightBoxConfigPage", params);
  const device = (name: string, elementId?: string) => slotDevice(namedIn(phone.home)(name, elementId));
  /** One space whose slots are called "灯位1", "灯位2" and so on. They take lamps, and hold "客厅灯" if not told otherwise. */
  const schemeOf = (...slots: Partial<VirtualDeviceAction>[]): SchemeConfig => {
    const virtualDeviceActions = slots.map((slot, i) => ({
      virtualDeviceId: `slot-${i + 1}`,
      virtualDeviceName: `灯位${i + 1}`,
      virtualDeviceType: "light",
      deviceThingProperties: thingValues({ PowerSwitch: 1 }),
      slotDevices: [device("客厅灯")],
      ...slot,
    }));
    return { sceneName: "测试", icon: "cover", spaceVos: [{ spaceId: 1, spaceName: "空间", virtualDeviceActions }] };
  };
  const configureSlots = (...slots: Partial<VirtualDeviceAction>[]) => {
    phone.answer(MATCH, { code: 200, result: schemeOf(...slots) });
    return configure();
  };
  /** Saves a new scene, and answers its actions: device, property and value. */
  const save = async () => {
    await phone.tap("保存");
    const { actions } = savesOf(phone, "save").at(-1)!;
    return actions.map(({ params }) => [params.purposeName, params.propertyName, params.propertyValue]);
  };
  return { phone, configure, device, schemeOf, configureSlots, save };
}
