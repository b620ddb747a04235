import { action, observable, observableRef } from "mobx";
import { listOf } from "../cloud/answers";
import {
  getReplaceConfigList,
  getReplaceDeviceList,
  type ReplaceCandidate,
  type ReplaceConfigItem,
  replaceDevice,
} from "../cloud/api/replacement";
import type { Id } from "../cloud/records";
import {
  CONFIGURE_STATUS,
  type ConfigureStatus,
  TOTAL_CONFIGURE_STATUS,
  type TotalConfigureStatus,
} from "../constant/replacement";
import { runAction } from "../dialog/runAction";
import { withLoading } from "../dialog/withLoading";
import { CommonModal } from "../plugin/CommonModal";
import { strings } from "../resource/strings";
import { attempt, DROPPED, type Outcome, refuse } from "../util/Outcome";
import { writeDevice } from "./command";
import { clearAtSignOut } from "./clearAtSignOut";
import { Loadable } from "./Loadable";
import { createStore, Store } from "./Store";
import { type RoomOfDevices, withAllRooms } from "./withAllRooms";

const { deviceReplace: texts } = strings;
const { configureFail, configureSuccess } = CONFIGURE_STATUS;

export interface ReplaceResultEntry {
  status: ConfigureStatus;
  /** Why it failed, as the cloud says. */
  message: string;
}

/** What has been sent in the replacements under way, by their two devices. */
const underWay = new Map<string, Map<Id, Promise<ReplaceResultEntry>>>();

/** Puts another device in the place of an old one: its configurations move over one by one. */
class ReplacementStore extends Store {
  readonly deviceList = new Loadable<readonly RoomOfDevices<ReplaceCandidate>[]>([]);
  /** The new device; an empty record while none is chosen. */
  @observableRef accessor selectedDevice: Partial<ReplaceCandidate> = {};
  /** What moves in the replacement that the user has confirmed; empty before that. */
  @observableRef accessor configList: readonly ReplaceConfigItem[] = [];
  readonly replaceResult = observable.map<Id, ReplaceResultEntry>([], { deep: false });
  @observable accessor allReplaceResult: TotalConfigureStatus = TOTAL_CONFIGURE_STATUS.configuring;

  /** The old device. */
  iotId = "";
  globalProductId: Id = "";

  initData({ iotId, globalProductId }: { iotId: string; globalProductId: Id }): void {
    this.iotId = iotId;
    this.globalProductId = globalProductId;
  }

  async getDeviceList(): Promise<void> {
    const query = { sourceIotId: this.iotId, productId: this.globalProductId };
    await this.deviceList.load(async () => withAllRooms((await getReplaceDeviceList(query)).result, "roomDeviceVos"));
  }

  @action setSelectedDevice(device: ReplaceCandidate): void {
    this.selectedDevice = device;
  }

  /** Makes a candidate show itself. */
  async sendSearch({ iotId, searchProperty }: ReplaceCandidate): Promise<void> {
    const { visit } = this;
    const properties = searchProperty?.identifier ? { [searchProperty.identifier]: searchProperty.value } : {};
    const { ok } = await writeDevice({ iotId, deviceName: "", isLinked: false }, properties);
    if (!visit.over) CommonModal.showShort(ok ? texts.searchSuccess : texts.searchFail);
  }

  /** Learns what would move to the chosen device. Dropped when the user has chosen another one meanwhile. */
  async getConfigList(): Promise<Outcome<readonly ReplaceConfigItem[]>> {
    const { visit, iotId: sourceIotId } = this;
    const { iotId: targetIotId = "" } = this.selectedDevice;
    const isChosen = () => this.selectedDevice.iotId === targetIotId;
    const failure = () => (isChosen() ? texts.configListEmpty : undefined);
    const outcome = await runAction({ key: `replace by ${targetIotId}`, failure, visit }, async () => {
      const configs = listOf((await getReplaceConfigList({ sourceIotId, targetIotId })).result);
      return configs.length > 0 ? configs : refuse();
    });
    return isChosen() ? outcome : DROPPED;
  }

  @action setConfigList(configs: readonly ReplaceConfigItem[]): void {
    this.configList = configs;
  }

  /**
   * Sends what hasn't moved yet, one by one. Goes on to its end whatever page is open: then with the devices of its
   * beginning, and without a trace in the store. Begun again meanwhile, it follows what is sent already.
   */
  async startDeviceReplace(configs = this.configList): Promise<void> {
    const { visit, iotId: sourceIotId, selectedDevice } = this;
    const { iotId: targetIotId = "" } = selectedDevice;
    const due = configs.filter(({ configId }) => this.replaceResult.get(configId)?.status !== configureSuccess);
    const pair = `${sourceIotId} by ${targetIotId}`;
    const followed = underWay.get(pair);
    const sent = followed ?? new Map<Id, Promise<ReplaceResultEntry>>();
    underWay.set(pair, sent);
    await withLoading(texts.pleaseWait, async () => {
      for (const { configId } of due) {
        const result = sent.get(configId) ?? move({ sourceIotId, targetIotId, configIds: [configId] });
        sent.set(configId, result);
        const entry = await result;
        if (!visit.over) this.setReplaceResult(configId, entry);
      }
    });
    if (!followed) underWay.delete(pair);
    if (!visit.over) this.updateConfigStatus();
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
}

async function move(request: Parameters<typeof replaceDevice>[0]): Promise<ReplaceResultEntry> {
  const { ok, failure } = await attempt(() => replaceDevice(request));
  return { status: ok ? configureSuccess : configureFail, message: failure?.message ?? "" };
}

export const DeviceReplaceStore = createStore(ReplacementStore);
clearAtSignOut({ DeviceReplaceStore });
