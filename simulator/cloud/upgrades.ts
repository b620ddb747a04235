import { TASK_PROVIDER_MODE, UPGRADE_RESULT, UPGRADE_STATUS } from "../../modules/base/constant/upgrade";
import type { OTATask } from "../../modules/base/cloud/api/upgrade";
import type { Device } from "../home/Device";
import { upgrade } from "../home/upgrade";
import { picture } from "../pictures";
import { type Area, deviceOf } from "./area";
import { HOW_TO_WAKE } from "./facts";

const taskIdOf = ({ iotId }: Device) => `upgrade-${iotId}`;

/** A gateway loads its firmware itself; the phone brings it to the others. */
const task = (device: Device): OTATask => ({
  taskId: taskIdOf(device),
  provider: { mode: device.product.netType === "wifi" ? TASK_PROVIDER_MODE.WIFI : TASK_PROVIDER_MODE.BLE },
  upgradeStatus: device.upgradePercent === undefined ? UPGRADE_STATUS.CONFIRM : UPGRADE_STATUS.IN_PROGRESS,
  progress: device.upgradePercent ?? 0,
  deviceName: device.deviceName,
  deviceNickName: device.nickName,
  productImage: picture(`small/${device.product.pictures.open}`),
  destVersion: device.newFirmware,
  type: "FULL",
  size: 482_304,
  signMethod: "MD5",
  firmwareSign: "3735928559",
  upgradeMode: "0",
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
      upgradeByCloud(deviceOf({ params: { iotId } }, world));
  },
  // the phone has brought the firmware to the device, or failed to
  "POST /v1/OTAResult": ({ body }, world) => {
    const { iotId, upgradeResult } = body as { iotId: string; upgradeResult: 1 | 2 };
    if (upgradeResult === 1) deviceOf({ params: { iotId } }, world).offerFirmware("");
  },
};

function upgradeByCloud(device: Device): void {
  const isReached = () => device.canBeReachedByCloud;
  upgrade(device, device.newFirmware, isReached, (step, isDone) => {
    if (isDone) device.offerFirmware("");
    const { IN_PROGRESS, SUCCEEDED, FAILED } = UPGRADE_RESULT;
    const status = isDone === undefined ? IN_PROGRESS : isDone ? SUCCEEDED : FAILED;
    device.home.world.onUpgrade(device, { taskId: taskIdOf(device), step, status });
  });
}
