import type { ThingValue } from "../../host/types";
import { HttpHelper } from "../HttpHelper";
import type { ElementRef, Id } from "../records";
import * as Urls from "../Urls";

// Ready-made lighting. A scheme has spaces, a space has slots, and the user's own devices fill the slots.

export interface LightBoxScheme {
  id: Id;
  name?: string;
  desc?: string;
  coverImage?: string;
  largeCoverImage?: string;
  /** Of its card. */
  backgroundColor?: string;
  /** Names of rooms. */
  spaces?: string[];
  surfaceArea?: string;
  /** One of `SCENETYPE`. */
  sceneType?: number;
}

export interface LightBoxSchemeGroup {
  secondarySubject?: string;
  desc?: string;
  /** Without any, the group isn't shown, whatever it lists. */
  sceneCount?: number;
  boxSceneBasicVos?: LightBoxScheme[];
}

export interface LightBoxSubject {
  firstSubject?: string;
  boxSubjectVos?: LightBoxSchemeGroup[];
}

export interface LightBoxBanner {
  url?: string;
  title?: string;
  desc?: string;
}

export interface InvolveProduct {
  productName?: string;
  productImage?: string;
  count?: number;
  necessary?: boolean | number;
}

export interface LightBoxSchemeDetail {
  name?: string;
  downloadNum?: number;
  spaces?: string[];
  involveProducts?: InvolveProduct[];
}

/** A device, or one element of it, in a slot or in the list of those that fit one. */
export interface SlotDevice extends ElementRef {
  deviceName: string;
  productKey?: string;
  productId?: Id;
  nickName?: string;
  purposeImage?: string;
  roomId?: Id;
  roomName?: string;
  hasSearchButton?: boolean;
  /** The write that makes it show itself. */
  searchProperty?: { identifier: string; value: ThingValue };
  /** A track-light controller, or one of its loops. */
  kelvoFlag?: boolean;
  /** A key of a wall switch. */
  switchFlag?: boolean;
  lightGroup?: boolean;
  groupAddress?: string;
  lightGroupFlag?: boolean;
  /** The lamps of a group, the loops of a controller. */
  boxLightMembers?: SlotDevice[];
}

export interface SlotDeviceRoom {
  roomName: string;
  roomId: number;
  lightGroups?: SlotDevice[];
  kelvo?: SlotDevice[];
  devices?: SlotDevice[];
}

export interface ThingPropertyValue {
  identifier: string;
  name?: string;
  /** On the device's scale; but `ColorTemperature` is kelvin inside a segment. */
  value?: number;
  dataType?: string;
  desc?: string;
}

/** A segment of a light effect. Times are seconds from the effect's start. */
export interface LightEffectFunction {
  functionName?: string;
  functionDesc?: string;
  startTime?: number;
  endTime?: number;
  deviceThingProperties?: ThingPropertyValue[];
}

/** A slot. It has values in a static scheme, and segments in a dynamic one. */
export interface VirtualDeviceAction {
  virtualDeviceId: Id;
  virtualDeviceName?: string;
  virtualDeviceType: string;
  deviceThingProperties?: ThingPropertyValue[];
  deviceFunctions?: LightEffectFunction[];
  slotDevices?: SlotDevice[];
}

export interface LightBoxSpace {
  spaceId: Id;
  spaceName?: string;
  virtualDeviceActions?: VirtualDeviceAction[];
}

/** A scheme as it fits the user's devices, space by space. */
export interface SchemeConfig {
  spaceVos?: LightBoxSpace[];
  sceneName?: string;
  icon?: string;
  iconId?: Id;
  /** Of a saved scene, in place of the three above. */
  userSceneVo?: { name?: string; icon?: string; iconId?: Id };
  effectPictures?: string[];
}

/** Which screen plays a light effect, and on which lamps. An edit may leave it out. */
export interface EffectStage {
  largeScreenIotId?: string;
  lightGroupTemplateSource?: string;
  lightGroupTemplateId?: Id;
}

/** A dynamic light effect, new or edited: the other of the two ids is null. */
export interface LightEffectBody extends EffectStage {
  lightEffectTemplateId: Id | null;
  lightEffectName: string;
  deviceFunctions: VirtualDeviceAction[];
  lightEffectId: Id | null;
}

export const getLightBox = () => HttpHelper.BASEGET<LightBoxSubject[]>(Urls.GETLIGHTBOX());
export const getLightBoxBanner = () => HttpHelper.BASEGET<LightBoxBanner[]>(Urls.GETBANNERS());

export const getLightBoxDetail = (schemeId: Id) =>
  HttpHelper.BASEGET<LightBoxSchemeDetail | null>(Urls.GETLIGHTBOXDETAIL(schemeId));

/** The user's devices that fit a slot; light groups and bus controllers stand in the first room. */
export const getLightBoxDevice = (virtualDeviceType: string) =>
  HttpHelper.BASEGET<{ roomDevices?: SlotDeviceRoom[] }>(Urls.GETLIGHTBOXDEVICE(virtualDeviceType));

/** The cloud fills the slots with the devices of the current home. */
export const getLightBoxConfig = (schemeId: Id) => HttpHelper.BASEGET<SchemeConfig>(Urls.GETLIGHTBOXDCONFIG(schemeId));

export const getLightBoxConfigByScene = (templateSceneId: Id, sceneId: Id) =>
  HttpHelper.BASEGET<SchemeConfig>(Urls.GETLIGHTBOXDCONFIGBYSCENE(templateSceneId, sceneId));

export const getSpacesConfig = (sceneId: Id, stage: EffectStage) =>
  HttpHelper.BASEGET<SchemeConfig>(Urls.GETSPACECONFIG(sceneId), { ...stage });

export const getEffectDetail = (effectId: Id) =>
  HttpHelper.BASEGET<SchemeConfig>(Urls.GET_LIGHT_EFFECT_DETAIL(effectId));

export const saveAndCreate = (body: LightEffectBody) => HttpHelper.BASEPUT(Urls.SAVEANDCREATE(), body);
export const saveLightEffect = (body: object) => HttpHelper.BASEPUT(Urls.SAVELIGHTEFFECT(), body);
export const deleteLightEffect = (effectId: Id) => HttpHelper.BASEDELETE(Urls.DELETELIGHTEFFECT(effectId));
