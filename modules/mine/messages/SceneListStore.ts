import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { PagedList } from "../../base/store/PagedList";
import { createStore } from "../../base/store/Store";
import { attempt } from "../../base/util/Outcome";
import * as Api from "./cloud";

/** One run of a scene, with its day and with what the user has opened of it. */
export interface SceneRun extends Api.SceneLogEntry, Pick<Api.SceneLogDay, "date" | "dayOfWeek"> {
  showFailList?: boolean;
  /** The devices that failed, once they have been fetched. */
  itemList?: Api.SceneLogFailDevice[];
  isItemLoading?: boolean;
}

/** The runs of the user's scenes. A page counts runs, so a day may go on in the next. */
class SceneListSource extends PagedList<SceneRun> {
  override readonly pageSize = Api.PAGE_SIZE;
  protected override readonly tellsFailure = false;
  private messageType: Id = Api.MESSAGE_TYPE.sceneLog;

  protected override async loadPage(currentPage: number, pageSize: number): Promise<(SceneRun | null)[]> {
    const { result } = await Api.getMessage<Api.SceneLogDay>({ currentPage, pageSize, messageType: this.messageType });
    return listOf(result?.data).flatMap(({ date, dayOfWeek, sceneLogDetails }) =>
      (sceneLogDetails ?? []).map((entry) => entry && { ...entry, date, dayOfWeek }),
    );
  }

  /** The cloud writes a missing one as 0 or "", too. */
  override idOf({ messageId }: SceneRun): Id | undefined {
    return messageId || undefined;
  }

  override dayOf({ date }: SceneRun): string {
    return date;
  }

  getSceneList(messageType = this.messageType): Promise<void> {
    this.messageType = messageType;
    return this.refresh();
  }

  /** Opens or closes a failed run. Its devices are fetched once, and not while a page is under way. */
  async upAllErrorDataList({ messageId, showFailList, itemList, isItemLoading }: SceneRun): Promise<void> {
    if (!messageId || isItemLoading) return;
    if (showFailList || itemList?.length || this.isDownLoading || this.isUpLoading)
      return this.changeRow(messageId, { showFailList: !showFailList });

    const { visit } = this;
    this.changeRow(messageId, { isItemLoading: true });
    const { ok, value } = await attempt(async () => listOf((await Api.getSceneMessageList(messageId)).result));
    if (!visit.over) this.changeRow(messageId, { isItemLoading: false, showFailList: ok, itemList: value });
  }
}

export const SceneListStore = createStore(SceneListSource);
