/*
 * Connects the shared settings pages with the socket's stores.
 */
import * as React from "react";
import { BaseDeviceManage } from "../base/page/device/BaseDeviceManage";
import { BaseMore } from "../base/page/device/BaseMore";
import { IndicatorRow } from "../kit/indicator/IndicatorRow";
import type { MeshSocketDetailSource } from "./MeshSocketDetailStore";
import type { SocketStores } from "./stores";

export class MeshSocketMorePage extends BaseMore<SocketStores, MeshSocketDetailSource> {
  override initData() {
    return this.props.MeshSocket.MeshSocketDetailStore;
  }

  override gotoDeviceManage(): void {
    this.props.navigation.navigate("MeshSocketManagePage");
  }

  /**
   * Works with the detail store because that one extends `IndicatorStore`.
   */
  override renderContentTwo() {
    return <IndicatorRow store={this.initData()} />;
  }
}

export class MeshSocketManagePage extends BaseDeviceManage<SocketStores> {
  override initData() {
    return this.props.MeshSocket.MeshSocketManageStore;
  }

  /**
   * This page needs two stores: its own from `initData`, and here the detail store, the same one
   * the socket's main page shows.
   */
  override initDeviceDetailDate() {
    return this.props.MeshSocket.MeshSocketDetailStore;
  }
}
