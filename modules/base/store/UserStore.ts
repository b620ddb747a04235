import { isEqual } from "es-toolkit/predicate/isEqual";
import { when } from "mobx";
import { recordOf } from "../cloud/answers";
import { getUserExtras, getUsers, type UserExtrasInfo, type UserInfo } from "../cloud/api/user";
import { clearAtSignOut } from "./clearAtSignOut";
import { Loadable } from "./Loadable";
import { createStore, Store } from "./Store";

/** An equal record keeps the old one, so that nothing is drawn again. */
const newsFor = <Value>({ value }: Loadable<Value>, next: Value): Value => (isEqual(next, value) ? value : next);

/** Who is signed in, and as what in which home. All bundles share it, so a change made in one shows at once in the others. */
class SignedInUserStore extends Store {
  private readonly user = new Loadable<UserInfo>({});
  private readonly extras = new Loadable<UserExtrasInfo>({});

  /** Empty before the first answer, as is `UserExtrasInfo`. Both change only when they say something new. */
  get userInfo(): UserInfo {
    return this.user.value;
  }

  get UserExtrasInfo(): UserExtrasInfo {
    return this.extras.value;
  }

  /** Loads both records. `onHomeKnown` runs once the home is known, and never when its request fails. */
  async getUserInfo(onHomeKnown?: () => void): Promise<void> {
    await Promise.all([
      this.loadRecord(this.user, getUsers),
      this.loadRecord(this.extras, getUserExtras).then((isLoaded) => isLoaded && onHomeKnown?.()),
    ]);
  }

  /** Several pages ask at once: a load that was overtaken waits for the newest, and answers how that has ended. */
  private async loadRecord<Fields extends object>(
    record: Loadable<Partial<Fields>>,
    ask: () => Promise<{ result?: Fields | null }>,
  ): Promise<boolean> {
    const { visit } = this;
    await record.load(async () => newsFor(record, recordOf((await ask()).result ?? {})));
    await when(() => !record.isUnderWay);
    return !visit.over && !record.failure;
  }

  setUserInfo(user: UserInfo): void {
    this.user.set(newsFor(this.user, user));
  }

  setUserExtrasInfo(extras: UserExtrasInfo): void {
    this.extras.set(newsFor(this.extras, extras));
  }

  isVisitor(): boolean {
    return Number(this.UserExtrasInfo.roleType) === 2;
  }
}

export const UserStore = createStore(SignedInUserStore);

clearAtSignOut(UserStore);
