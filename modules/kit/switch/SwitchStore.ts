import { action, observable, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import type { DevicePurposeInfo } from "../../base/cloud/records";
import { type FailureText, runAction } from "../../base/dialog/runAction";
import type { ThingPropertyMap } from "../../base/host/types";
import { writeDevice } from "../../base/store/command";
import { refuse } from "../../base/util/Outcome";
import { System } from "../../base/util/System";
import { INDICATOR, IndicatorStore } from "../indicator/IndicatorStore";
import { executeSceneByCloud } from "./cloud";
import type { SwitchDefinition } from "./definition";
import { keyNumberOf, type SwitchKeyRecord } from "./keys";
import { strings } from "./resource/strings";

export interface SwitchRecord extends DevicePurposeInfo {
  sceneVoList?: SwitchKeyRecord[] | null;
  multicastAddress?: number | null;
}

/** Keys on the wall that run scenes. Every other store of the bundle learns from it which switch is open. */
export class SwitchStore extends IndicatorStore {
  /** It runs on a battery, and sleeps. */
  @observable accessor isLowPower = false;
  @observableRef accessor sceneVoList: readonly SwitchKeyRecord[] = [];
  /** The switch's own group on the mesh. */
  multicastAddress = 0;

  constructor(readonly definition: SwitchDefinition) {
    super();
  }

  /** Override where some entries of `sceneVoList` are no keys. */
  get keys(): readonly SwitchKeyRecord[] {
    return this.sceneVoList;
  }

  @action protected override dealMeshChildrenApiSuccessData(record: SwitchRecord): void {
    this.isLowPower = !!record.product?.lowPower;
    this.sceneVoList = listOf(record.sceneVoList);
    this.multicastAddress = record.multicastAddress ?? 0;
    this.takeProperties(record.properties);
    // for one that is offline the base does so
    if (this.isLowPower && record.status !== "OFFLINE") void this.startLinkMeshBlutooth();
  }

  protected override takeProperties(values: ThingPropertyMap): void {
    super.takeProperties(values);
    if (this.isLowPower && values.BatteryPercent !== "") this.takeBattery(values.BatteryPercent);
  }

  protected override onMeshChildrenConnectSuccessNotice(): void {
    this.readOverMesh([this.isLowPower ? "BatteryPercent" : INDICATOR]);
  }

  /** Does what a press of the key does: over the mesh the switch is told to press it, else the cloud runs its scene. */
  async executeScene(key: SwitchKeyRecord = {}, failure: FailureText = strings.executeFail): Promise<void> {
    const { device } = this;
    const { iotId, isLinked, visit } = device;
    const options = { key: `press ${iotId} ${key.identifier}`, success: strings.executeSuccess, failure, visit };
    await runAction(options, async () => {
      if (isLinked) return (await writeDevice(device, { VirtualClick: keyNumberOf(key.identifier) })).ok || refuse();
      return key.id ? executeSceneByCloud(key.id) : refuse();
    });
  }

  log(step: string, detail: unknown): void {
    System.SystemPrintf(this.definition.name, step, detail);
  }
}
