import { action, observable } from "mobx";
import { createStore, Store } from "../../base/store/Store";

export const LOCAL_TAB = 0;

class UpgradeTabs extends Store {
  /** 0 the upgrades by the phone, 1 those by the cloud. */
  @observable accessor selectedTab = LOCAL_TAB;

  @action setSelectedTab(tab: number): void {
    this.selectedTab = tab;
  }
}

export const UpgradeListStore = createStore(UpgradeTabs);
