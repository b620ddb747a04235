import { TASK_PROVIDER_MODE, UPGRADE_RESULT, UPGRADE_STATUS } from "../../modules/base/constant/upgrade";
import type { OTATask } from "../../modules/base/cloud/api/upgrade";
import type { Device } from "../home/Device";
import { picture } from "../pictures";
import { type Area, deviceOf } from "./area";
import { HOW_TO_WAKE } from "./facts";

const STEP_MS = 1000;
const taskIdOf = ({ iotId }: Device) => `upgrade-${iotId}`;

/** A gateway loads its firmware itself; the phone brings it to the others. */
const task = (device: Device): OTATask => ({
  taskId: taskIdOf(device),
  provider: { mode: device.product.netType === "wifi" ? TASK_PROVIDER_MODE.WIFI : TASK_PROVIDER_MODE.BLE },
  upgradeStatus: UPGRADE_STATUS.CONFIRM,
  progress: 0,
  deviceName: device.deviceName,
  deviceNickName: device.nickName,
  productImage: picture(device.product.pictures.open),
  destVersion: device.newFirmware,
  type: "FULL",
  size: 482_304,
  signMethod: "MD5",
  firmwareSign: "d41d8cd98f00b204e9800998ecf8427e",
  upgradeMode: "FULL",
  url: `/firmware/${device.product.productKey}-${device.newFirmware}.bin`,
  productId: device.product.globalProductId,
  timeoutInMinutes: 10,
  moduleName: "default",
  lowPowerDevice: device.product.isLowPower ? 1 : 0,
  lowPowerMessageV2: HOW_TO_WAKE,
});

/** Firmware from the product's own cloud. */
export const upgrades: Area = {
  "GET /v3/ota/devices/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    return { tasks: device.newFirmware ? [task(device)] : [] };
  },
  "POST /v2/ota/confirm": ({ body }, world) => {
    for (const { iotId } of (body as { devices: { iotId: string }[] }).devices)
      upgrade(deviceOf({ params: { iotId } }, world));
  },
  // the phone has brought the firmware to the device
  "POST /v1/OTAResult": ({ body }, world) => {
    const { iotId, upgradeResult } = body as { iotId: string; upgradeResult: 1 | 2 };
    const device = deviceOf({ params: { iotId } }, world);
    if (upgradeResult === 1 && device.newFirmware) device.upgradeTo(device.newFirmware);
  },
};

function upgrade(device: Device, step = 0): void {
  const report = (status: string) => device.home.world.onUpgrade(device, { taskId: taskIdOf(device), step, status });
  if (!device.canBeReachedByCloud) return report(UPGRADE_RESULT.FAILED);
  if (step < 100) {
    report(UPGRADE_RESULT.IN_PROGRESS);
    setTimeout(() => upgrade(device, step + 20), STEP_MS);
    return;
  }
  device.upgradeTo(device.newFirmware);
  report(UPGRADE_RESULT.SUCCEEDED);
}
