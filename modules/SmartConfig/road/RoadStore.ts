import { action, observableRef } from "mobx";
import { Store } from "../../base/store/Store";
import type { Visit } from "../../base/store/Visit";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import type { Walk } from "./Road";

/** The store of one page of a road. It exists once; each opening of the page is a visit. */
export class RoadStore<Road extends Walk = BaseBindDeviceStore> extends Store {
  /** The descriptor of the road that is under way. */
  @observableRef accessor deviceBindStore: Road | undefined;

  get presentVisit(): Visit {
    return this.visit;
  }

  /** The page opens. */
  open(road: Road): void {
    this.begin(road);
  }

  /** The page closes. */
  leave(): void {
    this.clearData();
  }

  /** Begins a visit, with nothing left of the last. */
  @action begin(road: Road): void {
    this.clearData();
    this.deviceBindStore = road;
    this.onBegin(road);
  }

  /**
   * Hook: takes what the page needs out of the descriptor, and loads the rest. What must end with the page is for
   * `visit.onEnd`.
   */
  protected onBegin(_road: Road): void {}
}
