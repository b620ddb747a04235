/*
 * Shows one category of messages, picked by the route's `type`, and ties the rows to the store.
 * Opening the page holds the store and loads the list. The bar's right button flips the store's
 * delete mode, and from then on a tap on a row deletes it instead of opening it.
 */
import type * as React from "react";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { CategoryPage } from "./CategoryPage";
import type { MessageItem } from "./cloud";
import type { MessageListStore } from "./MessageListStore";
import { Messages } from "./Messages";

/** Plain messages, or invitations to a home. */
export class MessageListPage extends CategoryPage<{ MessageListStore: typeof MessageListStore }> {
  private readonly store = this.props.MessageListStore;

  override navigationOptions(): NavigationBarProps {
    return { title: this.props.route.params.title, rightText: this.store.deleteMode.buttonText };
  }

  override onRightPress(): void {
    this.store.deleteMode.toggle();
  }

  override onOpen(): void {
    this.holdStore(this.store, () => this.store.getMessageList(this.props.route.params.type));
  }

  /**
   * A field, like the two below, so that the rows get the same function in every drawing.
   */
  private readonly open = (messageDetail: MessageItem) =>
    this.props.navigation.navigate("MessageDetailPage", { messageDetail });
  private readonly delete = ({ messageId }: MessageItem) => void this.store.removeMessage(messageId);
  private readonly agree = (message: MessageItem) => void this.store.confirmFamilyShare(message);

  override renderContent(): React.ReactNode {
    return <Messages list={this.store} onOpen={this.open} onDelete={this.delete} onAgree={this.agree} />;
  }
}
