import type { ValueOf } from "../../base/constant/ValueOf";

/** The `mode` of a scene. One of a device is kept by a switch, and edited in that switch's panel. */
export const SCENE_TYPE = { MANUAL: 1, DEVICE: 2, AUTO: 3, LIGHT: 4 } as const;

export const SCENE_TYPE_LIST = [
  { name: "Manual", value: SCENE_TYPE.MANUAL },
  { name: "Auto", value: SCENE_TYPE.AUTO },
  { name: "Light", value: SCENE_TYPE.LIGHT },
] as const;

/** The kind of a scene as the device list wants it. */
export const sceneTypeName = (mode: number): string | undefined =>
  SCENE_TYPE_LIST.find(({ value }) => value === mode)?.name;

/** The first is that of a new scene. */
export const SCENE_RULE = [
  { text: "满足所有条件才执行", value: 1, showText: "满足全部条件" },
  { text: "满足任一条件即可执行", value: 2, showText: "满足任一条件" },
] as const;

/** What a device is chosen for. */
export const FLOWTYPE = { CONDITION: 1, ACTION: 2 } as const;
export type FlowType = ValueOf<typeof FLOWTYPE>;

// `speFlag` and `productFlag` come as numbers or as texts: ask `kindOf`.

/** Values of `speFlag`. */
export const PROPERTYPAGEUI = { DEFAULT: 1, LIGHTUI: 2 } as const;
/** Values of `productFlag`, like the next. */
export const PRODUCTFLAG = { DEFAULT: 0, RGB: 1, SHEER_CURTAIN: 5 } as const;
/** Not the `unitType` of a unit's own record, which counts from "0". */
export const AIRCONDITIONTYPE = { ORDINARY: "2", NEWWIND: "3", UNDERFLOORHEATING: "4" } as const;

export const PRODUCT_ID = { CAMERA: 128, TRACK_LIGHT: 181 } as const;

export const DATATYPE = { INT: "INT", ENUM: "ENUM", BOOL: "BOOL" } as const;

/** An identifier that contains it names an event, not a property. */
export const EVENTIDENTIFIER = "Events";

// Properties. On a device of several elements they end in "_" and the element's number.
export const ONOFFELEMENT = "PowerSwitch";
export const LIGHTMODULEELEMENT = "Lighting";
export const LIGHTELEMENT = "BrightValue";
export const TEMPERELEMENT = "ColorTemperature";
export const AbsCtValue = "AbsCtValue";
export const ColorMode = "ColorMode";
export const ColorHSV = "ColorHSV";
export const CurtainPosition = "CurtainPosition";
export const FlipAngle = "FlipAngle";

// Kelvin of a light whose thing model names no limits.
export const COLOR_MIN = 3000;
export const COLOR_MAX = 5700;
export const RGB_COLOR_MIN = 1800;
export const RGB_COLOR_MAX = 12_000;

export const CAMER_VALUE_LIST = [
  { dataType: "ENUM", name: "不录像", value: 0 },
  { dataType: "ENUM", name: "事件录像", value: 1 },
  { dataType: "ENUM", name: "全天录像", value: 2 },
] as const;
