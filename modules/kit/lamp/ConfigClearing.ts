import { action, observable } from "mobx";
import * as Api from "../../base/cloud/Api";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import { withLoading } from "../../base/dialog/withLoading";
import { isSuccess } from "../../base/host/reply";
import type { NativeResult } from "../../base/host/types";
import { CommonModal } from "../../base/plugin/CommonModal";
import { resetGroupSetting, setByMesh } from "../../base/plugin/meshCommands";
import { setKeyMode } from "../key/setKeyMode";
import { faultOf } from "../lampGroup/changeGroup";
import { type BindableSwitchKey, bindAbleSwitch } from "./Api";
import type { LampStore } from "./LampStore";

const CLEARING = "开始清除数据";
const CLEARED = "清除数据成功";
const NOT_CLEARED = "清除数据失败";
/** The lamp needs so long before its record is right again. */
const CLEAN_MS = 3000;

/** Makes a lamp forget its settings, its groups and the wall keys that drive it. */
export class ConfigClearing {
  /** The question is on the screen. */
  @observable accessor isShowClear = false;
  /** What would be cleared, one line for each kind. */
  @observable accessor clearMsg = "";

  constructor(private readonly lamp: LampStore) {}

  @action setIsShowClear(isShown: boolean): void {
    this.isShowClear = isShown;
  }

  @action setClearMsg(text: string): void {
    this.clearMsg = text;
  }

  async getClearConfig(): Promise<void> {
    const { iotId } = this.lamp;
    const reply = await Api.getConfigs(iotId).catch(() => undefined);
    if (!reply || iotId !== this.lamp.iotId) return;
    this.setClearMsg((reply.result ?? []).map((kind, i) => `${i + 1}、${kind}\n`).join(""));
  }

  /** A lamp out of reach of phone and cloud keeps everything. */
  async startClearConfig(): Promise<void> {
    const { isLinked, status } = this.lamp;
    if (!isLinked && status !== "ONLINE") return;
    const text = await withLoading(CLEARING, async () => {
      const refusal = isLinked ? await this.clearOverMesh() : undefined;
      return refusal ?? this.clearInCloud();
    });
    CommonModal.showShort(text);
  }

  /** Answers why the lamp refused, if it did. Its keys are released in any case. */
  private async clearOverMesh(): Promise<string | undefined> {
    const { deviceName, deviceNickName, faults } = this.lamp;
    const answer: NativeResult = await setByMesh(deviceName, { RecoveryMode: 4 });
    const bound = await this.getBindSwitchInfo();
    if (bound) {
      resetGroupSetting(bound.groupAddress);
      for (const key of bound.switchArr) await setKeyMode(key, 0).take();
    }
    if (isSuccess(answer)) return undefined;
    const fault = faultOf(answer, faults);
    return fault ? deviceNickName + fault : NOT_CLEARED;
  }

  /** Answers what to tell the user. */
  private async clearInCloud(): Promise<string> {
    const { iotId, elementId } = this.lamp;
    try {
      const { message } = await Api.cleanConfigs(iotId);
      await new Promise((resolve) => setTimeout(resolve, CLEAN_MS));
      if (iotId === this.lamp.iotId) void this.lamp.initGetApiData(iotId, elementId);
      return message || CLEARED;
    } catch (failure) {
      return (failure as ApiFailure).message || NOT_CLEARED;
    }
  }

  /** The wall keys that drive the lamp, and their address in the mesh; nothing when there are none. */
  private async getBindSwitchInfo(): Promise<{ groupAddress: string; switchArr: BindableSwitchKey[] } | undefined> {
    const reply = await bindAbleSwitch(this.lamp.iotId).catch(() => undefined);
    const switchArr = (reply?.result.rooms ?? []).flatMap(({ devices }) => devices.filter(({ selected }) => selected));
    return reply && switchArr.length > 0 ? { groupAddress: reply.result.groupAddress, switchArr } : undefined;
  }
}
