import { BaseBindDeviceStore } from "../road/BaseBindDeviceStore";

/** A lock is found by the code that its owner types into it, never by its address. */
export class CodeMeshFyBindDeviceStore extends BaseBindDeviceStore {
  /** It opens the lock to whoever knows it: never log it. */
  verifyCode = "";

  /** So even a lock that the phone has found begins with the guide. */
  protected override actionsBeforeBind(): void {
    this.setDn("");
    this.setDeviceInfo({ ...this.deviceInfo, devicename: "" });
  }

  setVerifyCode(code: string): void {
    this.verifyCode = code;
  }
}
