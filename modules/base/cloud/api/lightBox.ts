import { HttpHelper } from "../HttpHelper";
import type { Id } from "../records";
import * as Urls from "../Urls";

// Ready-made lighting for a room. The stores of the light box know the records inside these answers.

/** A scheme as it fits the user's devices, space by space. */
export interface SchemeConfig<Space = unknown, Picture = unknown> {
  spaceVos?: Space[];
  sceneName?: string;
  icon?: string;
  iconId?: Id;
  effectPictures?: Picture[];
}

/** A dynamic light effect, new or edited: the other of the two ids is null. */
export interface LightEffectBody {
  largeScreenIotId: string;
  lightGroupTemplateSource: string;
  lightGroupTemplateId: Id;
  lightEffectTemplateId: Id | null;
  lightEffectId: Id | null;
  lightEffectName: string;
  deviceFunctions: unknown[];
}

export const getLightBox = <Catalogue>() => HttpHelper.BASEGET<Catalogue>(Urls.GETLIGHTBOX());

export const getLightBoxBanner = () =>
  HttpHelper.BASEGET<{ url: string; title: string; desc: string }[]>(Urls.GETBANNERS());

export const getLightBoxDetail = <Scheme extends { involveProducts?: { necessary?: boolean }[] }>(schemeId: Id) =>
  HttpHelper.BASEGET<Scheme>(Urls.GETLIGHTBOXDETAIL(schemeId));

/** The user's devices that fit a place in a scheme; light groups and bus controllers stand in the first room. */
export const getLightBoxDevice = <Room>(virtualDeviceType: string) =>
  HttpHelper.BASEGET<{ roomDevices?: Room[] }>(Urls.GETLIGHTBOXDEVICE(virtualDeviceType));

export const getLightBoxConfig = <Config extends SchemeConfig>(schemeId: Id) =>
  HttpHelper.BASEGET<Config>(Urls.GETLIGHTBOXDCONFIG(schemeId));

export const getLightBoxConfigByScene = <Config extends SchemeConfig>(templateSceneId: Id, sceneId: Id) =>
  HttpHelper.BASEGET<Config & { userSceneVo?: { name: string; icon: string; iconId: Id } }>(
    Urls.GETLIGHTBOXDCONFIGBYSCENE(templateSceneId, sceneId),
  );

export const getSpacesConfig = <Config extends SchemeConfig>(
  sceneId: Id,
  query: { lightGroupTemplateSource: string; lightGroupTemplateId: Id; largeScreenIotId: string },
) => HttpHelper.BASEGET<Config>(Urls.GETSPACECONFIG(sceneId), query);

export const getEffectDetail = <Config extends SchemeConfig>(effectId: Id) =>
  HttpHelper.BASEGET<Config>(Urls.GET_LIGHT_EFFECT_DETAIL(effectId));

export const saveAndCreate = (body: LightEffectBody) => HttpHelper.BASEPUT(Urls.SAVEANDCREATE(), body);
export const saveLightEffect = (body: object) => HttpHelper.BASEPUT(Urls.SAVELIGHTEFFECT(), body);
export const deleteLightEffect = (effectId: Id) => HttpHelper.BASEDELETE(Urls.DELETELIGHTEFFECT(effectId));
