/*
 * Shows the invitations to shared devices and lets the user agree to them or delete them. On
 * opening, the page holds its store and has it load the messages of the deviceShare type. Messages
 * draws the list and reports taps, which the page passes on to the store.
 */
import type * as React from "react";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CategoryPage } from "./CategoryPage";
import { MESSAGE_TYPE, type MessageItem } from "./cloud";
import type { DeviceShareStore } from "./DeviceShareStore";
import { Messages } from "./Messages";
import { strings } from "./strings";

/** Invitations to devices. */
export class DeviceSharePage extends CategoryPage<{ DeviceShareStore: typeof DeviceShareStore }> {
  private readonly store = this.props.DeviceShareStore;

  override navigationOptions(): NavigationBarProps {
    const { mList, deleteMode } = this.store;
    return { title: strings.share.title, rightText: mList.length > 0 ? deleteMode.buttonText : undefined };
  }

  override onRightPress(): void {
    // Repeats the condition of the button's text, so delete mode can't be switched on without
    // rows.
    if (this.store.mList.length > 0) this.store.deleteMode.toggle();
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getMessageList(MESSAGE_TYPE.deviceShare));
  }

  /**
   * Arrow fields keep this when Messages calls them.
   */
  private readonly delete = ({ messageId }: MessageItem) => void this.store.deleteMsg(messageId);
  private readonly agree = (invitation: MessageItem) => void this.store.agreeShare(invitation);

  override renderContent(): React.ReactNode {
    return <Messages list={this.store} onRefresh={this.store.onRefresh} onDelete={this.delete} onAgree={this.agree} />;
  }
}
