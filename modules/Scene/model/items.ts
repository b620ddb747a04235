import { cloneDeep } from "es-toolkit/object/cloneDeep";
import { listOf, recordOf } from "../../base/cloud/answers";
import type { Id, SceneItem } from "../../base/cloud/records";
import { WEEK } from "../../base/util/days";

export type Value = string | number | boolean;

/** What a device's entry in the list and its items have in common. */
export type DeviceFields = {
  iotId?: string;
  deviceName?: string;
  productKey?: string;
  nickName?: string;
  /** Name and picture of the element. They are only shown, and never tell devices apart. */
  purposeName?: string;
  purposeImageUrl?: string;
  roomId?: Id;
  roomName?: string;
  /** Names the element when its thing model is asked for. */
  specifiedIdentifier?: string;
  elementId?: string;
  speFlag?: number | string;
  productFlag?: number | string;
  hasSearchBtn?: boolean;
  /** The write that makes the device show itself. */
  searchProperty?: { identifier?: string; value?: Value };
  /** A light group may have no `iotId`. */
  lightGroupId?: Id;
  delete?: boolean;
};

/** Days are 1 for Monday to 7; `type` is "custom", "workdays" or "holidays". */
export type TriggerDate = { weekDays?: number[]; triggerTime?: string; type?: string };

/** The fields that the editor knows. An item may have any others, and keeps them. */
export type ItemParams = DeviceFields & {
  propertyName?: string;
  /** Of an action. */
  propertyValue?: Value;
  /** Of a condition. */
  compareValue?: Value;
  compareType?: string;
  dataType?: string;
  /** The name of the property, then the text of the value. */
  description?: string;
  showValue?: Value;
  /** The product, under three names. */
  pId?: Id;
  pid?: Id;
  productId?: Id;
  /** Of an event: `realIdentifier` is the event, `identifier` the field of it that is compared. */
  identifier?: string;
  realIdentifier?: string;

  /** Of a scene from the light box: the slot that the device fills. */
  virtualDeviceId?: Id;

  sceneId?: Id;
  minutes?: Value;
  seconds?: Value;

  type?: string;
  triggerDate?: TriggerDate;
  beginDate?: string;
  endDate?: string;
  repeat?: number[];
  format?: string;
  timezoneID?: string;
};

/** A condition or an action. It is replaced, never changed. */
export type Item = { readonly uri: SceneItem["uri"]; readonly params: Readonly<ItemParams> };

const TEMPLATES = {
  c_time: { type: "", triggerDate: { weekDays: [], triggerTime: "", type: "" } },
  c_timeRange: {
    beginDate: "00:00",
    endDate: "23:59",
    repeat: [...WEEK],
    format: "HH:mm",
    timezoneID: "Asia/Shanghai",
  },
  c_device: { compareValue: "", compareType: "==", iotId: "", propertyName: "", pId: "", description: "" },
  c_event: { iotId: "", identifier: "", compareValue: 0, description: "" },
  a_device: { dataType: "", propertyValue: "", iotId: "", propertyName: "", pId: "", description: "" },
} satisfies Partial<Record<Item["uri"], ItemParams>>;

/** The template of its kind under the given fields. It shares nothing with the template, nor with another item. */
export const newItem = (uri: keyof typeof TEMPLATES, params: ItemParams): Item => ({
  uri,
  params: cloneDeep({ ...TEMPLATES[uri], ...params }),
});

/** Reads the items of an answer. */
export const itemsOf = (items: readonly Item[] | null | undefined): Item[] =>
  listOf(items).map((item) => ({ ...recordOf(item), params: recordOf(item.params ?? {}) }));

/** A condition that a device fulfils. */
export const isDeviceCondition = ({ uri }: Item) => uri === "c_device" || uri === "c_event";
export const isTimer = ({ uri }: Item) => uri === "c_time";
export const isTimeRange = ({ uri }: Item) => uri === "c_timeRange";

export const valueOf = ({ uri, params }: Item): Value | undefined =>
  uri === "a_device" ? params.propertyValue : params.compareValue;

/** Nothing where the item is missing, or its value is no number. */
export const numberOf = (item?: Item): number | undefined => parseNumber(item && valueOf(item));

/** Numbers of the cloud may come as texts. */
export function parseNumber(field: unknown): number | undefined {
  const number = Number.parseFloat(textOf(field));
  return Number.isFinite(number) ? number : undefined;
}

export const productOf = ({ productId, pid, pId }: ItemParams): Id | undefined => productId || pid || pId;

/** A field of the cloud as it can be shown: empty where it is missing. */
export const textOf = (field: unknown): string =>
  typeof field === "string" || Number.isFinite(field) ? `${field as string | number}` : "";
