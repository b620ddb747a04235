import { action, observable, observableRef } from "mobx";
import { listOf } from "../base/cloud/answers";
import type { DevicePurposeInfo, Id } from "../base/cloud/records";
import type { ThingPropertyMap } from "../base/host/types";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import { meshRefusal } from "../base/store/command";
import { createStore } from "../base/store/Store";
import type { PanelKey, PanelProperty } from "./cloud";

/** Keys on the wall. A command goes to the panel, which passes it on to the motors in its key's group. */
export class CurtainPanelStore extends BaseMeshDeviceDetailStore {
  /** It runs on a battery, and sleeps. */
  @observable accessor isLowPower = false;
  /** The left or only key, then the right one. */
  @observableRef accessor panelList: readonly PanelKey[] = [];
  /** As the panel last said: 1 on, 0 off. */
  @observable accessor indicatorLight = 0;

  @action protected override dealMeshChildrenApiSuccessData(
    record: DevicePurposeInfo & { panelList?: PanelKey[] | null },
  ): void {
    this.isLowPower = !!record.product?.lowPower;
    this.panelList = listOf(record.panelList).map((key) => ({
      ...key,
      panelPropertyList: listOf(key.panelPropertyList),
    }));
    this.takeProperties(record.properties);
    // for one that is offline the base does so
    if (this.isLowPower && record.status !== "OFFLINE") void this.startLinkMeshBlutooth();
  }

  @action protected override takeProperties({ BatteryPercent, IndicatorLight }: ThingPropertyMap): void {
    if (this.isLowPower && BatteryPercent !== "") this.takeBattery(BatteryPercent);
    if (IndicatorLight != null) this.indicatorLight = Number(IndicatorLight) === 1 ? 1 : 0;
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    this.readOverMesh([this.isLowPower ? "BatteryPercent" : "IndicatorLight"]);
  }

  controllerCurtain({ identity, value }: PanelProperty): void {
    void this.write({ [identity]: value }, { toast: meshRefusal });
  }

  /** The switch moves on the panel's own word: its answer over the mesh, or the cloud's push. */
  async changeIndicatorLight(IndicatorLight: 0 | 1): Promise<void> {
    await this.write({ IndicatorLight }, { toast: meshRefusal, onEcho: (values) => this.takeProperties(values) });
  }

  /** A key has got its group. */
  @action setGroupAddress(element: string, groupAddress: Id): void {
    this.panelList = this.panelList.map((key) => (key.element === element ? { ...key, groupAddress } : key));
  }
}

export const DeviceDetailStore = createStore(CurtainPanelStore);
