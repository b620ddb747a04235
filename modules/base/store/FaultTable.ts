import { listOf } from "../cloud/answers";
import { getFaults } from "../cloud/api/meshGroup";
import type { FaultInfo } from "../dialog/ErrorCode";
import { Loadable } from "./Loadable";

/** What the codes of a device's refusals mean: a part of a store. Without it a refusal gets the caller's own text. */
export class FaultTable extends Loadable<FaultInfo[]> {
  constructor() {
    super([]);
  }

  /** In the background, and in silence. */
  fetch(): void {
    void this.load(async () => listOf((await getFaults()).result));
  }
}
