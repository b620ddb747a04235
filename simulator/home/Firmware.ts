import { action, observable, runInAction } from "mobx";
import type { Device } from "./Device";
import type { Home } from "./Home";
import { siren } from "./products/sensors";

/** A part of a device with a firmware of its own. */
export interface FirmwareModule {
  name: string;
  nickName: string;
  /** The version that waits for it. */
  newVersion: string;
}

export interface DoneUpgrade {
  id: string;
  device: Device;
  time: number;
  moduleNickName: string;
  version: string;
}

const MAIN = { name: "default", nickName: "主控" };

let count = 0;

/** What the cloud knows of firmware: which modules wait for a new one, and what was upgraded. */
export class Firmware {
  /** Newest first. */
  readonly history = observable.array<DoneUpgrade>([], { deep: false });
  /** Those beside the main one, whose versions are the device's own. */
  private readonly sideModules = observable.map<Device, FirmwareModule[]>([], { deep: false });

  waitingFor(device: Device): FirmwareModule[] {
    const main = device.newFirmware ? [{ ...MAIN, newVersion: device.newFirmware }] : [];
    return [...main, ...(this.sideModules.get(device) ?? [])];
  }

  isForSideModule(device: Device, version: string): boolean {
    return this.sideModules.get(device)?.some(({ newVersion }) => newVersion === version) ?? false;
  }

  @action offer(device: Device, module: FirmwareModule): void {
    this.sideModules.set(device, [...(this.sideModules.get(device) ?? []), module]);
  }

  /** The cloud learns that a module has its new firmware. */
  @action noteUpgrade(device: Device, moduleName = MAIN.name): void {
    const module = this.waitingFor(device).find(({ name }) => name === moduleName);
    if (!module) return;
    if (moduleName === MAIN.name) device.offerFirmware("");
    else
      this.sideModules.set(
        device,
        this.sideModules.get(device)!.filter((other) => other !== module),
      );
    this.record(device, module.newVersion, Date.now(), module.nickName);
  }

  @action record(device: Device, version: string, time: number, moduleNickName = MAIN.nickName): void {
    this.history.unshift({ id: `upgraded-${++count}`, device, time, moduleNickName, version });
  }
}

const WEEK = 7 * 86_400_000;

/** Beside what waits for single devices: a second product for the cloud, two modules, one out of range, and a past. */
export function furnishFirmware(home: Home): void {
  const { firmware } = home.world;
  const past = home.devices.filter(({ product }) => product.netType === "mesh" && product.part !== "lamp group");
  for (let i = 45; i > 0; i--)
    firmware.record(past[i % past.length]!, i > past.length ? "1.0.1" : "1.0.2", Date.now() - i * WEEK);

  home.device("主卧网关").offerFirmware("1.2.0");
  const twoModules = home.device("厨房开关");
  twoModules.offerFirmware("1.0.6");
  firmware.offer(twoModules, { name: "touch", nickName: "触摸", newVersion: "2.1.0" });
  const far = home.add(siren, { name: "露台警号", room: "阳台", newFirmware: "1.0.3" });
  runInAction(() => (far.inRange = false));
}
