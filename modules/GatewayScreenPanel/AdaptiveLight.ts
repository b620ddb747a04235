/*
 * Loads the adaptive light record of a gateway and switches it on or off. The loaded record is the
 * shared state: the getter reads it, and a switch sends its ids and gears back with `enabled`
 * turned over. Loading must come first, as it also sets the `iotId` that a switch uses.
 */
import { runAction } from "../base/dialog/runAction";
import { CommonModal } from "../base/plugin/CommonModal";
import { Loadable } from "../base/store/Loadable";
import { Store } from "../base/store/Store";
import { strings as shared } from "../kit/gateway/resource/strings";
import * as Api from "./Api";
import { strings } from "./resource/strings";

const texts = strings.adaptLight;

/** The gateway's adaptive light, as a part of its store. No page offers it yet. */
export class AdaptiveLight extends Store {
  private readonly adaptInfo = new Loadable<Api.AdaptiveLightInfo | null>(null);
  private iotId = "";

  get adaptLight(): boolean {
    return Boolean(this.adaptInfo.value?.enabled);
  }

  async getAdaptLight(iotId: string): Promise<void> {
    this.iotId = iotId;
    // A reply without a result is kept as null, which a later switch answers with a toast instead
    // of a request.
    await this.adaptInfo.load(async () => (await Api.getAdaptLight(iotId)).result ?? null);
  }

  /** Switches it over. */
  async setAdaptLight(): Promise<void> {
    const { iotId, visit, adaptInfo } = this;
    if (!adaptInfo.value) return CommonModal.showShort(texts.missing);
    const { id, adaptiveLightId, gears } = adaptInfo.value;
    // If it is on now, `enabled` goes out as 0, otherwise as 1.
    const wanted = { id, adaptiveLightId, gears, enabled: this.adaptLight ? 0 : 1 };
    const { ok } = await runAction<{ message?: string }>(
      {
        key: `adaptLight ${iotId}`,
        loading: texts.setting,
        success: ({ message }) => message || shared.sendSuccess,
        failure: texts.sendFail,
        visit,
      },
      () => Api.setAdaptLight(iotId, wanted),
    );
    // Kept after success alone, so a failed request leaves the old state on show.
    if (ok) adaptInfo.set(wanted);
  }
}
