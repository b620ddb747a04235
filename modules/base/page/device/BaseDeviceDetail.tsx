import type * as React from "react";
import { Image, StyleSheet } from "react-native";
import { scale } from "../../resource/dimens";
import { images } from "../../resource/images";
import { strings } from "../../resource/strings";
import type { BaseWifiDeviceDetailStore } from "../../store/BaseWifiDeviceDetailStore";
import { LoadFailed } from "../../widget/state/Blank";
import { CardSwitch } from "../../widget/row/CardSwitch";
import { LoadingView } from "../../widget/state/LoadingView";
import type { NavigationBarProps } from "../../widget/layout/NavigationBar";
import { PageScroll } from "../../widget/layout/PageScroll";
import { BasePage } from "../BasePage";
import type { RouteParams } from "../Navigation";

export interface DeviceDetailPageConfig {
  hideUseImage?: boolean;
  hideOnOffSwitch?: boolean;
  scrollEnabled?: boolean;
}

export const BaseDeviceDetailPageConfig: Readonly<DeviceDetailPageConfig> = {
  hideUseImage: false,
  hideOnOffSwitch: true,
  scrollEnabled: true,
};

/** With what a device card opens a device's bundle. */
export interface DeviceLaunchParams extends RouteParams {
  iotId: string;
  elementIdentifier?: string;
  productKey?: string;
  /** The kind of product. */
  globalProductId?: number | string;
  isOwner?: number;
  netType?: string | number;
  deviceEntity?: unknown;
}

/** A device's main page over its detail store. A panel gives its store and its own controls. */
export abstract class BaseDeviceDetail<
  Stores extends object = object,
  Store extends BaseWifiDeviceDetailStore = BaseWifiDeviceDetailStore,
  State = unknown,
> extends BasePage<Stores, DeviceLaunchParams, State> {
  /** The bundle's detail store. */
  abstract initData(): Store;

  getInitPageProps(): DeviceDetailPageConfig | undefined {
    return BaseDeviceDetailPageConfig;
  }

  override navigationOptions(): NavigationBarProps {
    const store = this.initData();
    return {
      title: this.holds(store) ? store.deviceUseName : "",
      rightImageSrc: store.isShowRedPoint ? images.rightMoreIconRedPoint() : images.rightMoreIcon(),
    };
  }

  override onOpen(): void {
    this.holdStore(this.initData(), () => this.childrenComponentDidMount());
  }

  /** Override to hand the store further parameters, after the base has started the load. */
  childrenComponentDidMount(): void {
    const { iotId, elementIdentifier } = this.props.route.params;
    void this.initData().initGetApiData(iotId, elementIdentifier);
  }

  override onFocus(): void {
    const { record } = this.initData();
    if (record.hasFailed) void record.reload();
  }

  override onLeftPress(): void {
    this.props.navigation.closeBundle();
  }

  /** Without the record nobody knows the device's element, nor the user's rights. */
  override onRightPress(): void {
    if (this.initData().record.isLoaded) this.openMore();
  }

  /** "更多". Override where the bundle's settings page has another route. */
  openMore(): void {
    this.props.navigation.navigate("DeviceMoreSet");
  }

  onSwitchEvent(): void {
    void this.initData().controllerDeviceSwitch();
  }

  /** Drawn last inside the content. */
  onCustomizeDeviceDetailView(): React.ReactNode {
    return null;
  }

  /** Drawn below picture and on/off card. */
  renderChildren(): React.ReactNode {
    return null;
  }

  override renderContent(): React.ReactNode {
    const store = this.initData();
    const { hideUseImage, hideOnOffSwitch, scrollEnabled = true } = this.getInitPageProps() ?? {};
    if (store.isLoading) return <LoadingView />;
    if (store.record.hasFailed) {
      const text = store.isBackNet ? strings.no_net_work_str : undefined;
      return <LoadFailed text={text} onRetry={() => void store.record.reload()} />;
    }
    return (
      <PageScroll bounces={false} scrollEnabled={scrollEnabled} contentContainerStyle={styles.content}>
        {!hideUseImage && !!store.useImageSrc && <Image source={{ uri: store.useImageSrc }} style={styles.picture} />}
        {!hideOnOffSwitch && (
          <CardSwitch
            leftTitle={store.deviceUseName}
            title={store.room.roomName}
            switchValue={store.PowerSwitchValue}
            switchOnPressEvent={() => this.onSwitchEvent()}
          />
        )}
        {this.renderChildren()}
        {this.onCustomizeDeviceDetailView()}
      </PageScroll>
    );
  }
}

/** Above it there is room for a mesh device's link and battery. */
export const PICTURE = { top: scale(60), size: scale(250) };

const styles = StyleSheet.create({
  content: { alignItems: "center" },
  picture: { width: PICTURE.size, height: PICTURE.size, marginTop: PICTURE.top },
});
