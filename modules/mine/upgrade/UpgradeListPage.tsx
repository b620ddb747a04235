/*
 * Puts the upgrades by phone and those by cloud under two tabs and decides when the local store
 * may work. Focus, blur and the bundle's place in front are passed on to that store only while its
 * tab is selected. The back key, the history button and a change of tab all go through leaveBy,
 * which asks first if a transfer is running; closing then hides the store and drops the Bluetooth
 * link.
 */
import { reaction } from "mobx";
import type * as React from "react";
import { confirm } from "../../base/dialog/confirm";
import { BasePage } from "../../base/page/BasePage";
import { BlueToothPlugin } from "../../base/plugin/BlueToothPlugin";
import { PillTabs } from "../../base/widget/button/PillTabs";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { images } from "../resource";
import type { LocalUpgrades } from "./BleUpgradeStore";
import { BleUpgradeView } from "./BleUpgradeView";
import { texts } from "./strings";
import { LOCAL_TAB, type UpgradeListStore } from "./UpgradeListStore";
import type { CloudUpgrades } from "./WifiUpgradeStore";
import { WifiUpgradeView } from "./WifiUpgradeView";

interface Stores {
  UpgradeListStore: typeof UpgradeListStore;
  BleUpgradeStore: LocalUpgrades;
  WifiUpgradeStore: CloudUpgrades;
}

/** The new firmware of all devices of the home. Leaving the local tab, by any way, ends its scan and its upgrades. */
export class UpgradeListPage extends BasePage<Stores> {
  private readonly local = this.props.BleUpgradeStore;
  private readonly cloud = this.props.WifiUpgradeStore;
  private readonly tabs = this.props.UpgradeListStore;
  protected override readonly takesBackKey = true;
  private stopWatching?: () => void;

  /**
   * Asks whether the page holds the store as well as which tab is selected, so that focus and blur
   * leave a store alone that the page doesn't hold.
   */
  private get isOnLocalTab(): boolean {
    return this.holds(this.local) && this.tabs.selectedTab === LOCAL_TAB;
  }

  override navigationOptions(): NavigationBarProps {
    return { title: texts.firmwareUpgrade, rightImageSrc: images.downMore(), rightLabel: texts.history };
  }

  override onOpen(): void {
    this.holdStore(this.tabs, () => {});
    this.holdStore(this.cloud, () => {});
    this.holdStore(this.local, () => {
      this.local.open();
      void this.local.getTaskList();
    });
    // A reaction runs on changes only, not when it is set up. It lives until onClose calls the
    // function kept here.
    this.stopWatching = reaction(this.props.navigation.isBundleInFront, (isInFront) => {
      if (this.isOnLocalTab) this.local.setIsCovered(!isInFront);
    });
  }

  /** The user may come from the phone's settings, with Bluetooth switched on. */
  override onAppActive(): void {
    this.local.startScan();
  }

  override onFocus(): void {
    if (this.isOnLocalTab) this.local.show();
  }

  override onBlur(): void {
    if (this.isOnLocalTab) this.local.hide();
  }

  override onClose(): void {
    this.stopWatching?.();
    // On the cloud tab there is nothing to hide: changeTab did it on the way there.
    if (!this.isOnLocalTab) return;
    this.local.hide();
    BlueToothPlugin.disconnectDevice();
  }

  override onLeftPress(): void {
    void this.leaveBy(() => this.props.navigation.closeBundle());
  }

  override onRightPress(): void {
    void this.leaveBy(() => this.props.navigation.navigate("UpgradeHistoryPage"));
  }

  private readonly changeTab = (tab: number) => {
    // Without this, a tap on the selected tab would hide the local store, and during a transfer
    // ask the user for nothing.
    if (tab === this.tabs.selectedTab) return;
    void this.leaveBy(() => {
      this.local.hide();
      this.tabs.setSelectedTab(tab);
      void (tab === LOCAL_TAB ? this.local : this.cloud).getTaskList();
    });
  };

  /** While the phone upgrades a device, the user is warned first. */
  private async leaveBy(way: () => void): Promise<void> {
    // With no transfer the way is taken within the same call, before any await, so the tap acts at
    // once.
    if (!this.local.taskIsUpgrading) return way();
    const isSure = await confirm({ title: texts.notice, message: texts.exitBleUpgradeWarning });
    // The page may have given up the store while the question stood open; a late yes must not
    // navigate then.
    if (isSure && this.holds(this.local)) way();
  }

  override renderContent(): React.ReactNode {
    const { selectedTab } = this.tabs;
    return (
      <>
        <PillTabs titles={texts.tabs} selected={selectedTab} onSelect={this.changeTab} />
        {selectedTab === LOCAL_TAB ? <BleUpgradeView store={this.local} /> : <WifiUpgradeView store={this.cloud} />}
      </>
    );
  }
}
