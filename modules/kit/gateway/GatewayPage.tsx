import type * as React from "react";
import type { ImageSourcePropType } from "react-native";
import { BaseMeshDeviceDetail } from "../../base/page/device/BaseMeshDeviceDetail";
import type { GatewayStore } from "./GatewayStore";
import { images } from "./resource/images";
import { strings } from "./resource/strings";
import { SetWIFICard } from "./SetWIFICard";
import { type GatewayStores, openWifiPage } from "./stores";

/** A card of the first page, and where it leads. */
export interface Entry {
  leftIcon: ImageSourcePropType;
  leftTitle: string;
  leftRemarkText?: string;
  onPressEvent: () => void;
}

/** The first page of a gateway: its picture, its cards, and the offline banner in the place of the link's. */
export abstract class GatewayPage<Gateway extends GatewayStore = GatewayStore> extends BaseMeshDeviceDetail<
  GatewayStores<Gateway>,
  Gateway
> {
  /** A visitor sees none of them. `subDevices` is the one that every gateway has. */
  protected abstract renderCards(subDevices: Entry): React.ReactNode;

  protected showsBanner(): boolean {
    return !this.initData().isOnline;
  }

  override initData(): Gateway {
    return this.props.bundleModal.DeviceDetailStore;
  }

  override renderMeshChildRenView(): React.ReactNode {
    const { subDeviceList: list, isVisitor } = this.initData();
    if (isVisitor()) return null;
    return this.renderCards({
      leftIcon: images.subDeviceManage(),
      leftTitle: strings.subDevices.title,
      leftRemarkText: list.isLoaded ? strings.subDevices.count(list.value.length) : undefined,
      onPressEvent: () => this.props.navigation.navigate("SubDeviceManagementPage"),
    });
  }

  override onCustomizeDeviceDetailView(): React.ReactNode {
    return null;
  }

  /** Outside what scrolls: on a small phone the cards would push it off the screen. */
  override onCustomizeView(): React.ReactNode {
    const store = this.initData();
    const isShown = store.record.isLoaded && this.showsBanner();
    return isShown && <SetWIFICard onPressEvent={() => void openWifiPage(this.props)} />;
  }
}
