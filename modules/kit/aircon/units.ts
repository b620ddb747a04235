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
  master?: { nickName?: string; purposeIcon?: string };
  slaves?: AirConditionUnit[];
}

/** What the gateway tells of its units: the ids of all, air conditioners first, then fresh air, then floor heating. */
interface Topology {
  AirCondSubNumber?: number;
  FreshAirSubNumber?: number;
  AllSubElementID?: { id?: number }[];
}

export interface AirConditionUnitTopology {
  element: number;
  type: number;
}

/** The units by their element ids. */
export function unitsOf({ AirCondSubNumber = 0, FreshAirSubNumber = 0, AllSubElementID = [] }: Topology) {
  const typeAt = (i: number) => {
    if (i < AirCondSubNumber) return AC_UNIT.AC;
    return i < AirCondSubNumber + FreshAirSubNumber ? AC_UNIT.XIN_FENG : AC_UNIT.DI_NUAN;
  };
  return AllSubElementID.map(({ id = 0 }, i): AirConditionUnitTopology => ({ element: id, type: typeAt(i) }));
}

/** Asks the gateway; nothing when it doesn't answer. */
export async function readUnits(deviceName: string): Promise<AirConditionUnitTopology[] | undefined> {
  const answer = await invokeServiceByMesh(deviceName, "PowerSwitch", "DeviceTopoInfo", {});
  const topology = outputOf<Topology>(answer, "DeviceTopoInfo");
  return topology && unitsOf(topology);
}

export const saveTopoInfo = (iotId: string, units: AirConditionUnitTopology[]) =>
  HttpHelper.BASEPOST(path`/kavo/v1/ac/${iotId}/unit`, units);

export const getTopoInfo = (iotId: string) =>
  HttpHelper.BASEGET<AirConditionUnits | null>(path`/kavo/v1/ac/${iotId}/unit`);
