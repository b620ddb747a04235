/*
 * Loads the detail of a scheme and splits its products by whether they are necessary. initData
 * sets the id that getSceneDetail then requests, so it has to be called first.
 */
import { listOf, recordOf } from "../../../base/cloud/answers";
import { getLightBoxDetail, type InvolveProduct, type LightBoxSchemeDetail } from "../../../base/cloud/api/lightBox";
import type { Id } from "../../../base/cloud/records";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";

/** What one scheme of the catalogue is made of. */
export class LightBoxDetailSource extends Store {
  readonly sceneDetail = new Loadable<LightBoxSchemeDetail>({});
  sceneId: Id = "";

  /** The products without which the scheme doesn't work. */
  get isNeedDevices(): InvolveProduct[] {
    // Before the first load the value is an empty object, and listOf makes that an empty list. A
    // product without the flag falls to notNeedDevices.
    return listOf(this.sceneDetail.value.involveProducts).filter(({ necessary }) => necessary);
  }

  get notNeedDevices(): InvolveProduct[] {
    return listOf(this.sceneDetail.value.involveProducts).filter(({ necessary }) => !necessary);
  }

  initData({ sceneId }: { sceneId: Id }): void {
    this.sceneId = sceneId;
  }

  async getSceneDetail(): Promise<void> {
    const { sceneId } = this;
    await this.sceneDetail.load(async () => {
      // An answer without a result becomes an empty detail with empty lists, not a failure.
      const detail = recordOf((await getLightBoxDetail(sceneId)).result ?? {});
      return { ...detail, spaces: listOf(detail.spaces), involveProducts: listOf(detail.involveProducts) };
    });
  }
}

export const LightBoxDetailStore = createStore(LightBoxDetailSource);
