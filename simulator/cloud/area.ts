import type { Device } from "../home/Device";
import type { Home } from "../home/Home";
import type { World } from "../home/World";

export interface CloudRequest {
  /** What it asks, such as "GET /v1/home/:id". */
  pattern: string;
  method: string;
  path: string;
  /** The arguments in the path, decoded. */
  params: Record<string, string>;
  query: Record<string, string>;
  // oxlint-disable-next-line typescript/no-explicit-any -- each path has a body of its own
  body: any;
  headers: Record<string, string>;
}

/** Answers with the `result` of a successful reply; throws a `Refusal` for any other. */
export type Handler = (request: CloudRequest, world: World) => unknown;
export type Area = Record<string, Handler>;

/** An answer other than success, with its code. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message = "",
    readonly result: unknown = null,
  ) {
    super(message);
  }
}

/** The device that a path names. */
export function deviceOf({ params }: Pick<CloudRequest, "params">, world: World): Device {
  const device = world.device(params.iotId ?? "");
  if (!device) throw new Refusal(403, "当前设备不存在");
  return device;
}

/** The same, for a request that the cloud passes on to the device. */
export function onlineDeviceOf(request: Pick<CloudRequest, "params">, world: World): Device {
  const device = deviceOf(request, world);
  if (!device.canBeReachedByCloud) throw new Refusal(9201, "设备离线");
  return device;
}

export const noSuchHome = () => new Refusal(403, "当前家庭不存在");

/** Without an id, the current home. */
export function homeOf(familyId: string | undefined, world: World): Home {
  const home = familyId ? world.homes.find(({ id }) => id === familyId) : world.home;
  if (!home) throw noSuchHome();
  return home;
}
