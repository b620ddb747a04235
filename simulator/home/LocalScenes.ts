import type { ThingPropertyMap } from "../../modules/base/host/types";
import { getElement } from "../../modules/kit/switch/spare/ownScene/diff";
import type { Device } from "./Device";

interface Part {
  device: Device;
  /** Any property of the element names it. */
  elementId: string;
  properties: ThingPropertyMap;
}

/** Scenes that the devices keep themselves, by their numbers: a key runs them without phone or cloud. */
export class LocalScenes {
  private readonly scenes = new Map<number, Part[]>();
  private lastNumber = 100;

  newNumber(): number {
    return ++this.lastNumber;
  }

  /** What an element does when the scene runs; it replaces what the element did before. */
  store(scene: number, part: Part): void {
    this.remove(scene, part.device, part.elementId);
    this.scenes.set(scene, [...this.partsOf(scene), part]);
  }

  /** Without an element, all of the device's. */
  remove(scene: number, device: Device, elementId?: string): void {
    const isMeant = (part: Part) =>
      part.device === device && (!elementId || getElement(part.elementId) === getElement(elementId));
    this.scenes.set(
      scene,
      this.partsOf(scene).filter((part) => !isMeant(part)),
    );
  }

  /** Each element takes what it knows. */
  run(scene: number): void {
    for (const { device, properties } of this.partsOf(scene)) {
      const known = Object.entries(properties).filter(([identifier]) => device.properties.has(identifier));
      if (device.hasPower) device.write(Object.fromEntries(known));
    }
  }

  private partsOf(scene: number): Part[] {
    return this.scenes.get(scene) ?? [];
  }
}
