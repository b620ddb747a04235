import type { ImageSourcePropType } from "react-native";
import type { ValueOf } from "../../base/constant/ValueOf";
import { images } from "./resource/images";

/** The kinds of indoor unit, by the cloud's `unitType`. Scene items count them differently: translate, never compare. */
export const AIRCONDITIONTYPE = { ORDINARY: "0", NEWWIND: "1", UNDERFLOORHEATING: "2" } as const;
export type UnitKind = ValueOf<typeof AIRCONDITIONTYPE>;

/** A `unitType` comes as number or text; without a known one a unit is ordinary. */
export const kindOf = (unitType: unknown): UnitKind =>
  Object.values(AIRCONDITIONTYPE).find((kind) => kind === String(unitType)) ?? AIRCONDITIONTYPE.ORDINARY;

/** A mode or a wind speed. */
export interface AirConditionOption {
  value: number;
  name?: string;
  title?: string;
  imageOnUrl?: ImageSourcePropType | string;
  imageOffUrl?: ImageSourcePropType | string;
  /** The two icons are pictures of the program; else they are addresses. */
  isLocal?: boolean;
}

type Picture = () => ImageSourcePropType;

const option = (value: number, name: string, on: Picture, off: Picture): AirConditionOption => ({
  value,
  name,
  title: name,
  imageOnUrl: on(),
  imageOffUrl: off(),
  isLocal: true,
});

export const MODELIST: readonly AirConditionOption[] = [
  option(1, "制冷", images.iconAcColdOn, images.iconAcColdOff),
  option(8, "制热", images.iconAcHeatingOn, images.iconAcHeatingOff),
  option(4, "送风", images.iconAcDryOn, images.iconAcDryOff),
  option(2, "除湿", images.iconAcDefOn, images.iconAcDefOff),
];

/** The values run against the labels. */
export const SPEEDLIST: readonly AirConditionOption[] = [
  option(0, "自动", images.iconAcAutoOn, images.iconAcAutoOff),
  option(4, "低", images.iconAcWind1On, images.iconAcWind1Off),
  option(2, "中", images.iconAcWind2On, images.iconAcWind2Off),
  option(1, "高", images.iconAcWind3On, images.iconAcWind3Off),
];

/** The header's picture by the value of the mode; 0 is off, 999 fresh air. */
export const MODEOBJ: Readonly<Record<number, ImageSourcePropType | undefined>> = {
  0: images.picBgOff(),
  1: images.picBgOn(),
  4: images.picBgAir(),
  2: images.picBgDeh(),
  8: images.picBgHot(),
  999: images.picBgAirLeaf(),
};

/** Whole degrees Celsius. */
export const TEMPERATUREOBJ = { min: 16, max: 30 } as const;

// On the gateway each of these carries the number of its unit.
export const POWERSWITCH = "PowerSwitch";
export const TEMPERATURE = "Temperature";
export const ROOMTEMPERATURE = "RoomTemperature";
export const DEVICEMODE = "DeviceMode";
export const DEVICEWINDSPEED = "DeviceWindSpeed";
export const ANTIFREEZESWITCH = "AntifreezeSwitch";
