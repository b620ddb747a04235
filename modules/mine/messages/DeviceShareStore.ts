/*
 * Adds to the paged message list what invitations need: deleting one and agreeing to one. Both ask
 * the user first and then run as an action with its own loading, success and failure texts.
 * Agreeing goes through the IoT platform and the product's cloud before the row changes.
 */
import { saveShareStatus } from "../../base/cloud/api/share";
import type { Id } from "../../base/cloud/records";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import { FyPlugin } from "../../base/plugin/FyPlugin";
import { createStore } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import { type MessageItem, SHARE_STATE } from "./cloud";
import { MessagePages } from "./MessagePages";
import { strings } from "./strings";

const texts = strings.share;

/** Invitations to devices that others share with the user. */
class DeviceShareSource extends MessagePages {
  /** The list is pulled down. */
  readonly onRefresh = (): void => {
    // A pull is ignored while a page is loading in either direction, so two loads don't work on
    // the list at once.
    if (!this.isDownLoading && !this.isUpLoading) void this.refresh();
  };

  async deleteMsg(messageId: Id): Promise<void> {
    if (!(await confirm({ title: texts.askDelete }))) return;
    const words = { loading: texts.deleting, success: texts.deleted, failure: () => texts.notDeleted };
    await runAction({ key: `removeMessage ${messageId}`, ...words }, () => this.remove(messageId));
  }

  async agreeShare(invitation: MessageItem): Promise<void> {
    const { messageId } = invitation;
    if (!(await confirm({ title: texts.askAgree }))) return;
    const words = { loading: texts.agreeing, success: texts.agreed, failure: () => texts.notAgreed };
    const { ok } = await runAction({ key: `agreeShare ${messageId}`, ...words }, () => accept(invitation));
    // Marks the row as accepted on the spot, without loading the list again; after a failure it
    // keeps its old status.
    if (ok) this.changeRow(messageId, { statusCode: SHARE_STATE.accepted });
  }
}

/** The IoT platform keeps the share; the product's own cloud only records it. */
async function accept({ messageBody, userPhoneNo }: MessageItem): Promise<void> {
  const { iotId, batchId, identityId } = messageBody ?? {};
  // A message without a body has neither id and is refused here, before the first call. The steps
  // below rely on both being present.
  if (!iotId || !batchId) refuse();
  // The order matters: the login comes before the confirmation, and the cloud is told last, so it
  // doesn't record an acceptance that the platform has refused.
  if (!isSuccess(await FyPlugin.loginALBBAccount())) refuse();
  if (!isSuccess(await FyPlugin.confirmALBBShare(batchId, 1))) refuse();
  await saveShareStatus(iotId, { statusCode: SHARE_STATE.accepted, batchId, identityId, userPhoneNo });
}

export const DeviceShareStore = createStore(DeviceShareSource);
