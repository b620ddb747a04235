import { listOf, recordOf } from "../base/cloud/answers";
import { getDeviceInformation } from "../base/cloud/api/device";
import type { DeviceInformation } from "../base/cloud/records";
import { MESHBLUTOOTHLINKSTATUS } from "../base/constant/link";
import type { Device } from "../base/store/command";
import { Loadable } from "../base/store/Loadable";
import { createStore } from "../base/store/Store";
import { attempt } from "../base/util/Outcome";
import { INDICATOR } from "../kit/indicator/IndicatorStore";
import { getDeviceInfo, getDeviceKeys, type SwitchDetail, type SwitchKeyEntry } from "./Api";
import { WallSwitchStore } from "./WallSwitchStore";

interface WholeSwitch {
  information: DeviceInformation;
  keys: SwitchKeyEntry[];
  /** The grid works without it. */
  detail?: SwitchDetail;
}

async function readSwitch(iotId: string): Promise<WholeSwitch> {
  const information = recordOf((await getDeviceInformation(iotId)).result);
  // a key without its element would open the panel of the first
  const keys = listOf((await getDeviceKeys(iotId)).result).filter(({ element }) => element);
  const { value: detail } = await attempt(async () => recordOf((await getDeviceInfo(iotId)).result));
  return { information, keys, detail };
}

/** A wall switch as a whole. It is no element, so `whole` stands in for the record of one. */
export class ZeroDeviceSource extends WallSwitchStore {
  readonly whole = new Loadable<WholeSwitch | undefined>(undefined);

  constructor() {
    super();
    // until the cloud says otherwise
    this.setStatus("OFFLINE");
  }

  get keys(): SwitchKeyEntry[] {
    return this.whole.value?.keys ?? [];
  }

  getDeviceInfo(iotId: string): void {
    this.iotId = iotId;
    this.faultTable.fetch();
    void this.whole.load(() => readSwitch(iotId), { onLoaded: (whole) => this.take(whole!) });
  }

  override async reloadDevice({ visit }: Pick<Device, "visit"> = this.device): Promise<void> {
    if (!visit.over) await this.whole.reload();
  }

  private take({ information, detail }: WholeSwitch): void {
    this.deviceNickName = information.nickName ?? "";
    this.deviceName = information.deviceName ?? "";
    this.firewareVersion = information.firmwareVersion ?? "";
    this.isShowRedPoint = Boolean(information.upgradePrompt);
    this.productKey = information.pk ?? "";
    this.roleType = information.roleType;
    if (detail) {
      this.status = detail.status;
      this.takeProperties({ [INDICATOR]: detail.properties?.[INDICATOR]?.value ?? 0 });
      this.supportChangeGateway = Boolean(detail.supportChangeGateway);
      this.ownerGatewayIotId = detail.gatewayInfo?.iotId ?? "";
      this.ownerGatewayName = detail.gatewayInfo?.nickName ?? "";
    }
    if (this.status === "ONLINE") this.setBlutoothLinkStatus(MESHBLUTOOTHLINKSTATUS.no_link);
    else void this.startLinkMeshBlutooth();
  }
}

export const ZeroDeviceStore = createStore(ZeroDeviceSource);
