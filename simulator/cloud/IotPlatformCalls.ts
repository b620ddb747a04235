/*
 * Answers the program's calls to the IoT platform from the devices of the world. What it keeps
 * itself are the firmware upgrades: confirming starts one, its reports rewrite the entry in
 * `upgrades`, and the calls for firmware and progress read that entry. Cancelling removes it, and
 * so does telling of a failure. Without an entry, the status follows from whether the device has
 * new firmware on offer.
 */
import { FY_UPGRADE_STATUS, type FyUpgradeStatus } from "../../modules/base/constant/upgrade";
import type { Device } from "../home/Device";
import { isLock, lockOf } from "../home/lock/Lock";
import { upgrade } from "../home/upgrade";
import type { World } from "../home/World";
import { Refusal } from "./area";
import { providerOf } from "./facts";
import { platformSharing } from "./lock/sharing";
import { platformVision } from "./lock/vision";
import { validInvitation } from "./messages";

type Parameters = Partial<{
  iotId: string;
  batchId: string;
  devices: { iotId: string }[];
}>;

/** What Alibaba's IoT platform answers to a call by its path: the `result`. */
export class IotPlatformCalls {
  /** Upgrades under way, and those whose end nobody has asked for. */
  private readonly upgrades = new Map<Device, { stop: () => void; status: FyUpgradeStatus; step: number }>();

  constructor(private readonly world: World) {}

  answer(path: string, parameters: Parameters): unknown {
    // The calls below win over those for sharing and vision, whose tables are made from the world
    // anew when they are needed.
    const call = this.calls[path] ?? platformSharing(this.world)[path] ?? platformVision(this.world)[path];
    if (!call) throw new Error(`The simulated IoT platform has no ${path}`);
    return call(parameters);
  }

  private readonly calls: Record<string, (parameters: Parameters) => unknown> = {
    "/uc/confirmShare": ({ batchId }) =>
      this.world.inbox.confirmOnPlatform(validInvitation(this.world, ({ share }) => share?.batchId === batchId)),
    "/uc/getByAccountAndDev": ({ iotId = "" }) => {
      const device = this.world.device(iotId);
      if (!device || providerOf(device).type !== "FEIYAN") return {};
      // A lock whose records are not bound gets the same empty answer as an unknown device.
      // Otherwise `owned` is 1 for the user's own device and 0 for a shared one.
      return isLock(device) && !lockOf(device).records.isBound ? {} : { owned: device.isShared ? 0 : 1 };
    },

    "/living/ota/firmware/file/get": ({ iotId = "" }) => {
      const device = this.device(iotId);
      const { firmwareVersion: currentVersion, newFirmware } = device;
      return { status: this.upgradeOf(device).status, currentVersion, firmwareVersion: newFirmware || currentVersion };
    },
    "/living/ota/confirm": ({ devices = [] }) => {
      for (const { iotId } of devices) this.upgrade(this.device(iotId));
    },
    "/living/ota/progress/get": ({ iotId = "" }) => {
      const device = this.device(iotId);
      // Read before the entry goes, so a failure is told once. The next question finds no entry
      // and gets step 0 with CONFIRM, as long as the firmware is still on offer.
      const { status, step } = this.upgradeOf(device);
      // after a failure it waits for the user again
      if (status === FY_UPGRADE_STATUS.FAILED) this.upgrades.delete(device);
      return { status, step };
    },
    "/living/ota/cancel": ({ iotId = "" }) => {
      const device = this.device(iotId);
      // Stopped before the entry is deleted, because a further report would put it back.
      this.upgrades.get(device)?.stop();
      this.upgrades.delete(device);
    },
  };

  private upgradeOf(device: Device) {
    const waiting = device.newFirmware ? FY_UPGRADE_STATUS.CONFIRM : FY_UPGRADE_STATUS.SUCCEEDED;
    return this.upgrades.get(device) ?? { status: waiting, step: 0 };
  }

  private upgrade(device: Device): void {
    // A function, not a value, so that the connection can be checked again while the upgrade runs.
    const isReached = () => device.canBeReachedByCloud;
    // `isDone` has three states: undefined while it runs, true at success, false at failure. The
    // callback uses `stop`, so the first report must come after `upgrade` has returned.
    const stop = upgrade(device, device.newFirmware, isReached, (step, isDone) => {
      if (isDone) device.offerFirmware("");
      const { SUCCEEDED, FAILED, IN_PROGRESS } = FY_UPGRADE_STATUS;
      const status = isDone === undefined ? IN_PROGRESS : isDone ? SUCCEEDED : FAILED;
      this.upgrades.set(device, { stop, status, step });
    });
    // Stands until the first report, so that an upgrade can be cancelled before it has made a
    // step.
    this.upgrades.set(device, { stop, status: FY_UPGRADE_STATUS.CONFIRM, step: 0 });
  }

  private device(iotId: string): Device {
    const device = this.world.device(iotId);
    // it may have been deleted while the call was on its way
    if (!device) throw new Refusal(2062, "device not found");
    return device;
  }
}
