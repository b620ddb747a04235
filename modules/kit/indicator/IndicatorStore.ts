import type { ThingPropertyMap } from "../../base/host/types";
import { BaseMeshDeviceDetailStore } from "../../base/store/BaseMeshDeviceDetailStore";
import { DeviceValue } from "../../base/store/DeviceValue";

export const INDICATOR = "IndicatorLight";

/** A wall switch or a socket: a mesh device with a small light that the user can turn off. */
export abstract class IndicatorStore extends BaseMeshDeviceDetailStore {
  private readonly indicator = new DeviceValue(0);

  /** 1 on, 0 off. It changes only once the device has accepted. */
  get indicatorLight(): number {
    return this.indicator.confirmed;
  }

  async changeIndicatorLight(value: 0 | 1): Promise<void> {
    await this.indicator.send(value, () => this.write({ [INDICATOR]: value }));
  }

  protected override takeProperties(values: ThingPropertyMap): void {
    if (INDICATOR in values) this.indicator.report(Number(values[INDICATOR]) || 0);
  }

  /** On/off, where the store has an element, and after its answer the light. */
  protected override onMeshChildrenConnectSuccessNotice(): void {
    const { elementId, visit } = this.device;
    void this.searchMeshPropertyByDNNew(elementId).then(() => visit.over || this.readOverMesh([INDICATOR]));
  }
}
