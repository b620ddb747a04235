import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { LockPage } from "../core/LockPage";

/** One closes late, when the one below is in sight again: only the last may let the screen go dark. */
let openCount = 0;

/** A page of the camera: it keeps the screen on. A derived page calls `super` in the hooks that it overrides. */
export class VideoBasePage<Stores extends object, Params extends object = object> extends LockPage<Stores, Params> {
  override onOpen(): void {
    openCount += 1;
  }

  override onShow(): void {
    UtilPlugin.SetScreenAlwaysOn(true);
  }

  override onClose(): void {
    if (--openCount === 0) UtilPlugin.SetScreenAlwaysOn(false);
  }
}
