import { action, observable } from "mobx";
import { listOf } from "../cloud/answers";
import { cleanConfigs, getConfigs } from "../cloud/api/device";
import { type FaultInfo, meshFaultOf } from "../dialog/ErrorCode";
import { type ActionOptions, runAction } from "../dialog/runAction";
import { refuse } from "../util/Outcome";
import { pause } from "../util/pause";
import { type Device, writeDevice } from "./command";
import { Loadable } from "./Loadable";
import { Store } from "./Store";

const texts = { clearing: "开始清除数据", cleared: "清除数据成功", failed: "清除数据失败" };
const FORGET = 4;
/** The device needs so long before its record is right again. */
const CLEAN_MS = 3000;

/** The store whose device is cleared. */
interface Owner {
  readonly device: Device;
  readonly faults?: FaultInfo[];
  /** The device has forgotten its configuration, and the store still shows it. */
  reloadDevice(device: Device): unknown;
}

interface ClearingOptions {
  /** Further work over the mesh, after the device has been told to forget and whatever it has answered. */
  afterMesh?: (device: Device) => Promise<unknown>;
  /** The cloud is asked also when the device has refused. */
  ignoresMeshAnswer?: boolean;
  /** No indicator, no toast and no waiting; the cloud is asked also for a device that is out of reach. */
  isSilent?: boolean;
}

/** Makes a device forget its settings and its groups: a part of its store. `ClearConfig` draws button and question. */
export class ConfigClearing extends Store {
  /** The question is on the screen. */
  @observable accessor isShowClear = false;
  private readonly configs = new Loadable<string[]>([]);

  constructor(
    private readonly owner: Owner,
    private readonly options: ClearingOptions = {},
  ) {
    super();
  }

  /** What would be cleared, one line for each kind. */
  get clearMsg(): string {
    return this.configs.value.map((kind, i) => `${i + 1}、${kind}\n`).join("");
  }

  @action setIsShowClear(isShown: boolean): void {
    this.isShowClear = isShown;
  }

  async getClearConfig(): Promise<void> {
    const { iotId } = this.owner.device;
    if (iotId) await this.configs.load(async () => listOf((await getConfigs(iotId)).result));
  }

  /** A device out of reach of phone and cloud keeps everything. */
  async startClearConfig(): Promise<void> {
    const { device, faults = [] } = this.owner;
    const { iotId, isLinked, isOnline, visit } = device;
    const { isSilent } = this.options;
    if (!iotId || (!isLinked && !isOnline && !isSilent)) return;
    const manner: ActionOptions<string> = isSilent
      ? { failure: false }
      : { loading: texts.clearing, success: (message) => message || texts.cleared, failure: texts.failed };
    await runAction({ key: `clearConfig ${iotId}`, visit, ...manner }, async () => {
      if (isLinked) await this.clearOverMesh(device, faults);
      const { message } = await cleanConfigs(iotId);
      if (!isSilent) await pause(CLEAN_MS);
      await this.owner.reloadDevice(device);
      return message;
    });
  }

  private async clearOverMesh(device: Device, faults: FaultInfo[]): Promise<void> {
    const { afterMesh, ignoresMeshAnswer } = this.options;
    const { failure } = await writeDevice(device, { RecoveryMode: FORGET });
    await afterMesh?.(device);
    if (!failure || ignoresMeshAnswer) return;
    const fault = meshFaultOf(failure, faults);
    refuse(fault && device.nickName + fault);
  }
}
