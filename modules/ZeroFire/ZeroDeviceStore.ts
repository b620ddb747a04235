import { mapValues } from "es-toolkit/object/mapValues";
import { listOf, recordOf } from "../base/cloud/answers";
import { getDeviceInformation } from "../base/cloud/api/device";
import type { DevicePurposeInfo, OnlineStatus } from "../base/cloud/records";
import { createStore } from "../base/store/Store";
import { attempt } from "../base/util/Outcome";
import { presentValues } from "../base/util/presentValues";
import { INDICATOR } from "../kit/indicator/IndicatorStore";
import { getDeviceInfo, getDeviceKeys, type SwitchDetail, type SwitchKeyEntry } from "./Api";
import { WallSwitchStore } from "./WallSwitchStore";

const NO_ELEMENT = { elementId: "", purposeName: "", roomName: "", roomId: "", isOwner: 1, controlPanelImages: {} };

/** A wall switch as a whole. It is no element: its record is put together from what the cloud knows of the device. */
export class ZeroDeviceSource extends WallSwitchStore {
  constructor() {
    super();
    // until the cloud says otherwise
    this.setStatus("OFFLINE");
  }

  get keys(): SwitchKeyEntry[] {
    return (this.record.value as { keys?: SwitchKeyEntry[] } | undefined)?.keys ?? [];
  }

  getDeviceInfo(iotId: string): void {
    this.faultTable.fetch();
    void this.initGetApiData(iotId);
  }

  protected override async askRecord(iotId: string): Promise<DevicePurposeInfo & { keys: SwitchKeyEntry[] }> {
    const { nickName, pk, ...information } = recordOf((await getDeviceInformation(iotId)).result);
    // a key without its element would open the panel of the first
    const keys = listOf((await getDeviceKeys(iotId)).result).filter(({ element }) => element);
    // the grid works without it, and what the store shows then stays
    const { value: detail = this.detail } = await attempt(async () => recordOf((await getDeviceInfo(iotId)).result));
    return {
      ...NO_ELEMENT,
      ...information,
      deviceNickName: nickName,
      product: { productKey: pk },
      status: detail.status,
      properties: {
        [INDICATOR]: 0,
        ...presentValues(mapValues(detail.properties ?? {}, (property) => property?.value)),
      },
      supportChangeGateway: detail.supportChangeGateway,
      owningGateway: detail.gatewayInfo as DevicePurposeInfo["owningGateway"],
      keys,
    };
  }

  /** Only a change of room needs them, and the whole switch has no room. */
  override async getActivationTips(): Promise<void> {}

  private get detail(): SwitchDetail {
    const { indicatorLight: value, supportChangeGateway, ownerGatewayIotId: iotId, ownerGatewayName: nickName } = this;
    return {
      status: this.status as OnlineStatus,
      properties: { [INDICATOR]: { value } },
      supportChangeGateway,
      gatewayInfo: { iotId, nickName },
    };
  }
}

export const ZeroDeviceStore = createStore(ZeroDeviceSource);
