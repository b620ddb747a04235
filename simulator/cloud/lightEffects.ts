/*
 * Fits schemes that move to a lamp group template of the home, and saves them as scenes that carry
 * an effect. The effect keeps the template's id, the screen's id and the slots, but the lamps of a
 * slot are looked up in the template again for each answer. Saving makes a new scene or edits an
 * existing one, depending on whether lightEffectId is given.
 */
import type { LightEffectBody, SchemeConfig, VirtualDeviceAction } from "../../modules/base/cloud/api/lightBox";
import { SCENETYPE } from "../../modules/base/constant/light";
import type { Home } from "../home/Home";
import { effectSlots, type LightEffect } from "../home/lightBox/LightEffect";
import { iconOf } from "../home/lightBox/schemes";
import { type Template, templateOf } from "../home/LightTemplates";
import type { Scene } from "../home/Scene";
import { type Area, Refusal } from "./area";
import { picturesOf, schemeOf } from "./lightBox";
import { editable, sceneOf } from "./scenes";
import { slotDevice } from "./slotDevices";

function knownTemplate(home: Home, id: unknown): Template {
  const template = home.templates.find(id);
  if (!template) throw new Refusal(404, "灯组模板不存在");
  return template;
}

/**
 * Only a gateway of this home is accepted as the screen. A missing id finds none and is refused as
 * well.
 */
function knownScreen({ gateways }: Home, iotId: string | undefined): string {
  const screen = gateways.find((gateway) => gateway.iotId === iotId);
  if (!screen) throw new Refusal(404, "中控大屏不存在");
  return screen.iotId;
}

function effectOf({ effect }: Scene): LightEffect {
  if (!effect) throw new Refusal(404, "光效不存在");
  return effect;
}

/** The template's room, with the lamps that its groups have now. */
function spacesOf(home: Home, { id, space }: Template, slots: VirtualDeviceAction[]): SchemeConfig["spaceVos"] {
  // Any slotDevices in the stored slot are overwritten with the present members. If the template
  // no longer has the slot's device, the field is undefined. The template itself must exist, which
  // both callers make sure of through knownTemplate.
  const virtualDeviceActions = slots.map((slot) => ({
    ...slot,
    slotDevices: templateOf(home, id)!
      .find((device) => device.id === slot.virtualDeviceId)
      ?.members.map(slotDevice),
  }));
  return [{ spaceId: space.id, spaceName: space.name, virtualDeviceActions }];
}

function save(body: LightEffectBody, home: Home): void {
  const { lightEffectId, lightEffectTemplateId, lightGroupTemplateId, largeScreenIotId, lightEffectName: name } = body;
  if (!name?.trim()) throw new Refusal(400, "光效名称不能为空");
  // Null and undefined both mean a new effect. A given id must lead to a scene, and the next line
  // refuses one that has no effect.
  const scene = lightEffectId == null ? undefined : sceneOf({ params: { sceneId: `${lightEffectId}` } }, home);
  const before = scene && effectOf(scene);
  // Built in full before anything is changed, so a refused template or screen leaves the scene as
  // it was. An edit that names no template or screen falls back on the saved ones; a new effect
  // has no such fallback and must name both.
  const effect = {
    templateId: knownTemplate(home, lightGroupTemplateId ?? before?.templateId).id,
    largeScreenIotId: before && !largeScreenIotId ? before.largeScreenIotId : knownScreen(home, largeScreenIotId),
    slots: body.deviceFunctions,
  };
  if (scene) {
    scene.take({ name, icon: scene.icon });
    // The effect object is changed in place, so the scene goes on holding the same one.
    Object.assign(before!, effect);
    return;
  }
  // Only a new effect needs a scheme, for its icon and templateSceneId. An edit may therefore send
  // null for lightEffectTemplateId.
  const scheme = schemeOf(`${lightEffectTemplateId}`);
  home.addScene({ name, icon: iconOf(scheme), templateSceneId: scheme.id, lightEffect: SCENETYPE.TRENDS, effect });
}

/** Schemes that move, fitted to a template and saved. They are listed, run and deleted with the scenes. */
export const lightEffects: Area = {
  "GET /v1/lightbox/dynamic/:schemeId/spaces": ({ params, query }, { home }): SchemeConfig => {
    const [scheme, template] = [schemeOf(params.schemeId), knownTemplate(home, query.lightGroupTemplateId)];
    // Called only for its refusal: the screen has to exist already when the scheme is fitted,
    // though the answer does not mention it.
    knownScreen(home, query.largeScreenIotId);
    const spaceVos = spacesOf(home, template, effectSlots(scheme, home, template.id));
    return { spaceVos, sceneName: scheme.name, effectPictures: picturesOf(scheme) };
  },
  "GET /v1/lightEffect/:sceneId": (request, { home }): SchemeConfig => {
    const scene = sceneOf(request, home);
    // The slots come from the saved effect, not from the scheme, so edited values and left-out
    // slots show as they were saved.
    const { templateId, slots } = effectOf(scene);
    const spaceVos = spacesOf(home, knownTemplate(home, templateId), slots);
    return { spaceVos, sceneName: scene.name, effectPictures: picturesOf(schemeOf(scene.templateSceneId)) };
  },
  "PUT /v2/lightEffect": ({ body }, { home }) => save(body as LightEffectBody, editable(home)),
};
