import type { RouteParams } from "../page/Navigation";
import { parseRecord } from "../util/parseRecord";
import { System } from "../util/System";

/** What the host gives a bundle that it opens. */
export interface LaunchProperties {
  bundleName?: string;
  /** JSON text of the parameters with which another bundle asked for this one. */
  params?: unknown;
  [property: string]: unknown;
}

/** The parameters of every page of a bundle: those of the bundle that asked for it, else all that the host gave. */
export function routeParams(launch: LaunchProperties | null): RouteParams | null {
  const text = launch?.params;
  if (typeof text !== "string" || text === "") return launch;
  const params = parseRecord(text);
  if (params) return params;
  // no text of the host's may leave the user with a white screen
  System.SystemPrintf("MainBundle", "params", "not the JSON text of an object");
  return launch;
}
