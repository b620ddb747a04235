/*
 * Adds to the paged messages what a user can do with a row: delete it, or accept the invitation in
 * it. Both run under a key that holds the message's id, and accepting may lead on to a change of
 * the current home.
 */
import type { Id } from "../../base/cloud/records";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import { ownBundleOf } from "../../base/store/ownBundle";
import { createStore } from "../../base/store/Store";
import { confirmFamilyShare } from "../../kit/family/cloud";
import { MineDevicesStore } from "../devices/MineDevicesStore";
import { MESSAGE_TYPE, type MessageItem, SHARE_STATE } from "./cloud";
import { MessagePages } from "./MessagePages";
import { strings } from "./strings";

/** Plain messages, and invitations to a home. */
class MessageListSource extends MessagePages {
  async removeMessage(messageId: Id): Promise<void> {
    if (await confirm(strings.deleteMessage))
      await runAction({ key: `removeMessage ${messageId}` }, () => this.remove(messageId));
  }

  /** Accepts an invitation to a home, and offers to go there. */
  async confirmFamilyShare({ messageId, messageType, messageBody }: MessageItem): Promise<void> {
    const { familyId, roleType } = messageBody ?? {};
    if (Number(messageType) !== MESSAGE_TYPE.familyShare || familyId == null) return;
    // Taken before the first wait, so that `over` is later asked of the visit in which the user
    // tapped.
    const { visit } = this;
    const bundle = ownBundleOf(this);
    const key = `confirmFamilyShare ${messageId}`;
    const { ok } = await runAction({ key }, () => confirmFamilyShare({ familyId, roleType, agree: 1 }));
    if (!ok) return;
    // Comes before the visit is checked: the row counts as accepted even when the user has left.
    this.changeRow(messageId, { statusCode: SHARE_STATE.accepted });
    if (visit.over || !(await confirm(strings.visitHome))) return;
    await MineDevicesStore.selectFamily(familyId);
    // the tabs behind the bundle show whichever home is current now
    if (!visit.over) bundle?.closeBundle();
  }
}

export const MessageListStore = createStore(MessageListSource);
