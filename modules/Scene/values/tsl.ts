import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import type { Id } from "../../base/cloud/records";
import type { FlowType } from "../model/constants";
import type { Value } from "../model/items";

/** A value that can be chosen. */
export interface TslOption {
  name?: string;
  value?: Value;
  dataType?: string;
  /** Of an event: the field of it that has this value. */
  identifier?: string;
}

export interface LightModeOption extends TslOption {
  selectedIcon?: string;
  unselectIcon?: string;
  /** Percent. */
  BrightValue?: number | string;
  /** Kelvin. */
  ColorTemperature?: number | string;
}

/** A property or an event. */
export interface TslProperty {
  identifier: string;
  name?: string;
  dataType?: string;
  productId?: Id;
  specifiedIdentifier?: string;
  /** Numbers may come as texts. `ui_min` and `ui_max` are the kelvin limits of a colour temperature. */
  dataSpecs?: Partial<Record<"min" | "max" | "step" | "ui_min" | "ui_max", number | string>> & {
    dataType?: string;
    unit?: string;
    unitName?: string;
  };
  dataSpecsList?: LightModeOption[];
}

/** The thing model of one element. */
export interface SceneTslResult {
  simplifyAbility?: { identifier?: string; name?: string }[];
  abilityTsl?: { properties?: TslProperty[]; events?: TslProperty[] };
}

export const getDevicePropertyList = (iotId: string, flowType: FlowType, productId?: Id, specifiedIdentifier = "") =>
  HttpHelper.BASEGET<SceneTslResult>(path`/v3/scenes/new/thing/tsl`, {
    flowType,
    productId,
    specifiedIdentifier,
    sceneType: 1,
    iotId,
  });
