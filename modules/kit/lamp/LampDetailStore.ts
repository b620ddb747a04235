import { action, observable, reaction } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { DevicePurposeInfo, Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { APPStateNotice } from "../../base/notice/AppNotices";
import { MeshNotice } from "../../base/notice/MeshNotice";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { CacheTool } from "../../base/plugin/CacheTool";
import { ConfigClearing } from "../../base/store/ConfigClearing";
import { hsvTo16String, hsvTo16StringToInt } from "../light/hsv";
import type { CustomModal, CustomModalBody } from "../light/modes";
import * as Api from "./Api";
import type { LampDefinition } from "./definition";
import { releaseKeys } from "./keys/releaseKeys";
import { LampSyncStore } from "./LampSyncStore";

/** Key in the phone's storage, and its value once the guide has been tapped away. */
const GUIDE = "isFirstOpenRGB";
const SEEN = "NO";

const SAVING = "开始保存";
const SAVED = "收藏成功 ";
const NOT_SAVED = "收藏失败";

/** The lamp of a panel and its settings, with the light modes that the user has saved for it. */
export class LampDetailStore extends LampSyncStore {
  /** Off while a finger is on a control. */
  @observable accessor scrollEnable = true;
  /** The user is asked for the name of a new light mode. */
  @observable accessor showSaveModal = false;
  @observable accessor rgbGuideModalVisible = false;
  /** The list of modes was last loaded because one had been saved: it stands at the end. */
  hasNewMode = false;

  readonly clearing = new ConfigClearing(this, { afterMesh: releaseKeys });
  /** The light to which the lamp returns after it has previewed a saved mode. */
  private lastColorLight = this.presentLight;

  constructor(definition: LampDefinition) {
    super(definition);
    reaction(
      () => [this.isRGBMode, this.hsvColor, this.lightPer, this.colorPer, this.lightScene, this.customModals],
      () => this.onSceneIsSelect(),
    );
    MQTTNotice.addStoreNotice(this);
    APPStateNotice.addStoreNotice(this);
    MeshNotice.addStoreNotice(this);
  }

  protected override dealMeshChildrenApiSuccessData(record: DevicePurposeInfo): void {
    super.dealMeshChildrenApiSuccessData(record);
    void this.getLightModals();
  }

  // Saved light modes

  async getLightModals({ afterSave = false } = {}): Promise<void> {
    const { iotId } = this;
    const read = async () => listOf((await Api.getModals(iotId)).result).filter((mode) => this.canShow(mode));
    await this.savedModes.load(read, { onLoaded: () => (this.hasNewMode = afterSave) });
  }

  private canShow({ rgbValue, colorTemperature }: CustomModal): boolean {
    const { lower, upper } = this.kelvinRange;
    if (rgbValue) return this.definition.hasColor;
    return Number(colorTemperature) >= lower && Number(colorTemperature) <= upper;
  }

  /** True when the present light is saved under that name. */
  async saveLightModal(name: string): Promise<boolean> {
    const { visit, iotId } = this.device;
    const body: CustomModalBody = this.isShowRGBMode
      ? { rgbValue: hsvTo16String(this.hsvColor), name }
      : { colorTemperature: this.kelvin, brightness: this.lightPer, name };
    const { ok, value: reply } = await runAction(
      { key: `save a mode of ${iotId}`, loading: SAVING, success: SAVED, failure: NOT_SAVED, visit },
      () => Api.recordModal(iotId, body),
    );
    if (!ok) return false;
    await this.getLightModals({ afterSave: true });
    if (!visit.over && reply.result?.id != null) this.setSaved(reply.result.id);
    return true;
  }

  @action private setSaved(id: Id): void {
    this.setRunLight(id);
    this.canSave = false;
  }

  private get presentLight() {
    const { isRGBMode, isShowRGBMode, hsvColor, lightPer, colorPer } = this;
    return { isRGBMode, isShowRGBMode, hsvColor, lightPer, colorPer };
  }

  saveLastColorLight(): void {
    this.lastColorLight = this.presentLight;
  }

  /** Also restores the panel, which has followed the lamp's reports of the preview. */
  @action async restoreColorLight(): Promise<void> {
    const { isRGBMode, hsvColor, lightPer, colorPer } = Object.assign(this, this.lastColorLight);
    if (isRGBMode) await this.sendCmd("ColorHSV", hsvTo16StringToInt(hsvColor));
    else await this.sendAll([this.brightnessOf(lightPer), this.temperatureOf(colorPer)]);
  }

  // The panel and its dialogs

  @action setCanScroll(canScroll: boolean): void {
    this.scrollEnable = canScroll;
  }

  @action setIsSaveLightModal(isShown: boolean): void {
    this.showSaveModal = isShown;
  }

  @action setRgbGuideModalVisible(isShown: boolean): void {
    this.rgbGuideModalVisible = isShown;
  }

  /** Each opening of the panel shows the guide, until it has been tapped away once. */
  async openGuide(): Promise<void> {
    const { visit } = this;
    const hasSeen = await CacheTool.storageInfoGet(GUIDE).catch(() => SEEN);
    if (!hasSeen && !visit.over) this.setRgbGuideModalVisible(true);
  }

  closeGuide(): void {
    this.setRgbGuideModalVisible(false);
    CacheTool.storageInfoSave(GUIDE, SEEN);
  }
}
