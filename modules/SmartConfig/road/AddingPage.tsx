import { takeBackKey } from "../../base/page/backKey";
import { CommonModal } from "../../base/plugin/CommonModal";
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
  private releaseBackKey?: () => void;

  protected abstract readonly isAdding: boolean;

  override onOpen(): void {
    super.onOpen();
    this.releaseBackKey = takeBackKey(this.props.navigation, this.onLeftPress);
  }

  override onClose(): void {
    super.onClose();
    this.releaseBackKey?.();
  }

  override onLeftPress(): void {
    const leave = () => this.props.navigation.goBack();
    if (!this.road || !this.isAdding) return leave();
    CommonModal.showAlert(strings.notice, strings.connectDevicePage.deviceBindingExitWarning, [
      { text: strings.cancel },
      { text: strings.sure, onPress: leave },
    ]);
  }
}
