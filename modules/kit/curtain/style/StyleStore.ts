/*
 * Keeps the styles on offer and the chosen id, and writes that id to the cloud. `initData` begins
 * with the id that the curtain store holds; from then on the page changes only the local one. A
 * save sends it and then reloads the device through the curtain store, from which the next
 * `initData` reads again.
 */
import { action, observable } from "mobx";
import { listOf } from "../../../base/cloud/answers";
import { setDeviceUseExtras } from "../../../base/cloud/api/device";
import { HttpHelper } from "../../../base/cloud/HttpHelper";
import { path } from "../../../base/cloud/path";
import type { Id } from "../../../base/cloud/records";
import { runAction } from "../../../base/dialog/runAction";
import { Loadable } from "../../../base/store/Loadable";
import { Store } from "../../../base/store/Store";
import type { CurtainStore } from "../CurtainStore";
import { strings } from "../resource/strings";

/** A style that the cloud offers for a curtain. */
interface CurtainPurpose {
  purposeId: Id;
  purposeName?: string;
  closeIconUrl?: string;
}

const getDevicePurposeList = (iotId: string) =>
  HttpHelper.BASEGET<CurtainPurpose[] | null>(path`/v2/devices/${iotId}/purposes`);

/** The choice of a curtain's style. The cloud keeps it; the motor knows nothing of it. */
export class StyleStore extends Store {
  readonly useList = new Loadable<CurtainPurpose[]>([]);
  /**
   * A draft until it is saved. It becomes undefined when the curtain has no style id.
   */
  @observable accessor currentUseId: Id | undefined = -1;

  constructor(private readonly curtain: CurtainStore) {
    super();
  }

  /**
   * The id is set before the load starts, so the right row is ticked as soon as the list appears.
   * Calling this again drops an unsaved choice.
   */
  initData(): void {
    const { iotId, purposeId } = this.curtain;
    this.setCurrentUseId(purposeId);
    void this.useList.load(async () => listOf((await getDevicePurposeList(iotId)).result), {
      failure: strings.fetchFail,
    });
  }

  @action setCurrentUseId(purposeId: Id | undefined): void {
    this.currentUseId = purposeId;
  }

  /** Also without a choice. True when it is saved. */
  async saveDataToApi(): Promise<boolean> {
    // All is read before the first wait: a row pressed while the request runs doesn't change what
    // is sent.
    const { curtain, visit, currentUseId: purposeId } = this;
    const { device } = curtain;
    const options = { key: `saveStyle ${device.iotId}`, loading: "", failure: strings.saveFail, visit };
    const { ok } = await runAction(options, async () => {
      await setDeviceUseExtras(device.iotId, device.elementId, { purposeId });
      // The reload is part of the action, so the caller hears of success only after it.
      await curtain.reloadDevice(device);
    });
    return ok;
  }
}
