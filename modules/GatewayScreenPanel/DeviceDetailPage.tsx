/*
 * Shows the gateway's first page as a grid of three cards: the sub-devices, whose entry the base
 * class hands in, the screen and the keys. The store from `initData` decides what the screen card
 * does.
 */
import type * as React from "react";
import { TileGrid } from "../base/widget/layout/TileGrid";
import { type Entry, GatewayPage } from "../kit/gateway/GatewayPage";
import type { ScreenGatewayStore } from "./DeviceDetailStore";
import { images } from "./resource/images";
import { strings } from "./resource/strings";
import { SquareCard } from "./SquareCard";

export class DeviceDetailPage extends GatewayPage<ScreenGatewayStore> {
  override childrenComponentDidMount(): void {
    super.childrenComponentDidMount();
    // The launch parameter may be missing; the store then falls back on the product id in its own
    // product info.
    this.initData().setGlobalProductId(this.props.route.params.globalProductId);
  }

  private readonly onScreenSettingPress = (): void => {
    const store = this.initData();
    // An offline gateway stops here, before either branch. The key card has no such check and
    // opens its page regardless.
    if (!store.checkOnline()) return;
    // A large screen gets no page of its own, just the home's data.
    if (store.isLargeScreen) void store.syncLargeScreenData();
    else this.props.navigation.navigate("ScreenSettingPage", { iotId: store.iotId, elementId: store.elementId });
  };

  protected override renderCards(subDevices: Entry): React.ReactNode {
    return (
      <TileGrid>
        <SquareCard {...subDevices} />
        <SquareCard
          leftIcon={images.screenSetting()}
          leftTitle={strings.screenSettingTitle}
          leftRemarkText={strings.screenSettingSubTitle}
          onPressEvent={this.onScreenSettingPress}
        />
        <SquareCard
          leftIcon={images.keySetting()}
          leftTitle={strings.switchSet}
          leftRemarkText={strings.switchSetSubTitle}
          onPressEvent={() => this.props.navigation.navigate("KeyConfigPage")}
        />
      </TileGrid>
    );
  }
}
