import * as React from "react";
import { BaseDeviceManage } from "../base/page/device/BaseDeviceManage";
import { BaseMore } from "../base/page/device/BaseMore";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardSwitch } from "../base/widget/row/CardSwitch";
import type { MeshSocketDetailSource } from "./MeshSocketDetailStore";
import { strings } from "./resource";
import type { SocketStores } from "./stores";

export class MeshSocketMorePage extends BaseMore<SocketStores, MeshSocketDetailSource> {
  override initData() {
    return this.props.MeshSocket.MeshSocketDetailStore;
  }

  override gotoDeviceManage(): void {
    this.props.navigation.navigate("MeshSocketManagePage");
  }

  override renderContentTwo() {
    const store = this.initData();
    if (store.isVisitor()) return null;
    return (
      <CardGroup>
        <CardSwitch
          leftTitle={strings.indicator}
          switchValue={store.indicatorLight}
          switchOnPressEvent={() => store.switchIndicator()}
        />
      </CardGroup>
    );
  }
}

export class MeshSocketManagePage extends BaseDeviceManage<SocketStores> {
  override initData() {
    return this.props.MeshSocket.MeshSocketManageStore;
  }

  override initDeviceDetailDate() {
    return this.props.MeshSocket.MeshSocketDetailStore;
  }
}
