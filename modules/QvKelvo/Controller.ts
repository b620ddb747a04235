import type { ThingPropertyMap } from "../base/host/types";
import type { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import type { Device } from "../base/store/command";
import type { Outcome } from "../base/util/Outcome";
import type { LoopProperty } from "./commands";

/** The controller's store, as its parts and the store of the light modes see it. */
export interface Controller extends Pick<BaseMeshDeviceDetailStore, "device" | "write"> {
  valueOfLoop(property: LoopProperty, suffix: number): number | undefined;
  takeProperties(values: ThingPropertyMap): void;
  getLoopAttribute(device: Device, suffix: number): Promise<void>;
  sendCmd(property: LoopProperty, suffix: number, value: number, device?: Device): Promise<Outcome<void>>;
  switchLoop(suffix: number): Promise<Outcome<void>>;
}
