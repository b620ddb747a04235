import type { SceneSinkingStatus, SinkingOutcome } from "../../modules/base/cloud/api/scene";
import { setTimeout } from "../timers";
import type { Device } from "./Device";
import type { Scene } from "./Scene";

const PUSH_MS = 3000;

const UNDER_WAY = { configStatus: -1, title: "配置下发中..." };
const DONE = { configStatus: 0, title: "配置下发成功" };
const FAILED = {
  configStatus: 1,
  title: "配置下发失败",
  failureReason: "设备已离线",
  canBeRetry: true,
  canBeForceDelete: true,
};

/** A scene's way into the devices that act in it, which then run it without the cloud. */
export class ScenePush {
  /** Those that were offline when their turn came. A scene that the home began with has reached them all. */
  private readonly missed = new Set<Device>();
  private readonly dropped = new Set<Device>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly scene: Scene) {}

  get devices(): Device[] {
    return this.scene.devicesOf(this.scene.actions).filter((device) => !this.dropped.has(device));
  }

  /** After a save, also the devices that were dropped take part again. */
  start({ isAfterSave = false } = {}): void {
    if (isAfterSave) this.dropped.clear();
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      this.timer = undefined;
      for (const device of this.devices) this.pushTo(device);
    }, PUSH_MS);
  }

  pushTo(device: Device): SinkingOutcome {
    if (device.canBeReachedByCloud) this.missed.delete(device);
    else this.missed.add(device);
    return this.missed.has(device) ? { configStatus: 1, failureReason: FAILED.failureReason } : { configStatus: 0 };
  }

  drop(device: Device): void {
    this.dropped.add(device);
  }

  get status(): SceneSinkingStatus {
    if (this.scene.home.gateways.length === 0) return { sinkingStatus: 1, canBeRetry: true };
    const { devices, timer } = this;
    const sinkingStatus = timer ? 2 : devices.some((device) => this.missed.has(device)) ? 4 : 3;
    return {
      sinkingStatus,
      canBeRetry: sinkingStatus === 4,
      pcSceneSinkingDevices: devices.map((device) => ({
        iotId: device.iotId,
        nickName: device.nickName,
        ...(timer ? UNDER_WAY : this.missed.has(device) ? FAILED : DONE),
      })),
    };
  }
}
