import { action, computed, observableRef } from "mobx";
import { isSuccess } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { invokeServiceByMesh } from "../../base/plugin/meshCommands";
import { toggled } from "../../base/util/toggled";
import type { LoopEntry, LoopLight } from "../../kit/trackLight/loops";
import { MeshConnectDeviceStore } from "../mesh/MeshConnectDeviceStore";
import { strings } from "../resource/strings";
import { surveyLoops } from "./surveyLoops";

/** A controller of track lights counts as added once the cloud knows the lights that hang on it. */
export class KELVOConnectDeviceStore extends MeshConnectDeviceStore {
  @observableRef accessor loopInfo: LoopEntry[] = [];
  /** Loops whose lights the page shows. */
  @observableRef accessor unfoldedLoopNum: readonly number[] = [];

  /** Those with lights. */
  @computed get foundLoops(): LoopEntry[] {
    return this.loopInfo.filter(({ lightNum, lightInfo }) => lightNum > 0 && lightInfo.length > 0);
  }

  protected override async finish(): Promise<void> {
    const { visit } = this;
    const loops = await surveyLoops(this.deviceName, this.iotId);
    if (!visit.over) this.setLoopInfo(loops);
  }

  /** Makes a light show itself. */
  async searchDevice({ lightType: LightType, lightId: LightId }: LoopLight): Promise<void> {
    const answer = await invokeServiceByMesh(this.deviceName, "PowerSwitch", "TrackLightSearch", {
      LightType,
      LightId,
    });
    CommonModal.showShort(isSuccess(answer) ? strings.sendSuccess : strings.sendFail);
  }

  @action setLoopInfo(loops: LoopEntry[]): void {
    this.loopInfo = loops;
  }

  /** Shows a loop's lights, or hides them again. */
  @action unfoldLoop(loopNum: number): void {
    this.unfoldedLoopNum = toggled(this.unfoldedLoopNum, loopNum);
  }
}
