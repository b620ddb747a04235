import { isEqual } from "es-toolkit/predicate/isEqual";
import { action, observableRef } from "mobx";
import { getUserExtras, getUsers, type UserExtrasInfo, type UserInfo } from "../cloud/api/user";
import { LogOutNotice } from "../notice/LogOutNotice";
import { createStore, Store } from "./Store";

/** Who is signed in, and as what in which home. All bundles share it, so a change made in one shows at once in the others. */
class SignedInUserStore extends Store {
  /** Empty before the first answer, as is `UserExtrasInfo`. Both change only when they say something new. */
  @observableRef accessor userInfo: UserInfo = {};
  @observableRef accessor UserExtrasInfo: UserExtrasInfo = {};
  private lastAsked = 0;
  /** The number of the load from which `UserExtrasInfo` comes. */
  private homeFrom = 0;

  /** Loads both records. `onHomeKnown` runs once the home is known, and never when its request fails. */
  async getUserInfo(onHomeKnown?: () => void): Promise<void> {
    const told = () => {}; // by the request layer
    const { visit } = this;
    const load = ++this.lastAsked;
    await Promise.all([
      getUsers().then(({ result }) => visit.over || this.setUserInfo(result ?? {}), told),
      getUserExtras().then(({ result }) => {
        if (visit.over) return;
        // an answer that was overtaken may tell of the home before a switch, and of the rights there
        if (load > this.homeFrom) {
          this.homeFrom = load;
          this.setUserExtrasInfo(result ?? {});
        }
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

export const UserStore = createStore(SignedInUserStore);

LogOutNotice.addStoreListener({ onSystemEvent: () => UserStore.clearData() });
