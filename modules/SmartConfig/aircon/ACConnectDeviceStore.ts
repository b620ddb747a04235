import { action, computed, observable, observableRef } from "mobx";
import type { ApiFailure } from "../../base/cloud/HttpHelper";
import { hasCode, isSuccess } from "../../base/host/reply";
import {
  AC_UNIT,
  type AirConditionUnit,
  type AirConditionUnits,
  getTopoInfo,
  readUnits,
  saveTopoInfo,
} from "../../kit/aircon/units";
import type { BindAnswer } from "../cloud";
import { log } from "../log";
import { MeshConnectDeviceStore } from "../mesh/MeshConnectDeviceStore";

/** An air-conditioner gateway counts as added once the cloud knows the units behind it. */
export class ACConnectDeviceStore extends MeshConnectDeviceStore {
  @observableRef accessor topoInfo: AirConditionUnits = {};
  /** The page hides the units. */
  @observable accessor foldView = false;

  /** Kind by kind. */
  @computed get foundUnits(): AirConditionUnit[] {
    const { slaves = [] } = this.topoInfo;
    return Object.values(AC_UNIT).flatMap((type) => slaves.filter(({ unitType }) => hasCode({ code: unitType }, type)));
  }

  override bindCloudSuccess(answer: Partial<BindAnswer>): void {
    void this.finish(answer);
  }

  /** The cloud's names and pictures of the units may come later: the page adds them. */
  private async finish(answer: Partial<BindAnswer>): Promise<void> {
    const { visit, iotId } = this;
    const isSaved = await tellCloud(this.deviceName, iotId);
    if (visit.over) return;
    if (isSaved) void this.getTopoInfo();
    super.bindCloudSuccess(answer);
  }

  async getTopoInfo(): Promise<void> {
    const { visit } = this;
    const reply = await getTopoInfo(this.iotId).catch(() => undefined);
    if (reply?.result && !visit.over) this.setTopoInfo(reply.result);
  }

  @action setTopoInfo(units: AirConditionUnits): void {
    this.topoInfo = units;
  }

  @action setFoldView(isFolded: boolean): void {
    this.foldView = isFolded;
  }

  @action override clearData(): void {
    super.clearData();
    this.topoInfo = {};
    this.foldView = false;
  }
}

/** Passes on what the gateway says of its units. Runs to its end also when the user has left. */
async function tellCloud(deviceName: string, iotId: string): Promise<boolean> {
  const units = await readUnits(deviceName);
  log("getTopoInfo：", units);
  if (!units) return false;
  const reply = await saveTopoInfo(iotId, units).catch((failure: ApiFailure) => failure);
  log("saveTopoInfo：", reply.code);
  return isSuccess(reply);
}
