import { action, computed, observable, observableRef } from "mobx";
import { Store } from "../../base/store/Store";
import { changeMode, confirmDeletion } from "../../kit/light/changeMode";
import { color_perToDevice, COLORSTEP, light_perToDevice } from "../../kit/light/scales";
import { brightnessOf, type LightSetting, modeBodyOf, settingOf } from "../../kit/light/setting";
import { KELVIN_RANGE } from "../../kit/trackLight/loops";
import { deleteRecord, editRecord, type LoopColorRecord } from "../Api";
import { elementOf } from "../commands";
import type { Controller } from "../Controller";
import { LoopModes } from "./LoopModes";

/** Changes and deletes the colours saved for one loop. The loop shows a colour while it is being changed. */
export class SceneListSource extends Store {
  readonly modes = new LoopModes();
  /** The colour whose sheet is open. */
  @observableRef accessor editModal: LoopColorRecord | undefined = undefined;
  /** A tap on a colour deletes it. */
  @observable accessor isDelete = false;
  private suffix = 0;
  /** The loop's light before the sheet opened, as far as it was known. */
  private lastLoopColorLight: { bright?: number; color?: number } = {};
  /** How many undos are on their way to the loop: until they arrive, it still shows what was tried. */
  private undos = 0;

  constructor(private readonly controller: Controller) {
    super();
  }

  initData(suffix: number): void {
    this.suffix = suffix;
    this.modes.load(this.controller.device.iotId, suffix);
  }

  /** What the sheet shows first. */
  @computed get start(): LightSetting {
    const { editModal } = this;
    return editModal ? settingOf({ ...editModal, rgbValue: null }, KELVIN_RANGE) : { temperature: 0, brightness: 0 };
  }

  @action setIsDeleteScene(isDelete: boolean): void {
    this.isDelete = isDelete;
  }

  @action open(record: LoopColorRecord): void {
    const { controller, suffix } = this;
    this.editModal = record;
    if (this.undos > 0) return;
    this.lastLoopColorLight = {
      bright: controller.valueOfLoop("BrightValue", suffix),
      color: controller.valueOfLoop("ColorTemperature", suffix),
    };
  }

  /** The loop goes back to its light of before. */
  @action close(): void {
    if (!this.editModal) return;
    this.editModal = undefined;
    void this.restoreColorLight();
  }

  private async restoreColorLight(): Promise<void> {
    const { controller, suffix, visit } = this;
    const { device } = controller;
    const { bright, color } = this.lastLoopColorLight;
    this.undos += 1;
    if (bright !== undefined) await controller.sendCmd("BrightValue", suffix, bright, device);
    if (color !== undefined) await controller.sendCmd("ColorTemperature", suffix, color, device);
    if (!visit.over) this.undos -= 1;
  }

  showColor(light: LightSetting): void {
    if ("temperature" in light)
      void this.controller.sendCmd("ColorTemperature", this.suffix, color_perToDevice(light.temperature));
  }

  showBrightness(light: LightSetting): void {
    void this.controller.sendCmd("BrightValue", this.suffix, light_perToDevice(brightnessOf(light)));
  }

  /** The sheet stays open, with what was set, until the cloud has taken it. */
  async editScene(light: LightSetting): Promise<void> {
    const { editModal: record, suffix } = this;
    const { device } = this.controller;
    if (!record) return;
    const color = modeBodyOf(light, record.name, { ...KELVIN_RANGE, step: COLORSTEP });
    const request = () =>
      editRecord({ iotId: device.iotId, elementId: elementOf(suffix), ...color, recordId: record.id });
    const isSaved = await changeMode("save", device, record, request, this.modes.saved.reload);
    if (isSaved && this.editModal === record) this.close();
  }

  async deleteSaveScene(record: LoopColorRecord): Promise<void> {
    const { visit } = this;
    const { device } = this.controller;
    if (!(await confirmDeletion())) return;
    const request = () => deleteRecord(device.iotId, record.id);
    const isDeleted = await changeMode("delete", device, record, request, this.modes.saved.reload);
    if (isDeleted && !visit.over) this.setIsDeleteScene(false);
  }
}
