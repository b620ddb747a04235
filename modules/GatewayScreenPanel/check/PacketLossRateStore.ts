import { action, observable, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { runAction } from "../../base/dialog/runAction";
import type { MqttPropertyReport } from "../../base/notice/messages";
import { MQTTNotice } from "../../base/notice/MQTTNotice";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import * as Api from "../Api";

/** After so long without a result, those that are missing may be lost. */
const PATIENCE_MS = 60_000;

/** The gateway's test of its own network. It reports each result as a property, and needs no stop after the last. */
class PacketLossRateSource extends Store {
  readonly checkList = new Loadable<Api.NetworkCheckItem[]>([]);
  /** Those that have arrived in this run, as reported, by `checkItem`. */
  @observableRef accessor results: ReadonlyMap<string, string> = new Map();
  @observable accessor isChecking = false;
  /** The gateway has fallen silent. The run goes on and takes late results, but no row promises one. */
  @observable private accessor isOverdue = false;
  private stopTimer?: () => void;
  iotId = "";

  isAwaited(checkItem: string): boolean {
    return this.isChecking && !this.isOverdue && !this.results.has(checkItem);
  }

  async getNetworkQualityListAPi(iotId: string): Promise<void> {
    this.iotId = iotId;
    await this.checkList.load(async () =>
      listOf((await Api.getNetworkQualityList(iotId)).result).filter(({ checkItem }) => checkItem),
    );
  }

  /** Starts a run, or stops the one in progress. */
  async setCheckAction(): Promise<void> {
    const { iotId, visit } = this;
    const starts = !this.isChecking;
    const { ok } = await runAction({ key: `checkNetwork ${iotId}`, visit }, () => {
      if (starts) this.forgetResults();
      return Api.postNetworkQualitySwitch(iotId, starts ? 1 : 0);
    });
    if (ok) this.setIsChecking(starts);
  }

  @action private forgetResults(): void {
    this.results = new Map();
  }

  /** Each call begins the wait for the next result anew. */
  @action private setIsChecking(isChecking: boolean): void {
    this.isChecking = isChecking;
    this.isOverdue = false;
    this.stopTimer?.();
    if (isChecking) this.stopTimer = this.visit.after(PATIENCE_MS, () => this.setOverdue());
  }

  @action private setOverdue(): void {
    this.isOverdue = true;
  }

  @action onMqttPropertiesNotice({ items }: MqttPropertyReport): void {
    const checks = this.checkList.value;
    if (!this.isChecking || checks.length === 0) return;
    const results = new Map(this.results);
    for (const { checkItem } of checks) {
      const value = items[checkItem]?.value;
      if (value != null) results.set(checkItem, typeof value === "object" ? JSON.stringify(value) : String(value));
    }
    const hasGrown = results.size > this.results.size;
    this.results = results;
    if (hasGrown) this.setIsChecking(checks.some(({ checkItem }) => !results.has(checkItem)));
  }
}

export const PacketLossRateStore = createStore(PacketLossRateSource);
MQTTNotice.addStoreNotice(PacketLossRateStore);
