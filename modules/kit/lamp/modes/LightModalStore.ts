import { action, computed, observable, observableRef } from "mobx";
import type { ApiFailure, ApiResult } from "../../../base/cloud/HttpHelper";
import { ModalUtil } from "../../../base/dialog/ModalUtil";
import { withLoading } from "../../../base/dialog/withLoading";
import { CommonModal } from "../../../base/plugin/CommonModal";
import { hsvTo16StringToInt } from "../../light/hsv";
import type { CustomModal } from "../../light/modes";
import { type LightSetting, recordOf, settingOf } from "../../light/setting";
import * as Api from "../Api";
import type { LampDetailStore } from "../LampDetailStore";

const SAVING = { doing: "正在保存", done: "保存成功", failed: "保存失败" };
const DELETING = { doing: "正在删除", done: "删除成功", failed: "删除失败" };

/** Changes and deletes the light modes that the user has saved. The lamp shows a mode while it is being changed. */
export class LightModalStore {
  /** The mode whose sheet is open. */
  @observableRef accessor editModal: CustomModal | undefined;
  /** A tap on a mode deletes it. */
  @observable accessor isDelete = false;

  constructor(private readonly lamp: LampDetailStore) {}

  /** What the sheet shows first. */
  @computed get start(): LightSetting {
    return this.editModal ? settingOf(this.editModal, this.lamp.kelvinRange) : { temperature: 0, brightness: 0 };
  }

  @action setIsDeleteScene(isDelete: boolean): void {
    this.isDelete = isDelete;
  }

  @action setEditModal(mode?: CustomModal): void {
    this.editModal = mode;
  }

  open(mode: CustomModal): void {
    this.lamp.saveLastColorLight();
    this.setEditModal(mode);
  }

  /** The lamp goes back to its light of before. */
  close(): void {
    this.setEditModal();
    void this.lamp.restoreColorLight();
  }

  showColor(light: LightSetting): void {
    if ("h" in light) void this.lamp.sendCmd("ColorHSV", hsvTo16StringToInt(light));
    else void this.lamp.sendCmd("ColorTemperature", light.temperature);
  }

  showBrightness(light: LightSetting): void {
    if ("h" in light) this.showColor(light);
    else void this.lamp.sendCmd("BrightValue", light.brightness);
  }

  /** The sheet stays open, with what was set, until the cloud has taken it. */
  async editScene(light: LightSetting): Promise<void> {
    const { lamp, editModal: mode } = this;
    const { iotId, kelvinRange, definition } = lamp;
    if (!mode) return;
    const body = recordOf(light, mode.name, { ...kelvinRange, step: definition.kelvinStep });
    const isSaved = await this.tell(SAVING, () => Api.editScene(iotId, mode.id, body));
    if (!isSaved || this.editModal !== mode) return;
    await lamp.getLightModals();
    if (this.editModal === mode) this.close();
  }

  async deleteScene({ id }: CustomModal): Promise<void> {
    const { iotId } = this.lamp;
    if (!(await ModalUtil.onTip("删除", "您确定需要删除此收藏吗？"))) return;
    if (await this.tell(DELETING, () => Api.deleteScene(iotId, id))) await this.lamp.getLightModals();
  }

  /** True when it is done. The cloud's own words come first. */
  private async tell(texts: typeof SAVING, request: () => Promise<ApiResult>): Promise<boolean> {
    try {
      const { message } = await withLoading(texts.doing, request);
      CommonModal.showShort(message || texts.done);
      return true;
    } catch (failure) {
      CommonModal.showShort((failure as ApiFailure).message || texts.failed);
      return false;
    }
  }
}
