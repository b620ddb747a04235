/*
 * Offers firmware upgrades, runs those that the cloud carries out and lists the finished ones. A
 * module waiting in `world.firmware` becomes a task whose provider depends on the device's
 * network: mesh devices are served by the phone, the others by the cloud. A confirmed task runs
 * through `upgradeByCloud`, which reports each step to the world; for the phone's own transfers
 * only the outcome arrives here. Both ways end in `noteUpgrade`, and the record route reads the
 * firmware's history.
 */
import { uniqBy } from "es-toolkit/array/uniqBy";
import { TASK_PROVIDER_MODE, UPGRADE_RESULT, UPGRADE_STATUS } from "../../modules/base/constant/upgrade";
import type { OTAOutcome, OTATask } from "../../modules/base/cloud/api/upgrade";
import type { Device } from "../home/Device";
import type { FirmwareModule } from "../home/Firmware";
import type { Home } from "../home/Home";
import { upgrade } from "../home/upgrade";
import { picture } from "../pictures";
import { type Area, deviceOf, homeOf } from "./area";
import { HOW_TO_WAKE, providerOf } from "./facts";

/**
 * Tasks are not stored, so their id must come out the same each time for a confirmation to find
 * its module. A device `a1` gives `upgrade-a1` for the module `default` and `upgrade-a1-mcu` for
 * one named `mcu`.
 */
const taskIdOf = ({ iotId }: Device, { name }: FirmwareModule) =>
  `upgrade-${iotId}${name === "default" ? "" : `-${name}`}`;
const pictureOf = ({ product }: Device) => picture(`small/${product.pictures.open}`);

/** The phone brings the firmware to what lives in the mesh; any other device loads it itself. */
const task = (device: Device, module: FirmwareModule): OTATask => ({
  taskId: taskIdOf(device, module),
  provider: { mode: device.product.netType === "mesh" ? TASK_PROVIDER_MODE.BLE : TASK_PROVIDER_MODE.WIFI },
  upgradeStatus: device.upgradePercent === undefined ? UPGRADE_STATUS.CONFIRM : UPGRADE_STATUS.IN_PROGRESS,
  progress: device.upgradePercent ?? 0,
  deviceName: device.deviceName,
  deviceNickName: device.nickName,
  productImage: pictureOf(device),
  destVersion: module.newVersion,
  type: "FULL",
  size: 482_304,
  signMethod: "MD5",
  firmwareSign: "3735928559",
  upgradeMode: "0",
  url: `/firmware/${device.product.productKey}-${module.newVersion}.bin`,
  productId: device.product.globalProductId,
  timeoutInMinutes: 10,
  moduleName: module.name,
  lowPowerDevice: device.product.isLowPower ? 1 : 0,
  lowPowerMessageV2: HOW_TO_WAKE,
});

/** The modules that wait in a home for the phone, or for the cloud. The IoT platform keeps the tasks of its own devices. */
const waitingIn = ({ devices, world }: Home, mode: string) =>
  devices
    .filter((device) => providerOf(device).type === "QV")
    .flatMap((device) => world.firmware.waitingFor(device).map((module) => ({ device, module })))
    .filter(({ device, module }) => task(device, module).provider.mode === mode);

