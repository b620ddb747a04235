/*
 * Loads the devices that can be put under a gateway and moves one there, dropping it from the
 * loaded list once the cloud has agreed. `getDeviceList` must come first: it keeps the gateway id
 * that `addSubDevice` sends.
 */
import { listOf } from "../cloud/answers";
import { type AvailableDevice, changeGateway, getAvailableDevices } from "../cloud/api/gateway";
import { runAction } from "../dialog/runAction";
import { strings } from "../resource/strings";
import { Loadable } from "./Loadable";
import { createStore, Store } from "./Store";

const { gatewayAddSubDevice: texts } = strings;

/** Moves devices under one gateway. */
class SubDeviceStore extends Store {
  readonly devices = new Loadable<readonly AvailableDevice[]>([]);
  /** The gateway. */
  iotId = "";

  async getDeviceList(iotId = this.iotId): Promise<void> {
    this.iotId = iotId;
    await this.devices.load(async () => listOf((await getAvailableDevices(iotId)).result));
  }

  async addSubDevice(deviceIotId: string): Promise<void> {
    const { visit, iotId, devices } = this;
    const { ok } = await runAction(
      {
        key: `gateway of ${deviceIotId}`,
        loading: texts.pleaseWait,
        success: texts.addSuccess,
        failure: texts.addFail,
      },
      () => changeGateway(deviceIotId, iotId),
    );
    // `set` also makes a load under way discard its answer and ask again, so a list read before
    // the move can't bring the device back.
    if (ok && !visit.over) devices.set(devices.value.filter((device) => device.iotId !== deviceIotId));
  }
}

export const GatewayAddDeviceStore = createStore(SubDeviceStore);
