import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { parseRecord } from "../../base/util/parseRecord";
import type { Coordinate } from "../cloud";
import { log } from "../log";

/** Where the phone is, and so the new device; nothing if the phone doesn't know. */
export async function locate(): Promise<Coordinate> {
  const fix = await UtilPlugin.startLocation().catch(() => undefined);
  const coordinate = parseRecord<Coordinate>(fix);
  log("startLocation", coordinate ?? "获取定位失败");
  return coordinate?.longitude && coordinate.latitude ? coordinate : {};
}
