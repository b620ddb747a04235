import { listOf } from "../../base/cloud/answers";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { getLoopLightModel, getRecord, type LoopColorRecord, type LoopLightMode } from "../Api";
import { elementOf } from "../commands";

/** The light modes of one loop, as a part of a store. Clear it before it serves another loop. */
export class LoopModes extends Store {
  readonly builtIn = new Loadable<LoopLightMode[]>([]);
  readonly saved = new Loadable<LoopColorRecord[]>([]);

  load(iotId: string, suffix: number): void {
    const elementId = elementOf(suffix);
    void this.builtIn.load(async () => listOf((await getLoopLightModel(iotId, elementId)).result).filter(hasLight));
    void this.saved.load(async () => listOf((await getRecord(iotId, elementId)).result));
  }
}

/** A mode that doesn't tell its light can be neither shown nor matched. */
const hasLight = ({ details }: Partial<LoopLightMode>) =>
  details?.BrightValue?.value != null && details.ColorTemperature?.value != null;
