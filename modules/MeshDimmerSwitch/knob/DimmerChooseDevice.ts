/*
 * Connects the shared device list to the store that ties the knob to a lamp, and lets the user
 * leave for the making of a lamp group.
 */
import { BaseSelectDeviceList } from "../../base/page/device/BaseSelectDeviceList";
import { makeLampGroup } from "../../kit/lampGroup/makeLampGroup";
import type { DimmerStore } from "../DimmerStore";
import type { DimmerChooseDeviceStore, KnobParams } from "./DimmerChooseDeviceStore";

interface Stores {
  bundleModal: { DeviceDetailStore: DimmerStore; DimmerChooseDeviceStore: DimmerChooseDeviceStore };
}

/** "绑定智能灯" for the knob. */
export class DimmerChooseDevice extends BaseSelectDeviceList<Stores, KnobParams> {
  override initData(): DimmerChooseDeviceStore {
    return this.props.bundleModal.DimmerChooseDeviceStore;
  }

  override onOpen(): void {
    const store = this.initData();
    // Going back is handed over as `onDone`, which the store calls only once the binding has
    // succeeded.
    this.holdStore(store, () => store.initData(this.props.route.params, () => this.goBackOnce()));
  }

  /** "创建灯组" */
  override onRightPress(): void {
    const { navigation, route, bundleModal } = this.props;
    makeLampGroup(navigation, {
      meshBlutoothLink: bundleModal.DeviceDetailStore.meshBlutoothLink,
      back: () => navigation.navigate("DimmerChooseDevice", route.params),
      // Reads just the list again; the store's `initData` would also reset the ticked lamp to the
      // bound one.
      reload: () => this.initData().getDeviceList(),
    });
  }
}
