/*
 * Adapts the shared management page to lamps: the base class gets its two stores from here, and a
 * card leads to the replacement of the device.
 */
import type * as React from "react";
import { BaseDeviceManage } from "../../../base/page/device/BaseDeviceManage";
import type { BaseDeviceManageStore } from "../../../base/store/BaseDeviceManageStore";
import { CardText } from "../../../base/widget/row/CardText";
import type { LampDetailStore } from "../LampDetailStore";
import { strings } from "../resource";
import type { LampStores } from "../stores";

export class LampManagePage extends BaseDeviceManage<LampStores> {
  override initData(): BaseDeviceManageStore {
    return this.props.lamp.LampManageStore;
  }

  override initDeviceDetailDate(): LampDetailStore {
    return this.props.lamp.LampDetailStore;
  }

  override renderContentOne(): React.ReactNode {
    const lamp = this.initDeviceDetailDate();
    // Neither a visitor nor a light group is offered a replacement. Mind the difference: isVisitor
    // has to be called, isLightGroup is a plain value.
    if (lamp.isVisitor() || lamp.isLightGroup) return null;
    return (
      <CardText
        leftTitle={strings.deviceReplace}
        onPressEvent={() => this.props.navigation.navigate("DeviceReplace")}
      />
    );
  }
}
