/*
 * Builds the settings pages for a single key and for the whole switch on the shared base pages.
 * Each page names its store in `initData`, and the rows work on whatever that returns, so the
 * indicator light and the clearing are written once for both. The manage page is common to both
 * ways in and tells them apart by the route parameter `fromDevice`.
 */
import type * as React from "react";
import { askName } from "../base/dialog/askName";
import { BaseDeviceManage } from "../base/page/device/BaseDeviceManage";
import { BaseMore } from "../base/page/device/BaseMore";
import { ClearConfig } from "../base/widget/button/ClearConfig";
import { CardGroup } from "../base/widget/row/CardGroup";
import { CardText } from "../base/widget/row/CardText";
import { IndicatorRow } from "../kit/indicator/IndicatorRow";
import { strings } from "./resource";
import type { Stores } from "./stores";
import type { WallSwitchStore } from "./WallSwitchStore";

/** "更多设置" with the rows that a key and the whole switch share. */
abstract class SwitchMorePage extends BaseMore<Stores, WallSwitchStore> {
  override renderContentTwo(): React.ReactNode {
    return <IndicatorRow store={this.initData()} />;
  }

  override bottomContentView(): React.ReactNode {
    return <ClearConfig of={this.initData()} />;
  }
}

export class ZeroFireMorePage extends SwitchMorePage {
  override initData(): WallSwitchStore {
    return this.props.ZeroFire.ZeroFireDetailStore;
  }

  /**
   * Sent without `fromDevice`, so the manage page works on the key's store.
   */
  override gotoDeviceManage(): void {
    this.props.navigation.navigate("ZeroFireManagePage");
  }

  /**
   * Sets id and name together, so that the store never keeps the name of one gateway with the id
   * of another. The grid's store isn't touched; it catches up when the grid gets the focus and
   * reloads.
   */
  changeGateway({ iotId, nickName }: { iotId: string; nickName: string }): void {
    this.initData().setOwnerGatewayIotId(iotId);
    this.initData().setOwnerGatewayName(nickName);
  }
}

export class ZeroFireDeviceMorePage extends SwitchMorePage {
  override initData(): WallSwitchStore {
    return this.props.ZeroFire.ZeroDeviceStore;
  }

  override gotoDeviceManage(): void {
    this.props.navigation.navigate("ZeroFireManagePage", { fromDevice: true });
  }

  /**
   * The id is read before the dialog opens, so the name goes to the switch the user was looking
   * at, whatever the store holds by then.
   */
  private readonly renameSwitch = (): void => {
    const store = this.initData();
    const { iotId, nickName } = store.device;
    askName(nickName, strings.device_device_name_placeholder, (name) => store.saveDeviceName(iotId, name));
  };

  /** The whole switch has a name, and no room: its keys have theirs. */
  protected override renderNameAndRoom(): React.ReactNode {
    // `isVisitor` is taken off the store and called alone, so it has to work without `this`.
    const { deviceNickName, isVisitor } = this.initData();
    if (isVisitor()) return null;
    return (
      <CardGroup>
        <CardText leftTitle={strings.device_use_name} title={deviceNickName} onPressEvent={this.renameSwitch} />
      </CardGroup>
    );
  }
}

/** "设备管理", of the whole switch by either way. */
export class ZeroFireManagePage extends BaseDeviceManage<Stores, { fromDevice?: boolean }> {
  override initData() {
    return this.props.ZeroFire.ZeroFireManageStore;
  }

  /**
   * The store must be the one of the page that led here, or a change would show up on the wrong
   * panel.
   */
  override initDeviceDetailDate(): WallSwitchStore {
    const { ZeroFire, route } = this.props;
    return route.params.fromDevice ? ZeroFire.ZeroDeviceStore : ZeroFire.ZeroFireDetailStore;
  }
}
