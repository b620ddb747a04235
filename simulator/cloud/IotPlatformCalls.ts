import { FY_UPGRADE_STATUS } from "../../modules/base/constant/upgrade";
import type { Device } from "../home/Device";
import type { World } from "../home/World";

interface Share {
  batchId: string;
  iotIdList: string[];
  receiverIdentityId: string;
  isReceiver: 0 | 1;
  /** -1 until the other user has answered. */
  status: -1 | 0 | 1;
}

type Parameters = Partial<{
  iotId: string;
  iotIdList: string[];
  targetIdentityId: string;
  batchId: string;
  agree: 0 | 1;
  devices: { iotId: string }[];
}>;

const UPGRADE_MS = 10_000;

/** What Alibaba's IoT platform answers to a call by its path: the `result`. */
export class IotPlatformCalls {
  private shares: Share[] = [];
  /** When each running upgrade began. */
  private readonly upgrades = new Map<Device, number>();

  constructor(private readonly world: World) {}

  answer(path: string, parameters: Parameters): unknown {
    const call = this.calls[path];
    if (!call) throw new Error(`The simulated IoT platform has no ${path}`);
    return call(parameters);
  }

  private readonly calls: Record<string, (parameters: Parameters) => unknown> = {
    "/uc/shareDevicesAndScenes": ({ iotIdList = [], targetIdentityId = "" }) => {
      const batchId = this.world.newId("share");
      this.shares.push({ batchId, iotIdList, receiverIdentityId: targetIdentityId, isReceiver: 0, status: -1 });
    },
    "/uc/getShareNoticeList": () => ({ data: this.shares }),
    "/uc/confirmShare": ({ batchId, agree }) => {
      for (const share of this.shares) if (share.batchId === batchId) share.status = agree ?? 1;
    },
    "/uc/cancelShare": ({ batchId }) => {
      this.shares = this.shares.filter((share) => share.batchId !== batchId);
    },
    "/uc/unbindByManager": ({ targetIdentityId, iotIdList = [] }) => {
      this.shares = this.shares.filter(
        (share) =>
          share.receiverIdentityId !== targetIdentityId || !share.iotIdList.some((id) => iotIdList.includes(id)),
      );
    },
    "/uc/getByAccountAndDev": ({ iotId = "" }) => (this.world.device(iotId) ? { owned: 1 } : {}),

    "/living/ota/firmware/file/get": ({ iotId = "" }) => {
      const { firmwareVersion, newFirmware } = this.device(iotId);
      const status = newFirmware ? FY_UPGRADE_STATUS.CONFIRM : FY_UPGRADE_STATUS.SUCCEEDED;
      return { status, currentVersion: firmwareVersion, firmwareVersion: newFirmware || firmwareVersion };
    },
    "/living/ota/confirm": ({ devices = [] }) => {
      for (const { iotId } of devices) this.upgrades.set(this.device(iotId), Date.now());
    },
    "/living/ota/progress/get": ({ iotId = "" }) => {
      const device = this.device(iotId);
      const begun = this.upgrades.get(device);
      if (begun === undefined) return { status: FY_UPGRADE_STATUS.FAILED, step: 0 };
      const step = Math.min(100, Math.round((100 * (Date.now() - begun)) / UPGRADE_MS));
      if (step < 100) return { status: FY_UPGRADE_STATUS.IN_PROGRESS, step };
      device.upgradeTo(device.newFirmware);
      return { status: FY_UPGRADE_STATUS.SUCCEEDED, step };
    },
    "/living/ota/cancel": ({ iotId = "" }) => void this.upgrades.delete(this.device(iotId)),
  };

  private device(iotId: string): Device {
    const device = this.world.device(iotId);
    if (!device) throw new Error(`The simulated IoT platform has no device ${iotId}`);
    return device;
  }
}
