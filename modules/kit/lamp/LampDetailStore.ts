import { action, observable, reaction } from "mobx";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import type { DevicePurposeInfo, Id } from "../../base/cloud/records";
import { withLoading } from "../../base/dialog/withLoading";
import { APPStateNotice } from "../../base/notice/AppNotices";
import { MeshNotice } from "../../base/notice/MeshNotice";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { CacheTool } from "../../base/plugin/CacheTool";
import { CommonModal } from "../../base/plugin/CommonModal";
import { ConfigClearing } from "../../base/store/ConfigClearing";
import { hsvTo16String, hsvTo16StringToInt } from "../light/hsv";
import type { CustomModal, CustomModalBody } from "../light/modes";
import * as Api from "./Api";
import type { LampDefinition } from "./definition";
import { releaseKeys } from "./keys/releaseKeys";
import { LampSyncStore } from "./LampSyncStore";

/** The host keeps it. */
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

  readonly clearing = new ConfigClearing(this, { afterMesh: releaseKeys });
  /** The light of before, while a saved mode is edited and the lamp shows it. */
  private lastColorLight = this.lightOfNow;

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

  async getLightModals(): Promise<true> {
    const { visit } = this;
    const reply = await Api.getModals(this.iotId).catch(() => undefined);
    if (reply && !visit.over) this.setCustomModals(reply.result ?? []);
    return true;
  }

  /** Leaves out what this lamp can't show. */
  @action private setCustomModals(modes: CustomModal[]): void {
    const { lower, upper } = this.kelvinRange;
    this.customModals = modes.filter(({ rgbValue, colorTemperature }) => {
      if (rgbValue) return this.definition.hasColor;
      return Number(colorTemperature) >= lower && Number(colorTemperature) <= upper;
    });
  }

  /** True when the present light is saved under that name. */
  async saveLightModal(name: string): Promise<boolean> {
    const { visit, iotId } = this;
    const body: CustomModalBody = this.isShowRGBMode
      ? { rgbValue: hsvTo16String(this.hsvColor), name }
      : { colorTemperature: this.kelvin, brightness: this.lightPer, name };
    try {
      const { result } = await withLoading(SAVING, () => Api.recordModal(iotId, body));
      CommonModal.showShort(SAVED);
      if (visit.over) return true;
      await this.getLightModals();
      if (!visit.over) this.setSaved(result.id);
      return true;
    } catch (failure) {
      CommonModal.showShort((failure as ApiFailure).message || NOT_SAVED);
      return false;
    }
  }

  @action private setSaved(id: Id): void {
    this.setRunLight(id);
    this.canSave = false;
  }

  private get lightOfNow() {
    const { isRGBMode, isShowRGBMode, hsvColor, lightPer, colorPer } = this;
    return { isRGBMode, isShowRGBMode, hsvColor, lightPer, colorPer };
  }

  saveLastColorLight(): void {
    this.lastColorLight = this.lightOfNow;
  }

  /** To the lamp, and to the panel, which the lamp's reports have led astray meanwhile. */
  @action async restoreColorLight(): Promise<void> {
    const { isRGBMode, hsvColor, lightPer, colorPer } = Object.assign(this, this.lastColorLight);
    if (isRGBMode) await this.sendCmd("ColorHSV", hsvTo16StringToInt(hsvColor));
    else await this.sendInOrder([this.brightnessOf(lightPer), this.warmthOf(colorPer)]);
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
