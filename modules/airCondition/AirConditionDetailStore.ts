import { listOf } from "../base/cloud/answers";
import type { DevicePurposeInfo } from "../base/cloud/records";
import { confirm } from "../base/dialog/confirm";
import type { ThingPropertyMap } from "../base/host/types";
import type { MqttPropertyReport } from "../base/notice/messages";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import { meshRefusal } from "../base/store/command";
import { createStore } from "../base/store/Store";
import { type AirConditionOption, kindOf } from "../kit/aircon/constants";
import { Unit } from "../kit/aircon/Unit";
import { strings } from "./strings";

interface UnitRecord extends DevicePurposeInfo {
  unitType?: number | string | null;
  /** Only of a unit that hasn't the usual lists. */
  modeVos?: AirConditionOption[] | null;
  speedVos?: AirConditionOption[] | null;
}

const ownList = (options?: AirConditionOption[] | null) => (options ? listOf(options) : undefined);

/** One indoor unit. The device is its gateway, which reports the values of all its units. */
export class UnitStore extends BaseMeshDeviceDetailStore {
  readonly unit = new Unit((properties) => this.write(properties, { toast: meshRefusal }));

  protected override dealMeshChildrenApiSuccessData({ unitType, modeVos, speedVos, properties }: UnitRecord): void {
    const { elementId } = this;
    this.unit.setUp({ elementId, kind: kindOf(unitType), modes: ownList(modeVos), speeds: ownList(speedVos) });
    this.takeProperties(properties);
  }

  protected override takeProperties(values: ThingPropertyMap): void {
    this.unit.dealPostData(values);
  }

  /** Item by item, in the order of the push. */
  protected override onMeshMqttChildrenPropertiesNotice({ items }: MqttPropertyReport): void {
    for (const [identifier, item] of Object.entries(items)) this.unit.dealPostData({ [identifier]: item?.value });
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    this.readOverMesh(this.unit.identifiers);
  }

  /** Sends what the question has named, whatever the unit reports meanwhile. */
  async switchAntifreeze(): Promise<void> {
    const { unit, visit } = this;
    if (!unit.isOn) return;
    const toOn = !unit.isAntifreezeOn;
    if ((await confirm(strings.antifreezeQuestion(toOn))) && !visit.over) unit.setAntifreezeSwitch(toOn);
  }
}

export const AirConditionDetailStore = createStore(UnitStore);
