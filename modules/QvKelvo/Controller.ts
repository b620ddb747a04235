/*
 * Narrows the controller's store to what its parts need, so that they depend on this type and not
 * on the store's class.
 */
import type { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import type { Device } from "../base/store/command";
import type { Outcome } from "../base/util/Outcome";
import type { LoopProperty } from "./commands";

/** The controller's store, as its parts and the store of the light modes see it. */
export interface Controller extends Pick<BaseMeshDeviceDetailStore, "device" | "write"> {
  valueOfLoop(property: LoopProperty, suffix: number): number | undefined;
  /**
   * Differs from `valueOfLoop` while a command is under way: this one already gives the wanted
   * value.
   */
  shownOfLoop(property: LoopProperty, suffix: number): number | undefined;
  getLoopAttribute(device: Device, suffix: number): Promise<void>;
  /**
   * Without a `device` it goes to the one whose panel is open.
   */
  sendCmd(property: LoopProperty, suffix: number, value: number, device?: Device): Promise<Outcome<void>>;
  sendLight(suffix: number, brightness: number, temperature: number): Promise<Outcome<void>>;
  switchLoop(suffix: number): Promise<Outcome<void>>;
}
