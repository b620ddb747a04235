import { isEqual } from "es-toolkit/predicate/isEqual";
import { action, observableRef } from "mobx";
import { getUserExtras, getUsers, type UserExtrasInfo, type UserInfo } from "../cloud/api/user";

/** Who is signed in, and as what in which home. All bundles share it, so a change made in one shows at once in the others. */
class SignedInUserStore {
  /** Empty before the first answer, as is `UserExtrasInfo`. Both change only when they say something new. */
  @observableRef accessor userInfo: UserInfo = {};
  @observableRef accessor UserExtrasInfo: UserExtrasInfo = {};

  /** Loads both records. `onHomeKnown` runs once the home is known, and never when its request fails. */
  async getUserInfo(onHomeKnown?: () => void): Promise<void> {
    const told = () => {}; // by the request layer
    await Promise.all([
      getUsers().then(({ result }) => this.setUserInfo(result ?? {}), told),
      getUserExtras().then(({ result }) => {
        this.setUserExtrasInfo(result ?? {});
        onHomeKnown?.();
      }, told),
    ]);
  }

  @action setUserInfo(user: UserInfo): void {
    if (!isEqual(user, this.userInfo)) this.userInfo = user;
  }

  @action setUserExtrasInfo(extras: UserExtrasInfo): void {
    if (!isEqual(extras, this.UserExtrasInfo)) this.UserExtrasInfo = extras;
  }

  isVisitor(): boolean {
    return Number(this.UserExtrasInfo.roleType) === 2;
  }
}

export const UserStore = new SignedInUserStore();
