import type * as React from "react";
import { StyleSheet } from "react-native";
import { askName } from "../../dialog/askName";
import { strings } from "../../resource/strings";
import type { BaseDeviceDetailStore } from "../../store/BaseDeviceDetailStore";
import type { BaseMeshDeviceDetailStore } from "../../store/BaseMeshDeviceDetailStore";
import type { Loadable } from "../../store/Loadable";
import { COMMON_PRO_URL } from "../../util/h5";
import { CardGroup } from "../../widget/row/CardGroup";
import { CardText } from "../../widget/row/CardText";
import { PageScroll } from "../../widget/layout/PageScroll";
import { LoadView } from "../../widget/state/LoadView";
import { BasePage } from "../BasePage";

/** True hides the row. What a panel's own record leaves out is shown. */
export interface MorePageConfig {
  hideUseName?: boolean;
  hideUseRoom?: boolean;
  hideDeviceManage?: boolean;
  hideDeviceShare?: boolean;
  hideCommonQuestion?: boolean;
  hideChangeGateway?: boolean;
  hideDeviceOTA?: boolean;
}

export const BaseMorePageConfig: Readonly<MorePageConfig> = {
  hideUseName: false,
  hideUseRoom: false,
  hideDeviceManage: false,
  hideDeviceShare: false,
  hideCommonQuestion: true,
  hideChangeGateway: false,
  hideDeviceOTA: false,
};

/** Only a mesh device has these. */
type DetailStore = BaseDeviceDetailStore & Partial<Pick<BaseMeshDeviceDetailStore, "isMeshDevice" | "PositionId">>;

/** "更多设置" of a device: what all devices share, with four places for a panel's own rows. All values live in its store. */
export abstract class BaseMore<
  Stores extends object = object,
  Store extends DetailStore = DetailStore,
> extends BasePage<Stores> {
  protected override readonly pageTitle = strings.more_page_title;

  /** The bundle's detail store. */
  abstract initData(): Store;

  getInitPageProps(): MorePageConfig {
    const store = this.initData();
    return { ...BaseMorePageConfig, hideChangeGateway: store.isVisitor() || !store.supportChangeGateway };
  }

  override onOpen(): void {
    this.childrenComponentDidMount();
  }

  override onClose(): void {
    this.childrenComponentWillUnmount();
  }

  childrenComponentDidMount(): void {}

  childrenComponentWillUnmount(): void {}

  // A panel's own groups, from above to below

  renderContentOne(): React.ReactNode {
    return null;
  }

  renderContentTwo(): React.ReactNode {
    return null;
  }

  renderContentThree(): React.ReactNode {
    return null;
  }

  bottomContentView(): React.ReactNode {
    return null;
  }

  /** A white bar at the lower end of the page. */
  renderBar(): React.ReactNode {
    return null;
  }

  /** By the time that something is saved, the bundle may show another device. */
  private forThisDevice<Value>(show: (value: Value) => void): (value: Value) => void {
    const { visit } = this.initData().device;
    return (value) => {
      if (!visit.over) show(value);
    };
  }

  readonly editUseInfo = (): void => {
    const store = this.initData();
    const { device } = store;
    askName(store.deviceUseName, strings.device_use_name_placeholder, (name) => store.saveUseName(device, name));
  };

  readonly editRoom = (): void => {
    const store = this.initData();
    this.props.navigation.navigate("ChangeDeviceUseRoom", {
      iotId: store.iotId,
      elementId: store.elementId,
      room: store.room,
      isMeshDevice: store.isMeshDevice,
      status: store.status,
      deviceName: store.deviceName,
      PositionId: store.PositionId,
      isShowActivationDialog: store.isShowActivationDialog,
      activationDialogString: store.activationDialogString,
      callbackEvent: this.forThisDevice(store.changeDeviceUseRoom),
    });
  };

  /** Override where the bundle's management page has another route. */
  gotoDeviceManage(): void {
    this.props.navigation.navigate("DeviceManage");
  }

  readonly onChangeGateway = (): void => {
    const store = this.initData();
    this.props.navigation.navigate("ChangeGatewayPage", {
      iotId: store.iotId,
      gatewayId: store.ownerGatewayIotId,
      changeGatewayCallback: this.forThisDevice(({ iotId, nickName }: { iotId: string; nickName: string }) => {
        store.setOwnerGatewayIotId(iotId);
        store.setOwnerGatewayName(nickName);
      }),
    });
  };

  /** The red dot goes at once, whatever the upgrade page then finds. */
  readonly firmUpdate = (): void => {
    const store = this.initData();
    store.setIsShowRedPoint(false);
    this.props.navigation.navigate("OTAUpgradePage", { iotId: store.iotId, deviceInfo: store });
  };

  readonly commonProEvent = (): void => {
    const url = COMMON_PRO_URL(this.initData().productKey);
    this.props.navigation.navigate("H5Page", { title: strings.common_question, url });
  };

  /** The first group. Override it where the page shows no single element. */
  protected renderNameAndRoom(): React.ReactNode {
    const store = this.initData();
    const hidden = this.getInitPageProps();
    if (store.isVisitor() || Number(store.shareType) === 1) return null;
    return (
      <CardGroup>
        {!hidden.hideUseName && (
          <CardText leftTitle={strings.device_use_name} title={store.deviceUseName} onPressEvent={this.editUseInfo} />
        )}
        {!hidden.hideUseRoom && (
          <CardText leftTitle={strings.device_room} title={store.room.roomName} onPressEvent={this.editRoom} />
        )}
      </CardGroup>
    );
  }

  /** What the rows wait for. Override it where the store is filled by something other than an element's record. */
  protected get source(): Loadable<unknown> {
    return this.initData().record;
  }

  /** The record is loaded anew when another device of the bundle has closed above this page: the rights wait for it. */
  override renderContent(): React.ReactNode {
    return <LoadView of={this.source}>{() => this.renderRows()}</LoadView>;
  }

  private renderRows(): React.ReactNode {
    const store = this.initData();
    const hidden = this.getInitPageProps();
    const isVisitor = store.isVisitor();
    return (
      <PageScroll bar={this.renderBar()}>
        {this.renderNameAndRoom()}
        {!hidden.hideDeviceManage && (
          <CardGroup>
            <CardText
              leftTitle={strings.device_manage_title}
              title={store.deviceNickName}
              onPressEvent={() => this.gotoDeviceManage()}
            />
          </CardGroup>
        )}
        {this.renderContentOne()}
        {!hidden.hideChangeGateway && store.isMeshDevice && (
          <CardGroup>
            <CardText
              leftTitle={strings.gateway_connect}
              title={store.ownerGatewayName}
              onPressEvent={this.onChangeGateway}
            />
          </CardGroup>
        )}
        {this.renderContentTwo()}
        {!isVisitor && !hidden.hideDeviceOTA && (
          <CardGroup>
            <CardText
              size="middle"
              leftTitle={strings.firmware_update}
              title={store.firewareVersion}
              titleStyle={styles.version}
              numberLines={2}
              showRedPoint={store.isShowRedPoint}
              onPressEvent={this.firmUpdate}
            />
          </CardGroup>
        )}
        {!isVisitor && !hidden.hideCommonQuestion && (
          <CardGroup>
            <CardText leftTitle={strings.common_question} onPressEvent={this.commonProEvent} />
          </CardGroup>
        )}
        {this.renderContentThree()}
        {this.bottomContentView()}
      </PageScroll>
    );
  }
}

const styles = StyleSheet.create({
  version: { textAlign: "right" },
});
