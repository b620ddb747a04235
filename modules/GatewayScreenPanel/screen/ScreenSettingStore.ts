import { action, computed, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { runAction, showFailure } from "../../base/dialog/runAction";
import { hasCode } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import * as Api from "./Api";
import { NEEDSYNC, type ScreenWidget, type ScreenWidgetsBody, SYNC_FAILED } from "./records";
import { screenSetting } from "./strings";

/** Widgets that `ids` doesn't name come last. */
function sorted(widgets: readonly ScreenWidget[], ids: readonly string[]): ScreenWidget[] {
  const placeOf = ({ widgetId }: ScreenWidget) => (ids.includes(widgetId) ? ids.indexOf(widgetId) : ids.length);
  return [...widgets].sort((a, b) => placeOf(a) - placeOf(b));
}

/** The widgets on the first screen of a gateway. */
export class ScreenSettingSource extends Store {
  /** In the order that the cloud has confirmed. */
  private readonly bound = new Loadable<readonly ScreenWidget[]>([]);
  /** The list after the last drop, until the cloud has answered. */
  @observableRef private accessor wished: readonly string[] | undefined = undefined;
  /** Drops go out one after the other, so that the last one holds. */
  private lastDrop: Promise<unknown> | undefined = undefined;
  private iotId = "";

  @computed get dataList(): readonly ScreenWidget[] {
    return this.wished ? sorted(this.bound.value, this.wished) : this.bound.value;
  }

  /** For `LoadView`. */
  get list() {
    const { isLoading, hasFailed, reload } = this.bound;
    return { value: this.dataList, isLoading, hasFailed, reload };
  }

  /** With `onSyncFailed` the cloud reads the screen itself first. */
  boundWightComponents(iotId: string, onSyncFailed?: () => void): void {
    this.iotId = iotId;
    const needSync = onSyncFailed ? NEEDSYNC.NEED : NEEDSYNC.UNNEED;
    let remark: string | undefined;
    const read = async () => {
      const { result, message } = await Api.boundWightComponents(iotId, needSync);
      remark = result ? undefined : message;
      // an answer without a list doesn't say that the screen is empty
      return result ? listOf(result) : this.bound.value;
    };
    void this.bound.load(read, {
      onLoaded: () => remark && CommonModal.showShort(remark),
      // the old list may lack what was just added
      forgetsOnFailure: true,
      onFailed: (failure) => (onSyncFailed && hasCode(failure, SYNC_FAILED) ? onSyncFailed() : showFailure(failure)),
    });
  }

  /** Answers whether they were added. The list follows also when the chooser has been left meanwhile. */
  async cloudAddWightComponents(iotId: string, body: ScreenWidgetsBody): Promise<boolean> {
    const key = `addWightComponents ${iotId} ${JSON.stringify(body)}`;
    const { ok } = await runAction({ key }, () => Api.addWightComponents(iotId, body));
    if (ok && iotId === this.iotId) this.boundWightComponents(iotId);
    return ok;
  }

  async deleteWightComponents(widgetId: string): Promise<void> {
    const { iotId, visit } = this;
    const { ok } = await runAction(
      { key: `deleteWightComponents ${iotId} ${widgetId}`, success: screenSetting.deleteSuccess, visit },
      () => Api.deleteWightComponents(iotId, widgetId),
    );
    if (!ok) return;
    this.bound.set(this.bound.value.filter((widget) => widget.widgetId !== widgetId));
    this.boundWightComponents(iotId);
  }

  /** The new sequence shows at once, and goes back if it is refused. */
  @action dragComponents(widgets: readonly ScreenWidget[]): void {
    const { iotId, visit, lastDrop } = this;
    const ids = widgets.map(({ widgetId }) => widgetId);
    this.wished = ids;
    this.lastDrop = this.bound.runChange(async () => {
      await lastDrop;
      const { ok } = await runAction({ visit }, () => Api.dragComponents(iotId, ids));
      if (!visit.over) this.settle(ids, ok);
    });
  }

  @action private settle(ids: readonly string[], isTaken: boolean): void {
    if (isTaken) this.bound.set(sorted(this.bound.value, ids));
    if (this.wished === ids) this.wished = undefined;
  }
}

export const ScreenSettingStore = createStore(ScreenSettingSource);
