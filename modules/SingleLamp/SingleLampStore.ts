import { computed } from "mobx";
import { BaseMeshDeviceDetailStore } from "../base/store/BaseMeshDeviceDetailStore";
import type { MeshPropertyReport } from "../base/notice/messages";
import { MeshNotice } from "../base/notice/MeshNotice";
import { MQTTNotice } from "../base/notice/MQTTNotice";

/** A white lamp: its power follows what the device reports, whichever road the report takes. */
export class SingleLampStore extends BaseMeshDeviceDetailStore {
  constructor() {
    super();
    // Registers for both roads, MQTT and mesh, as soon as the store is made.
    MQTTNotice.addStoreNotice(this);
    MeshNotice.addStoreNotice(this);
  }

  @computed get isOn(): boolean {
    return this.PowerSwitchValue === 1;
  }

  switchPower(): Promise<void> {
    // Sends the opposite of the present state under the lamp's element, 0 when it is on. It
    // doesn't set the state here.
    return this.sendBaseDeviceProperties({ [this.elementId]: this.isOn ? 0 : 1 });
  }

  protected override onMeshChildrenPropertiesNotice({ result }: MeshPropertyReport): void {
    const power = result[this.elementId];
    // Compares with undefined because 0 is a valid report, meaning off; a report about other
    // elements is passed over.
    if (power !== undefined) this.setUiPowerSwitchValue(power);
  }
}
