import { action, observable } from "mobx";
import { RoadStore } from "./RoadStore";

/** Whether the user has done what the guide says. */
export class BaseDeviceGuideStore extends RoadStore {
  @observable accessor hasChecked = false;

  @action setHasChecked(hasChecked: boolean): void {
    this.hasChecked = hasChecked;
  }

  @action override clearData(): void {
    super.clearData();
    this.hasChecked = false;
  }
}
