import { listOf } from "../../base/cloud/answers";
import type { KelvinRange } from "../light/scales";

// A controller of track lights carries them on numbered loops. It knows its loops itself; the cloud keeps a copy with names
// and pictures.

/** The white of every loop. */
export const KELVIN_RANGE: KelvinRange = { lower: 2700, upper: 5700 };

/** Towards the device, type and id together name a light. */
export interface LoopLight {
  lightType: number;
  lightId: number;
  name?: string;
}

export interface LoopEntry {
  /** From 1. */
  loopNum: number;
  /** 0 for an empty loop. */
  lightNum: number;
  lightInfo: LoopLight[];
  // added by the cloud
  name?: string;
  icon?: string;
}

/** A loop as the controller tells it: the output of its service "TrackLightLoopInfo". */
export interface LoopRecord {
  LoopIndex: number;
  LightNum: number;
  LightInfo?: { LightType: number; LightId: number }[];
}

export const emptyLoop = (loopNum: number): LoopEntry => ({ loopNum, lightNum: 0, lightInfo: [] });

export const transformData = ({ LoopIndex, LightNum, LightInfo }: LoopRecord): LoopEntry => ({
  loopNum: LoopIndex,
  lightNum: LightNum,
  lightInfo: listOf(LightInfo)
    .filter(({ LightType, LightId }) => LightType != null && LightId != null)
    .map(({ LightType, LightId }) => ({ lightType: LightType, lightId: LightId })),
});

/**
 * All loops in their order, each read after the last; `undefined` for one that can't be read. `lightCounts` is what the
 * controller says of itself: how many lights each loop has, the first entry standing for no loop.
 */
export async function readLoops(
  lightCounts: readonly unknown[],
  read: (loopNum: number) => Promise<LoopRecord | undefined>,
): Promise<(LoopEntry | undefined)[]> {
  const readLoop = async (loopNum: number) => {
    const record = await read(loopNum);
    return record && Array.isArray(record.LightInfo ?? []) ? transformData(record) : undefined;
  };
  const loops: (LoopEntry | undefined)[] = [];
  for (let loopNum = 1; loopNum < lightCounts.length; loopNum++)
    loops.push(lightCounts[loopNum] === 0 ? emptyLoop(loopNum) : await readLoop(loopNum));
  return loops;
}
