import { confirm } from "../../base/dialog/confirm";
import { strings } from "../resource";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import type { Walk } from "./Road";
import { RoadPage } from "./RoadPage";
import type { RoadStore } from "./RoadStore";

/** A page that adds devices as long as it is open: whoever leaves it too early is asked first. */
export abstract class AddingPage<
  Store extends RoadStore<Road>,
  Road extends Walk = BaseBindDeviceStore,
> extends RoadPage<Store, Road> {
  protected override readonly role = "connectDeviceStore";
  protected override readonly takesBackKey = true;

  protected abstract readonly isAdding: boolean;

  override onLeftPress(): void {
    if (!this.road || !this.isAdding) return this.goBackOnce();
    const message = strings.connectDevicePage.deviceBindingExitWarning;
    void confirm({ title: strings.notice, message, sure: strings.sure }).then((isSure) => isSure && this.goBackOnce());
  }
}
