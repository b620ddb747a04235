import { listOf } from "../../base/cloud/answers";
import { Loadable } from "../../base/store/Loadable";
import { type LoopRecordCount, recordNum } from "../Api";

/** How many colours are saved for each loop of a controller. */
export class RecordCountSource extends Loadable<LoopRecordCount[]> {
  constructor() {
    super([]);
  }

  getRecordNum(iotId: string): void {
    void this.load(async () => listOf((await recordNum(iotId)).result).filter(({ index }) => index >= 1));
  }
}
