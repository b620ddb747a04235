import { action, observable } from "mobx";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import type { Walk } from "./Road";
import { RoadStore } from "./RoadStore";

/** Whether the user has done what the guide says. */
export class BaseDeviceGuideStore<Road extends Walk = BaseBindDeviceStore> extends RoadStore<Road> {
  @observable accessor hasChecked = false;

  @action setHasChecked(hasChecked: boolean): void {
    this.hasChecked = hasChecked;
  }
}
