import { HttpHelper } from "../../base/cloud/HttpHelper";
import { path } from "../../base/cloud/path";
import { invokeServiceByMesh, outputOf } from "../../base/plugin/meshCommands";

// A gateway of a central air conditioner carries the indoor units as its elements. It knows them itself; the cloud keeps
// what the app has told it of them, with names, rooms and pictures.

/** Kinds of units: air conditioner, fresh air, floor heating. Records have them also as text. */
export const AC_UNIT = { AC: 0, XIN_FENG: 1, DI_NUAN: 2 } as const;

/** A unit as the cloud has it. */
export interface AirConditionUnit {
  iotId: string;
  elementId: string;
  unitType: number | string;
  nickName?: string;
  purposeIcon?: string;
  listIcon?: string;
  roomName?: string;
}

export interface AirConditionUnits {
  /** The gateway itself. */
  master?: { nickName?: string; purposeIcon?: string } | null;
  slaves?: AirConditionUnit[] | null;
}

/** What the gateway tells of its units: the ids of all, air conditioners first, then fresh air, then floor heating. */
interface Topology {
  AirCondSubNumber?: number | null;
  FreshAirSubNumber?: number | null;
  AllSubElementID?: ({ id?: number | null } | null)[] | null;
}

export interface AirConditionUnitTopology {
  element: number;
  type: number | string;
}

/** The units by their element ids. */
export function unitsOf({ AirCondSubNumber, FreshAirSubNumber, AllSubElementID }: Topology) {
  const conditioners = AirCondSubNumber ?? 0;
  const typeAt = (i: number) => {
    if (i < conditioners) return AC_UNIT.AC;
    return i < conditioners + (FreshAirSubNumber ?? 0) ? AC_UNIT.XIN_FENG : AC_UNIT.DI_NUAN;
  };
  // an entry without an id keeps its place, for the place tells the kind
  const units = Array.isArray(AllSubElementID) ? AllSubElementID : [];
  return units.map((unit, i): AirConditionUnitTopology => ({ element: unit?.id ?? 0, type: typeAt(i) }));
}

export const askForUnits = (deviceName: string) => invokeServiceByMesh(deviceName, "PowerSwitch", "DeviceTopoInfo", {});

/** Asks the gateway; nothing when it doesn't answer. */
export const readUnits = async (deviceName: string) => unitsIn(await askForUnits(deviceName));

/** Nothing when the answer tells no topology. */
export function unitsIn(answer: Awaited<ReturnType<typeof askForUnits>>): AirConditionUnitTopology[] | undefined {
  const topology = outputOf<Topology>(answer, "DeviceTopoInfo");
  return topology && unitsOf(topology);
}

export const saveTopoInfo = (iotId: string, units: AirConditionUnitTopology[]) =>
  HttpHelper.BASEPOST(path`/kavo/v1/ac/${iotId}/unit`, units);

/** The cloud brings the cards of the units up to date. */
export const syncUnitCards = (iotId: string) => HttpHelper.BASEPOST(path`/kavo/v1/ac/${iotId}/sync`, {});

export const getTopoInfo = (iotId: string) =>
  HttpHelper.BASEGET<AirConditionUnits | null>(path`/kavo/v1/ac/${iotId}/unit`);
