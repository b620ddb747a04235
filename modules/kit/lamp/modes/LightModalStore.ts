import { action, computed, observable, observableRef } from "mobx";
import { Store } from "../../../base/store/Store";
import { changeMode, confirmDeletion } from "../../light/changeMode";
import { hsvTo16StringToInt } from "../../light/hsv";
import type { CustomModal } from "../../light/modes";
import { type LightSetting, modeBodyOf, settingOf } from "../../light/setting";
import * as Api from "../Api";
import type { LampDetailStore } from "../LampDetailStore";

/** Changes and deletes the light modes that the user has saved. The lamp shows a mode while it is being changed. */
export class LightModalStore extends Store {
  /** The mode whose sheet is open. */
  @observableRef accessor editModal: CustomModal | undefined = undefined;
  /** A tap on a mode deletes it. */
  @observable accessor isDelete = false;

  constructor(private readonly lamp: LampDetailStore) {
    super();
  }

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
    if (!this.editModal) return;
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
    const { device, kelvinRange, definition } = lamp;
    if (!mode) return;
    const body = modeBodyOf(light, mode.name, { ...kelvinRange, step: definition.kelvinStep });
    const isSaved = await changeMode(
      "save",
      device,
      mode,
      () => Api.editScene(device.iotId, mode.id, body),
      () => lamp.getLightModals(),
    );
    if (isSaved && this.editModal === mode) this.close();
  }

  async deleteScene(mode: CustomModal): Promise<void> {
    const { device } = this.lamp;
    if (!(await confirmDeletion())) return;
    await changeMode(
      "delete",
      device,
      mode,
      () => Api.deleteScene(device.iotId, mode.id),
      () => this.lamp.getLightModals(),
    );
  }
}
