import type { ThingPropertyMap } from "../../modules/base/host/types";
import type { Device } from "./Device";

interface Part {
  device: Device;
  elementId: string;
  properties: ThingPropertyMap;
}

/** Scenes that the devices keep themselves: a key runs them without phone or cloud. */
export class LocalScenes {
  private readonly scenes = new Map<number, Part[]>();
  private readonly keys = new Map<string, number>();

  /** What an element does when the scene runs; it replaces what the element did before. */
  store(scene: number, part: Part): void {
    this.remove(scene, part.device, part.elementId);
    this.scenes.set(scene, [...this.partsOf(scene), part]);
  }

  remove(scene: number, device: Device, elementId: string): void {
    const rest = this.partsOf(scene).filter((part) => part.device !== device || part.elementId !== elementId);
    this.scenes.set(scene, rest);
  }

  tie(device: Device, key: string, scene: number): void {
    this.keys.set(`${device.deviceName} ${key}`, scene);
  }

  /** What happens when somebody presses that key. */
  run(device: Device, key: string): void {
    const scene = this.keys.get(`${device.deviceName} ${key}`);
    for (const part of this.partsOf(scene ?? 0)) if (part.device.hasPower) part.device.write(part.properties);
  }

  private partsOf(scene: number): Part[] {
    return this.scenes.get(scene) ?? [];
  }
}
