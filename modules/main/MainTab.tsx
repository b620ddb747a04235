import * as React from "react";
import { BundleNotice } from "../base/notice/AppNotices";
import type { BundleMessage } from "../base/notice/messages";
import { BasePage } from "../base/page/BasePage";
import type { RouteParams } from "../base/page/Navigation";
import { BundlePlugin } from "../base/plugin/BundlePlugin";
import { AddModal } from "./AddModal";

/**
 * One of the tabs of the user's home. It loads anew whenever it comes in front: chosen in the bar, or uncovered when the
 * bundle above closes.
 */
export abstract class MainTab<Stores extends object> extends BasePage<Stores, RouteParams, { isMenuShown: boolean }> {
  override state = { isMenuShown: false };

  private readonly bundleListener = {
    onBundleOpen: ({ name }: BundleMessage) => {
      if (name === "main" && this.props.navigation.isFocused()) this.reload();
    },
  };

  abstract reload(): void;

  override onOpen(): void {
    BundleNotice.addStoreNotice(this.bundleListener);
  }

  override onClose(): void {
    BundleNotice.removeStoreNotice(this.bundleListener);
  }

  override onFocus(): void {
    this.reload();
  }

  readonly showAddMenu = (): void => this.setState({ isMenuShown: true });
  private readonly hideAddMenu = () => this.setState({ isMenuShown: false });

  /** In the order of the menu's entries. */
  private readonly ways = [
    () => BundlePlugin.openBundle("SmartConfig"),
    () => this.props.navigation.navigate("SelectLampPage"),
    () => BundlePlugin.openBundle("Scene"),
  ];

  /** The "+" menu. `store` remembers that the user left the tab to add something. */
  renderAddMenu(store: { setIsAddShow(isAddShow: boolean): void }): React.ReactNode {
    const go = (index: number) => {
      this.hideAddMenu();
      store.setIsAddShow(true);
      this.ways[index]?.();
    };
    return <AddModal show={this.state.isMenuShown} onCancle={this.hideAddMenu} onGoToPange={go} />;
  }
}
