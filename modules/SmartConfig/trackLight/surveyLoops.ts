import { listOf } from "../../base/cloud/answers";
import { readByMesh, invokeServiceByMesh, outputOf } from "../../base/plugin/meshCommands";
import { attempt } from "../../base/util/Outcome";
import { getLoopInfo, saveLoopInfo } from "../../kit/trackLight/Api";
import { emptyLoop, type LoopEntry, type LoopRecord, readLoops } from "../../kit/trackLight/loops";
import { log } from "../log";

/**
 * Tells the cloud what hangs on a new controller, and answers the loops as the cloud then has them: with names and
 * pictures. A loop that can't be read counts as empty.
 */
export async function surveyLoops(deviceName: string, iotId: string): Promise<LoopEntry[]> {
  const lightCounts = await readByMesh(deviceName, "TrackLightLoopNum");
  log("TrackLightLoopNum", lightCounts);
  if (!Array.isArray(lightCounts)) return [];
  const loops = await readLoops(lightCounts, async (LoopIndex) => {
    const answer = await invokeServiceByMesh(deviceName, "PowerSwitch", "TrackLightLoopInfo", { LoopIndex });
    return outputOf<LoopRecord>(answer, "TrackLightLoopInfo");
  });
  const loopInfo = loops.map((loop, i) => loop ?? emptyLoop(i + 1));
  log("saveLoopInfo", loopInfo);
  // whatever the cloud makes of it: what it has is what counts
  await saveLoopInfo({ iotId, loopInfo }).catch(() => {});
  const { value } = await attempt(async () => listOf((await getLoopInfo(iotId)).result));
  return (value ?? []).map((loop) => ({
    ...loop,
    lightInfo: Array.isArray(loop.lightInfo) ? listOf(loop.lightInfo) : [],
  }));
}
