import type { DevicePurposeInfo } from "../base/cloud/records";
import { MESHBLUTOOTHLINKSTATUS } from "../base/constant/link";
import { createStore } from "../base/store/Store";
import { INDICATOR } from "../kit/indicator/IndicatorStore";
import { isSameKey, type Key, type KeyGroupInfo } from "../kit/key/Key";
import { WallSwitchStore } from "./WallSwitchStore";

/** One key of a wall switch. */
export class ZeroFireDetailSource extends WallSwitchStore {
  get groupInfo(): KeyGroupInfo {
    return (this.record.value as { groupInfo?: KeyGroupInfo | null } | undefined)?.groupInfo ?? {};
  }

  /** For the pages that change what the key does. */
  get key(): Key {
    const { iotId, elementId, deviceName, nickName } = this.device;
    // not by the visit: the panel begins a new one when another switch has closed above it
    const isShown = () => isSameKey(this, { iotId, elementId });
    return {
      iotId,
      elementId,
      deviceName,
      deviceNickName: nickName,
      meshBlutoothLink: () => (isShown() ? this.meshBlutoothLink : MESHBLUTOOTHLINKSTATUS.no_link),
      callBack: () => (isShown() ? this.reloadDevice() : undefined),
    };
  }

  protected override dealMeshChildrenApiSuccessData({ properties }: DevicePurposeInfo): void {
    this.takeProperties({ [INDICATOR]: 0, ...properties });
    if (!this.faultTable.isLoaded) this.faultTable.fetch();
  }
}

export const ZeroFireDetailStore = createStore(ZeroFireDetailSource);
