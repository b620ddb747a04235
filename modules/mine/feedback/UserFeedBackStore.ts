/*
 * Holds what the feedback pages share, namely the products, the draft, the sent records and the
 * delete mode, and makes the cloud and host calls for them. Lists load through Loadable, while the
 * user's actions run through runAction, whose result decides whether local state changes.
 */
import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { confirm } from "../../base/dialog/confirm";
import { runAction } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { refuse } from "../../base/util/Outcome";
import { DeleteMode } from "../DeleteMode";
import * as Api from "./cloud";
import { FeedbackForm } from "./FeedbackForm";
import { strings } from "./strings";

const failure = strings.unknownError;

/** What feedback can be about, the one that is being written, and those that were sent. */
class UserFeedBackSource extends Store {
  readonly productList = new Loadable<readonly Api.FeedbackProduct[]>([]);
  readonly form = new FeedbackForm();
  readonly feedbackRecordList = new Loadable<readonly Api.FeedbackRecord[]>([]);
  readonly deleteMode = new DeleteMode();

  async getProductFeedbackList(): Promise<void> {
    // The result may be null, which listOf turns into an empty list.
    await this.productList.load(async () => listOf((await Api.getProductFeedbackList()).result), { failure });
  }

  /** Has the host send the app's log. */
  async uploadLog(): Promise<void> {
    const words = { loading: "", success: strings.logUploaded, failure: () => strings.logNotUploaded };
    // A reply that isn't a success becomes a failure through refuse. The failure text ignores the
    // reason, so a missing network reads the same.
    await runAction(
      { key: "uploadLog", ...words },
      async () => isSuccess(await UtilPlugin.saveAndUpload()) || refuse(),
    );
  }

  async getRecordList(): Promise<void> {
    // Delete mode ends before the loading starts, so a tap on a fresh row opens it instead of
    // deleting it.
    this.deleteMode.clearData();
    await this.feedbackRecordList.load(async () => listOf((await Api.getRecordList()).result), { failure });
  }

  async delFeedbackRecord(id: Id): Promise<void> {
    if (!(await confirm({ title: strings.records.askDelete }))) return;
    const records = this.feedbackRecordList;
    const remove = () => records.runChange(() => Api.delFeedbackRecord(id));
    // The id in the key lets different records be deleted at the same time, while a repeated tap
    // on one record sends no second request.
    const { ok } = await runAction({ key: `delFeedbackRecord ${id}`, failure }, remove);
    // Filters the list as it is after the answer, not as it was at the tap, so overlapping
    // deletions don't bring back each other's records.
    if (ok) records.set(records.value.filter((record) => record.id !== id));
  }
}

export const UserFeedBackStore = createStore(UserFeedBackSource);

/**
 * The property name must match the key in the stores table, as pages read it from their props.
 */
export interface FeedbackStores {
  UserFeedBackStore: typeof UserFeedBackStore;
}
