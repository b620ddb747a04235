import { recordOf } from "../../base/cloud/answers";
import * as Api from "../../base/cloud/Api";
import type { DeviceInformation } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { withLoading } from "../../base/dialog/withLoading";
import { isSuccess } from "../../base/host/reply";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { UserStore } from "../../base/store/UserStore";
import { unbindOnPlatform } from "../../base/store/unbindOnPlatform";
import { attempt, refuse } from "../../base/util/Outcome";
import { FEIYANTYPE } from "./cloud";
import { MineDevicesStore } from "./MineDevicesStore";
import { strings } from "./strings";

/** How often the cloud is asked whether it has dropped an unbound device. */
const ASK_EVERY_MS = 1000;

/** A device's record, with the id under which it was asked for. */
export type ShownDevice = Partial<DeviceInformation> & { iotId: string };

/** One device of the list. Its actions are given the device: their dialogs may outlive the page. */
class MineDeviceInfoSource extends Store {
  readonly deviceInfo = new Loadable<ShownDevice>({ iotId: "" });

  async getDeviceInfo(iotId?: string): Promise<void> {
    await this.deviceInfo.load(async () => {
      if (!iotId) refuse();
      // what the user may do to the device depends on his part in the home
      await UserStore.home.need();
      const { result } = await withLoading(strings.loading_text, () => Api.getDeviceInformation(iotId));
      return { ...recordOf(result), iotId };
    });
  }

  async saveDeviceName({ iotId }: ShownDevice, nickName: string): Promise<void> {
    const options = { key: `rename ${iotId}`, loading: strings.loading_text, success: strings.renamed };
    const { ok } = await runAction(options, () => Api.setUpdateDeviceInformation(iotId, { nickName }));
    if (!ok) return;
    MineDevicesStore.takeName(iotId, nickName);
    if (this.deviceInfo.value.iotId === iotId) this.deviceInfo.set({ ...this.deviceInfo.value, nickName });
  }

  /** Whether this call has deleted it. */
  async deleteDevice(device: ShownDevice): Promise<boolean> {
    const { iotId } = device;
    const { ok } = await runAction({ key: `delete ${iotId}` }, async () => {
      const isBound = await isFeiYanDevice(device);
      // the platform's own words aren't meant for the user
      const unbind = () => unbindOnPlatform(iotId, ASK_EVERY_MS).catch(() => refuse());
      await withLoading<unknown>(strings.loading_text, isBound ? unbind : () => Api.deleteDevice(iotId));
    });
    if (ok) MineDevicesStore.takeDeletion(iotId);
    return ok;
  }
}

/** Whether the device is bound to the user's account on the IoT platform. */
async function isFeiYanDevice({ iotId, provider }: ShownDevice): Promise<boolean> {
  if (provider?.type !== FEIYANTYPE) return false;
  const { value: reply } = await attempt(() => FyPlugin.getByAccountAndDev({ iotId }));
  return isSuccess(reply) && reply?.result?.owned !== undefined;
}

export const MineDeviceInfoStore = createStore(MineDeviceInfoSource);
