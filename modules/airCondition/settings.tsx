/*
 * Holds the settings pages of the gateway and of its units. Each page picks its store from
 * `bundleModal`, and that choice decides which device it works on. A unit's settings lead to the
 * gateway's device management, with a flag that tells where the user came from.
 */
import type * as React from "react";
import { BaseDeviceManage } from "../base/page/device/BaseDeviceManage";
import { BaseMore } from "../base/page/device/BaseMore";
import { DeviceMoreSet as PanelMoreSet } from "../base/page/device/panelPages";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardText } from "../base/widget/row/CardText";
import type { UnitStore } from "./AirConditionDetailStore";
import type { GatewayStore } from "./DeviceDetailStore";
import type { Stores } from "./stores";
import { strings } from "./strings";

/** "更多设置" of the gateway. */
export class DeviceMoreSet extends PanelMoreSet<GatewayStore> {
  override renderContentTwo(): React.ReactNode {
    const store = this.initData();
    // A visitor may operate the units but not refresh their cards, so the row is left out.
    if (store.isVisitor()) return null;
    return (
      <CardGroup>
        <CardText
          size="big"
          leftTitle={strings.refreshCards}
          leftRemarkText={strings.refreshCardsRemark}
          onPressEvent={() => void store.syncAirConditionListAction()}
        />
      </CardGroup>
    );
  }
}

/** "更多设置" of a unit: name and room are its own, all else is the gateway's. */
export class AirConditionMoreSet extends BaseMore<Stores, UnitStore> {
  override initData(): UnitStore {
    return this.props.bundleModal.AirConditionDetailStore;
  }

  override gotoDeviceManage(): void {
    // Without the flag, `DeviceManage` would take the gateway's store, which may not be loaded
    // when a unit was opened on its own.
    this.props.navigation.navigate("DeviceManage", { fromChildPage: true });
  }
}

/** "设备管理" of the gateway, from its own settings or from those of a unit. */
export class DeviceManage extends BaseDeviceManage<Stores, { fromChildPage?: boolean }> {
  override initData() {
    return this.props.bundleModal.DeviceManageStore;
  }

  override initDeviceDetailDate() {
    const { AirConditionDetailStore, DeviceDetailStore } = this.props.bundleModal;
    // A missing flag counts as coming from the gateway's own settings.
    return this.props.route.params.fromChildPage ? AirConditionDetailStore : DeviceDetailStore;
  }
}
