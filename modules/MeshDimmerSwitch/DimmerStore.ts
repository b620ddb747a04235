import { action, observableRef } from "mobx";
import { listOf } from "../base/cloud/answers";
import { CommonModal } from "../base/plugin/CommonModal";
import type { SwitchKeyRecord } from "../kit/switch/keys";
import { strings as shared } from "../kit/switch/resource/strings";
import { type SwitchRecord, SwitchStore } from "../kit/switch/SwitchStore";
import { strings } from "./resource/strings";

/** The place in `sceneVoList` of the key that the panel's switch button presses. */
const SWITCH_KEY = 2;
/** What the knob's service steps: the brightness. */
const BRIGHTNESS = 33;

export interface BoundLamp {
  iotId?: string;
  nickName?: string;
}

/** A switch whose last entry of `sceneVoList` is a knob. */
export class DimmerStore extends SwitchStore {
  /** What the knob dims; only the first counts. */
  @observableRef accessor bindDevices: readonly BoundLamp[] = [];

  override get keys(): readonly SwitchKeyRecord[] {
    return this.sceneVoList.slice(0, -1);
  }

  get knob(): SwitchKeyRecord | undefined {
    return this.sceneVoList.at(-1);
  }

  @action protected override dealMeshChildrenApiSuccessData(
    record: SwitchRecord & { bindDevices?: BoundLamp[] | null },
  ): void {
    super.dealMeshChildrenApiSuccessData(record);
    this.bindDevices = listOf(record.bindDevices);
  }

  onSwitchPressed(): void {
    void this.executeScene(this.sceneVoList[SWITCH_KEY], () => shared.executeFail);
  }

  /** As that many steps of the knob; below 0 the lamps get darker. */
  async changeDimmerLight(Step: number): Promise<void> {
    const { device } = this;
    const options = { device, toast: () => strings.sendFail };
    const { ok } = await this.callService("LightingAdjust", { AttrType: BRIGHTNESS, Step }, options);
    if (ok && !device.isLinked) CommonModal.showShort(strings.sendSuccess);
  }
}
