import { keepScreenOn } from "../../base/plugin/keepScreenOn";
import { LockPage } from "../core/LockPage";

/** A page of the camera: it keeps the screen on. A derived page calls `super` in the hooks that it overrides. */
export class VideoBasePage<Stores extends object, Params extends object = object> extends LockPage<Stores, Params> {
  private letSleep?: () => void;

  override onShow(): void {
    this.letSleep?.();
    this.letSleep = keepScreenOn();
  }

  override onClose(): void {
    this.letSleep?.();
  }
}
