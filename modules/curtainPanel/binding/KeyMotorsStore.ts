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
  private elementId = "";
  /** Asked for; the key may not have taken it yet. */
  private newAddress: Id = "";

  /** Hook: the list has come. */
  protected abstract takeMotors(motors: BindableMotor[]): void;

  /** `index` counts the panel's keys from the left. */
  initData(index = 0): void {
    const { element = "" } = panel.panelList[index] ?? {};
    const { iotId } = panel;
    this.elementId = element;
    void this.motors.load(
      async () => (element ? listOf((await getCurtainListInfo(iotId, element)).result) : refuse()),
      // after a change the old list would tell the wrong motors as bound
      { onLoaded: (motors) => this.takeMotors(motors), forgetsOnFailure: true },
    );
  }

  /** Of the group that the key has taken; empty before the first. */
  protected get keyAddress(): Id {
    return panel.panelList.find(({ element }) => element === this.elementId)?.groupAddress || "";
  }

  protected get groupAddress(): Id {
    return this.keyAddress || this.newAddress;
  }

  /** The key's address, or a new one, which the next try uses again. Refuses when there is none. */
  protected async needAddress(): Promise<Id> {
    const { visit } = this;
    const address = await needAddress(this.groupAddress);
    if (visit.over) refuse();
    this.newAddress ||= address;
    return this.groupAddress;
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
    const outcome = await wakeAndRun(
      key,
      { key: `motors of ${key.iotId} ${elementId}`, loading, visit, ...waking },
      work,
    );
    // a list that was opened again meanwhile may tell of the time before
    if (visit.over) void this.motors.reload();
    return outcome;
  }
}
