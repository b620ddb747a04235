import { runInAction } from "mobx";
import type { MeshHost } from "../../modules/base/host/mesh";
import type { NativeResult, ThingPropertyMap } from "../../modules/base/host/types";
import type { Device } from "../home/Device";
import { linkReport } from "./events";
import type { Phone } from "./Phone";

/** Time to find and join the mesh. */
const LINK_MS = 800;
const ok = <T>(result?: T): NativeResult<T> => ({ code: 200, message: "", result });
const noAnswer: NativeResult = { code: 100, message: "设备无响应" };

type Built =
  | "connectMeshDevice"
  | "disConnectMeshDevice"
  | "isConnected"
  | "setDeviceProperties"
  | "getDeviceProperties";

/** The phone's Bluetooth mesh: one link for all devices in reach. */
export class Mesh implements Pick<MeshHost, Built> {
  constructor(private readonly phone: Phone) {}

  /** Always followed by a report, also when the link stands already. */
  connectMeshDevice(): void {
    setTimeout(() => {
      const found = this.phone.state.bluetooth && this.phone.home.devices.some((device) => device.canBeReachedByMesh);
      this.setLink(found);
      this.phone.raise(linkReport(found ? "connected" : "timeout"));
    }, LINK_MS);
  }

  disConnectMeshDevice(): void {
    this.setLink(false);
  }

  isConnected(): boolean {
    return this.phone.state.mesh;
  }

  async setDeviceProperties(deviceName: string, properties: ThingPropertyMap): Promise<NativeResult> {
    const device = this.inReach(deviceName);
    device?.write(properties);
    return device ? ok() : noAnswer;
  }

  async getDeviceProperties(deviceName: string, query: Record<string, "">): Promise<NativeResult<ThingPropertyMap>> {
    const device = this.inReach(deviceName);
    if (!device) return noAnswer as NativeResult<ThingPropertyMap>;
    const known = Object.keys(query).filter((identifier) => device.properties.has(identifier));
    return ok(Object.fromEntries(known.map((identifier) => [identifier, device.properties.get(identifier)!])));
  }

  private inReach(deviceName: string): Device | undefined {
    const device = this.phone.world.device(deviceName);
    return this.phone.state.mesh && device?.canBeReachedByMesh ? device : undefined;
  }

  private setLink(isLinked: boolean): void {
    runInAction(() => (this.phone.state.mesh = isLinked));
  }
}
