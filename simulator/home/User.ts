import { sha256 } from "js-sha256";
import { observable } from "mobx";

export const NEWER_APP = ["none", "offered", "forced"] as const;
export type NewerApp = (typeof NEWER_APP)[number];

/** Who can sign in on the phone. */
export class User {
  @observable accessor userName: string;
  @observable accessor mobileNo: string;
  @observable accessor mobileNoArea = "+86";
  @observable accessor avatar = "/pictures/person/woman.png";
  /** Until the user deletes the account. */
  @observable accessor isRegistered = true;
  /** What the cloud says of the version on the user's phone. */
  @observable accessor newerApp: NewerApp = "none";
  readonly password = "home2026";
  /** All that the cloud knows of it; a reset changes only this. */
  @observable accessor passwordHash = sha256(this.password);

  get hasFirstPassword(): boolean {
    return this.passwordHash === sha256(this.password);
  }

  constructor(userName: string, mobileNo: string) {
    this.userName = userName;
    this.mobileNo = mobileNo;
  }

  /** As the host names accounts: an area code stands before the number, except at home. */
  hasNumber(phone: string): boolean {
    return (
      this.isRegistered && phone === (this.mobileNoArea === "+86" ? "" : this.mobileNoArea.slice(1)) + this.mobileNo
    );
  }
}