/** Firmware from the product's own cloud. */
export const upgrades: Area = {
  "GET /v3/ota/devices/:iotId": (request, world) => {
    const device = deviceOf(request, world);
    // Unlike the lists for a family, this one holds the tasks of both providers. Progress belongs
    // to the device, so all its waiting modules show the same percentage.
    return { tasks: world.firmware.waitingFor(device).map((module) => task(device, module)) };
  },
  "GET /v1/ota/ble/family/:familyId": ({ params }, world) => {
    const home = homeOf(params.familyId, world);
    // One entry for each waiting module, so a device with two of them appears twice, each time
    // with the same room.
    const tasks = waitingIn(home, TASK_PROVIDER_MODE.BLE).map(({ device, module }) => {
      const { id: roomId, name: roomName } = home.room(device.element().roomId);
      const { iotId, product } = device;
      return { ...task(device, module), iotId, pid: product.globalProductId, room: { roomId, roomName } };
    });
    return { tasks };
  },
  "GET /v2/ota/family/:familyId": ({ params }, world) => {
    const waiting = waitingIn(homeOf(params.familyId, world), TASK_PROVIDER_MODE.WIFI);
    // One entry for each product, in the order in which the products first occur. Two devices of
    // one product with three waiting modules between them make a single entry with three tasks in
    // its `taskInfoList`.
    const productTasks = uniqBy(waiting, ({ device }) => device.product).map(({ device: first }) => ({
      productKey: first.product.productKey,
      pid: first.product.globalProductId,
      productName: first.product.name,
      productImage: pictureOf(first),
      taskInfoList: waiting
        .filter(({ device }) => device.product === first.product)
        .map(({ device, module }) => {
          const { taskId, upgradeStatus, progress, deviceNickName } = task(device, module);
          const { iotId } = device;
          return { taskId, iotId, upgradeStatus, progress, deviceNickName, moduleNickName: module.nickName };
        }),
    }));
    return { productTasks };
  },
  "GET /v1/ota/family/upgradeRecord": ({ query }, world) => {
    const home = homeOf(query.familyId, world);
    // Pages count from 1: page 2 with a size of 10 ends at 20 and takes the entries 10 to 19.
    const end = Number(query.pageNum) * Number(query.pageSize);
    // The filter has to come before the slice, or upgrades in other homes would take up places on
    // the page.
    const page = world.firmware.history
      .filter(({ device }) => device.home === home)
      .slice(end - Number(query.pageSize), end);
    const tasks = page.map(({ id, device, time, version, moduleNickName }) => ({
      taskId: id,
      productImage: pictureOf(device),
      deviceNickName: device.nickName,
      upgradeTime: time,
      destVersion: version,
      moduleNickName,
    }));
    return { tasks };
  },
  "POST /v2/ota/confirm": ({ body }, world) => {
    for (const { iotId, taskId } of (body as { devices: { iotId: string; taskId: string }[] }).devices) {
      const device = deviceOf({ params: { iotId } }, world);
      // The task is looked up anew among the modules that wait now, by the same id that `task`
      // gave out.
      const module = world.firmware.waitingFor(device).find((each) => taskIdOf(device, each) === taskId);
      // A task that no longer waits is passed over in silence, and the rest of the list still goes
      // ahead.
      if (module) upgradeByCloud(device, module);
    }
  },
  // the phone has brought the firmware to the device, or failed to
  "POST /v1/OTAResult": ({ body }, world) => {
    const { iotId, upgradeResult, moduleName } = body as OTAOutcome;
    // Any result other than 1 is a failure and leaves the firmware's records as they are.
    if (upgradeResult === 1) world.firmware.noteUpgrade(deviceOf({ params: { iotId } }, world), moduleName);
  },
};

/**
 * Hands the upgrade to `upgrade` and passes its steps on to the world, under the task id the app
 * confirmed.
 */
function upgradeByCloud(device: Device, module: FirmwareModule): void {
  const { world } = device.home;
  // A function and not a value, so that a device which drops out during the upgrade can be
  // noticed.
  const isReached = () => device.canBeReachedByCloud;
  upgrade(device, module.newVersion, isReached, (step, isDone) => {
    // Noted before the world is told, so whoever reacts to the success finds the upgrade already
    // recorded.
    if (isDone) world.firmware.noteUpgrade(device, module.name);
    const { IN_PROGRESS, SUCCEEDED, FAILED } = UPGRADE_RESULT;
    // `isDone` has three states: undefined while the upgrade runs, then true for success or false
    // for failure.
    const status = isDone === undefined ? IN_PROGRESS : isDone ? SUCCEEDED : FAILED;
    world.onUpgrade(device, { taskId: taskIdOf(device, module), step, status });
  });
}
