import { runInAction } from "mobx";
import type { PermissionSet, PermissionStatus } from "../../modules/base/phone/types";
import type { Phone } from "./Phone";

const NAMES: Record<PermissionSet, string> = {
  location: "位置",
  bluetooth: "蓝牙",
  photos: "照片",
  microphone: "麦克风",
  camera: "相机",
};

/** The system's runtime permissions; it asks the user in a dialog of its own. */
export class Permissions {
  constructor(private readonly phone: Phone) {}

  /** An iPhone whose location service is off has no location to permit. */
  status(set: PermissionSet): PermissionStatus {
    const { location, permissions } = this.phone.state;
    if (set === "location" && this.phone.platform === "ios" && !location) return "unavailable";
    return permissions[set] ? "granted" : "denied";
  }

  async ask(set: PermissionSet): Promise<void> {
    if (this.status(set) !== "denied") return;
    const allows = await new Promise<boolean>((resolve) => {
      this.phone.screen.show({
        kind: "alert",
        title: `允许使用${NAMES[set]}吗？`,
        message: "",
        buttons: [
          { text: "拒绝", press: () => resolve(false) },
          { text: "允许", press: () => resolve(true) },
        ],
      });
    });
    runInAction(() => (this.phone.state.permissions[set] = allows));
  }
}
