import { action } from "mobx";
import { listOf } from "../base/cloud/answers";
import { runAction } from "../base/dialog/runAction";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import { Loadable } from "../base/store/Loadable";
import { createStore } from "../base/store/Store";
import { refuse } from "../base/util/Outcome";
import { sameDevice } from "../base/util/sameDevice";
import { System } from "../base/util/System";
import {
  type AirConditionUnit,
  askForUnits,
  getTopoInfo,
  saveTopoInfo,
  syncUnitCards,
  unitsIn,
} from "../kit/aircon/units";
import { strings } from "./strings";

/** The gateway, and the indoor units that the cloud knows behind it. */
export class GatewayStore extends BaseMeshDeviceDetailStore {
  readonly airConditionList = new Loadable<AirConditionUnit[]>([]);
  /** The gateway has been asked for its units in this visit. */
  private isRefreshMesh = false;

  protected override dealMeshChildrenApiSuccessData(): void {
    this.getAirConditionList();
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    if (this.record.isLoaded && !this.isRefreshMesh && !this.isVisitor()) void this.getMeshChildAirConditionList();
  }

  private getAirConditionList(): void {
    const { iotId } = this;
    void this.airConditionList.load(async () => listOf((await getTopoInfo(iotId)).result?.slaves), { failure: "" });
  }

  /** Only the gateway knows which units are wired to it: the phone tells the cloud. A failure stays silent. */
  private async getMeshChildAirConditionList(): Promise<void> {
    this.isRefreshMesh = true;
    const { iotId, deviceName, visit } = this.device;
    const { ok } = await runAction({ success: strings.synced, failure: false, visit }, async () => {
      const answer = await askForUnits(deviceName);
      System.SystemPrintf("AirConditionDeviceDetail", "同步蓝牙空调", answer);
      const units = (sameDevice(answer.mac, deviceName) && unitsIn(answer)) || refuse();
      await saveTopoInfo(
        iotId,
        units.map(({ element, type }) => ({ element, type: String(type) })),
      );
    });
    if (ok) this.getAirConditionList();
  }

  async syncAirConditionListAction(): Promise<void> {
    const { iotId, visit } = this.device;
    await runAction({ key: `unit cards ${iotId}`, success: strings.refreshed, visit }, () => syncUnitCards(iotId));
  }

  /** A unit may have got another name or room on its own pages. */
  @action showUnit(iotId: string, elementId: string, changed: Pick<AirConditionUnit, "nickName" | "roomName">): void {
    const isMeant = (unit: AirConditionUnit) => unit.iotId === iotId && unit.elementId === elementId;
    const list = this.airConditionList;
    list.set(list.value.map((unit) => (isMeant(unit) ? { ...unit, ...changed } : unit)));
  }
}

export const DeviceDetailStore = createStore(GatewayStore);
