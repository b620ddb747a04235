import { listOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import type { Device } from "../../base/store/command";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { wakeAndRun } from "../../base/store/wakeAndRun";
import { DROPPED, type Outcome, refuse } from "../../base/util/Outcome";
import { needAddress } from "../../kit/lampGroup/members";
import { type BindableMotor, getCurtainListInfo } from "../cloud";
import { DeviceDetailStore as panel } from "../DeviceDetailStore";

/** A key of the panel as it was when a change began: `elementId` is the key's, and `visit` that of the binding page. */
export type Key = Device;

/** What both binding pages stand on: one key of the open panel, its group, and the motors that it could drive. */
export abstract class KeyMotorsStore extends Store {
  readonly motors = new Loadable<BindableMotor[]>([]);
  protected groupAddress: Id = "";
  private elementId = "";

  /** Hook: the list has come. */
  protected abstract takeMotors(motors: BindableMotor[]): void;

  /** `index` counts the panel's keys from the left. */
  initData(index = 0): void {
    const { element = "", groupAddress } = panel.panelList[index] ?? {};
    const { iotId } = panel;
    this.elementId = element;
    this.groupAddress = groupAddress ?? "";
    void this.motors.load(
      async () => (element ? listOf((await getCurtainListInfo(iotId, element)).result) : refuse()),
      // after a change the old list would tell the wrong motors as bound
      { onLoaded: (motors) => this.takeMotors(motors), forgetsOnFailure: true },
    );
  }

  /** False while `groupAddress` is empty, or a new one that the key hasn't taken yet. */
  protected get keyHasAddress(): boolean {
    return panel.panelList.some(({ element, groupAddress }) => element === this.elementId && groupAddress);
  }

  /** The key's address, or a new one, which the next try uses again. Refuses when there is none. */
  protected async needAddress(): Promise<Id> {
    const { visit } = this;
    const address = await needAddress(this.groupAddress);
    return visit.over ? refuse() : (this.groupAddress ||= address);
  }

  /** The panel's record isn't loaded again, and the next binding must find the group. */
  protected noteGroup({ iotId, elementId }: Key, address: Id): void {
    if (panel.iotId === iotId) panel.setGroupAddress(elementId, address);
  }

  /** One change at a time. `needsPanel`: it sends to the panel itself, which may have to be woken first. */
  protected async change<Value>(
    { loading, needsPanel }: { loading: string; needsPanel: boolean },
    work: (key: Key) => Promise<Value>,
  ): Promise<Outcome<Value>> {
    const { elementId, visit } = this;
    if (!elementId) return DROPPED;
    const key = { ...panel.device, elementId, visit };
    const waking = { mustWake: needsPanel && panel.isLowPower, howToWake: panel.activationDialogString };
    return wakeAndRun(key, { key: `motors of ${key.iotId} ${elementId}`, loading, visit, ...waking }, work);
  }
}
