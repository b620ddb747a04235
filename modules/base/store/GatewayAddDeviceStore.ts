import { action, observable, observableRef } from "mobx";
import { type AvailableDevice, changeGateway, getAvailableDevices } from "../cloud/api/gateway";
import type { ApiFailure } from "../cloud/HttpHelper";
import { withLoading } from "../dialog/withLoading";
import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";
import { once } from "../util/once";
import { Visit } from "./Visit";

const { gatewayAddSubDevice: texts } = strings;

/** Moves devices under one gateway. */
class SubDeviceStore {
  @observableRef accessor devices: readonly AvailableDevice[] = [];
  @observable accessor isLoading = false;

  /** The gateway. */
  iotId = "";
  private visit = new Visit();

  async getDeviceList(): Promise<void> {
    const { visit } = this;
    this.setIsLoading(true);
    const reply = await getAvailableDevices(this.iotId).catch(() => undefined);
    if (visit.over) return;
    if (reply) this.setDevices(reply.result ?? []);
    this.setIsLoading(false);
  }

  @action setDevices(devices: readonly AvailableDevice[]): void {
    this.devices = devices;
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  async addSubDevice(deviceIotId: string): Promise<void> {
    const { visit, iotId } = this;
    await once(`gateway of ${deviceIotId}`, async () => {
      try {
        await withLoading(texts.pleaseWait, () => changeGateway(deviceIotId, iotId));
      } catch (failure) {
        return CommonModal.showShort((failure as ApiFailure).message || texts.addFail);
      }
      CommonModal.showShort(texts.addSuccess);
      if (!visit.over) this.setDevices(this.devices.filter((device) => device.iotId !== deviceIotId));
    });
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.iotId = "";
    this.devices = [];
    this.isLoading = false;
  }
}

export const GatewayAddDeviceStore = new SubDeviceStore();
