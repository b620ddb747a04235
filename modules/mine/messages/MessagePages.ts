/*
 * Loads one category's messages page by page and takes out single rows. `getMessageList` has to
 * run first, because it sets the type that `loadPage` sends.
 */
import type { Id } from "../../base/cloud/records";
import { PagedList } from "../../base/store/PagedList";
import { DeleteMode } from "../DeleteMode";
import { getMessage, type MessageItem, PAGE_SIZE, removeMessage } from "./cloud";

/** The messages of one category. */
export class MessagePages extends PagedList<MessageItem> {
  override readonly pageSize = PAGE_SIZE;
  protected override readonly tellsFailure = false;
  /** A push may give it as text. */
  protected messageType: Id | undefined = undefined;
  readonly deleteMode = new DeleteMode();

  protected override async loadPage(currentPage: number, pageSize: number): Promise<MessageItem[]> {
    const { result } = await getMessage({ currentPage, pageSize, messageType: this.messageType });
    // An answer without data counts as an empty page, not as a failure.
    return result?.data ?? [];
  }

  override idOf({ messageId }: MessageItem): Id {
    return messageId;
  }

  getMessageList(messageType?: Id): Promise<void> {
    // Set before the refresh, since `loadPage` reads the field when it builds its query.
    this.messageType = messageType;
    return this.refresh();
  }

  protected remove(messageId: Id): Promise<void> {
    return this.removeRow(messageId, () => removeMessage(messageId));
  }
}
