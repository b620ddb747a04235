import { action, computed, observable } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { hasCode } from "../../base/host/reply";
import { Loadable } from "../../base/store/Loadable";
import { attempt } from "../../base/util/Outcome";
import {
  AC_UNIT,
  type AirConditionUnit,
  type AirConditionUnits,
  getTopoInfo,
  readUnits,
  saveTopoInfo,
} from "../../kit/aircon/units";
import { log } from "../log";
import { MeshConnectDeviceStore } from "../mesh/MeshConnectDeviceStore";

/** An air-conditioner gateway counts as added once the cloud knows the units behind it. */
export class ACConnectDeviceStore extends MeshConnectDeviceStore {
  readonly topoInfo = new Loadable<AirConditionUnits>({});
  /** The page hides the units. */
  @observable accessor foldView = false;

  /** Kind by kind. */
  @computed get foundUnits(): AirConditionUnit[] {
    const slaves = this.topoInfo.value.slaves ?? [];
    return Object.values(AC_UNIT).flatMap((type) => slaves.filter(({ unitType }) => hasCode({ code: unitType }, type)));
  }

  /** The cloud's names and pictures of the units may come later: the page adds them. */
  protected override async finish(): Promise<void> {
    const { visit } = this;
    const isSaved = await tellCloud(this.deviceName, this.iotId);
    if (isSaved && !visit.over) void this.getTopoInfo();
  }

  getTopoInfo() {
    const { iotId } = this;
    return this.topoInfo.load(async () => {
      const { result } = await getTopoInfo(iotId);
      return { master: result?.master, slaves: listOf(result?.slaves) };
    });
  }

  @action setFoldView(isFolded: boolean): void {
    this.foldView = isFolded;
  }
}

/** Passes on what the gateway says of its units. Runs to its end also when the user has left. */
async function tellCloud(deviceName: string, iotId: string): Promise<boolean> {
  const units = await readUnits(deviceName);
  log("getTopoInfo：", units);
  if (!units) return false;
  const { ok, value, failure } = await attempt(() => saveTopoInfo(iotId, units));
  log("saveTopoInfo：", (value ?? failure)?.code);
  return ok;
}
