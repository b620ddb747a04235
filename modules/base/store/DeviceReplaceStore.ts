import { action, observable, observableRef } from "mobx";
import { setDeviceProperties } from "../cloud/api/device";
import {
  getReplaceConfigList,
  getReplaceDeviceList,
  type ReplaceCandidate,
  type ReplaceConfigItem,
  replaceDevice,
} from "../cloud/api/replacement";
import type { ApiFailure } from "../cloud/HttpHelper";
import type { Id } from "../cloud/records";
import {
  CONFIGURE_STATUS,
  type ConfigureStatus,
  TOTAL_CONFIGURE_STATUS,
  type TotalConfigureStatus,
} from "../constant/replacement";
import { withLoading } from "../dialog/withLoading";
import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";
import { Visit } from "./Visit";
import { type RoomOfDevices, withAllRooms } from "./withAllRooms";

const { deviceReplace: texts } = strings;
const { configureFail, configureSuccess } = CONFIGURE_STATUS;

export interface ReplaceResultEntry {
  status: ConfigureStatus;
  /** Why it failed, as the cloud says. */
  message: string;
}

/** Puts another device in the place of an old one: its configurations move over one by one. */
class ReplacementStore {
  @observableRef accessor deviceList: readonly RoomOfDevices<ReplaceCandidate>[] = [];
  /** The new device; an empty record while none is chosen. */
  @observableRef accessor selectedDevice: Partial<ReplaceCandidate> = {};
  @observableRef accessor configList: readonly ReplaceConfigItem[] = [];
  readonly replaceResult = observable.map<Id, ReplaceResultEntry>([], { deep: false });
  @observable accessor allReplaceResult: TotalConfigureStatus = TOTAL_CONFIGURE_STATUS.configuring;
  @observable accessor isLoading = false;
  /** The list didn't come, which doesn't mean that there is nothing. */
  @observable accessor hasFailed = false;

  /** The old device. */
  iotId = "";
  globalProductId: Id = "";
  private visit = new Visit();

  initData({ iotId, globalProductId }: { iotId: string; globalProductId: Id }): void {
    this.iotId = iotId;
    this.globalProductId = globalProductId;
  }

  async getDeviceList(): Promise<void> {
    const { visit } = this;
    this.setIsLoading(true);
    const query = { sourceIotId: this.iotId, productId: this.globalProductId };
    const reply = await getReplaceDeviceList(query).catch(() => undefined);
    if (visit.over) return;
    if (reply) this.setDeviceList(withAllRooms(reply.result ?? [], "roomDeviceVos"));
    this.setHasFailed(!reply);
    this.setIsLoading(false);
  }

  @action setDeviceList(rooms: readonly RoomOfDevices<ReplaceCandidate>[]): void {
    this.deviceList = rooms;
  }

  @action setSelectedDevice(device: ReplaceCandidate): void {
    this.selectedDevice = device;
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action private setHasFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  /** Makes a candidate show itself. */
  async sendSearch({ iotId, searchProperty: { identifier, value } }: ReplaceCandidate): Promise<void> {
    const isSent = await setDeviceProperties(iotId, { [identifier]: value }).then(
      () => true,
      () => false,
    );
    CommonModal.showShort(isSent ? texts.searchSuccess : texts.searchFail);
  }

  /** What would move to the chosen device; nothing when that can't be learned. */
  async getConfigList(): Promise<readonly ReplaceConfigItem[]> {
    const { visit, iotId, selectedDevice } = this;
    const query = { sourceIotId: iotId, targetIotId: selectedDevice.iotId ?? "" };
    const reply = await getReplaceConfigList(query).catch(() => undefined);
    if (!reply || visit.over) return [];
    this.setConfigList(reply.result ?? []);
    return this.configList;
  }

  @action setConfigList(configs: readonly ReplaceConfigItem[]): void {
    this.configList = configs;
  }

  /**
   * Sends what hasn't moved yet, one by one. Goes on to its end whatever page is open: then with the devices of its
   * beginning, and without a trace in the store.
   */
  async startDeviceReplace(configs = this.configList): Promise<void> {
    const { visit, iotId: sourceIotId, selectedDevice } = this;
    const { iotId: targetIotId = "" } = selectedDevice;
    const due = configs.filter(({ configId }) => this.replaceResult.get(configId)?.status !== configureSuccess);
    await withLoading(texts.pleaseWait, async () => {
      for (const { configId } of due) {
        const entry = await replaceDevice({ sourceIotId, targetIotId, configIds: [configId] }).then(
          () => ({ status: configureSuccess, message: "" }),
          ({ message = "" }: ApiFailure) => ({ status: configureFail, message }),
        );
        if (!visit.over) this.setReplaceResult(configId, entry);
      }
      if (!visit.over) this.updateConfigStatus();
    });
  }

  @action setReplaceResult(configId: Id, entry: ReplaceResultEntry): void {
    this.replaceResult.set(configId, entry);
  }

  /** The verdict on all configurations, whichever of them the last run had. */
  @action updateConfigStatus(): void {
    const outcomes = this.configList.map(({ configId }) => this.replaceResult.get(configId)?.status);
    if (outcomes.includes(undefined)) this.allReplaceResult = TOTAL_CONFIGURE_STATUS.configuring;
    else if (outcomes.includes(configureFail)) this.allReplaceResult = TOTAL_CONFIGURE_STATUS.configureFail;
    else this.allReplaceResult = TOTAL_CONFIGURE_STATUS.configureSuccess;
  }

  @action clearData(): void {
    this.visit = this.visit.next();
    this.iotId = "";
    this.globalProductId = "";
    this.deviceList = [];
    this.selectedDevice = {};
    this.configList = [];
    this.replaceResult.clear();
    this.allReplaceResult = TOTAL_CONFIGURE_STATUS.configuring;
    this.isLoading = false;
    this.hasFailed = false;
  }
}

export const DeviceReplaceStore = new ReplacementStore();
