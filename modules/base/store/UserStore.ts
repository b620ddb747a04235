import { isEmptyObject } from "es-toolkit/predicate/isEmptyObject";
import { isEqual } from "es-toolkit/predicate/isEqual";
import { when } from "mobx";
import { recordOf } from "../cloud/answers";
import { getUserExtras, getUsers, type UserExtrasInfo, type UserInfo } from "../cloud/api/user";
import { refuse } from "../util/Outcome";
import { clearAtSignOut } from "./clearAtSignOut";
import { Loadable } from "./Loadable";
import { createStore, Store } from "./Store";

/** A record for which several pages ask at once. */
class SharedRecord<Fields extends object> extends Loadable<Partial<Fields>> {
  constructor(private readonly ask: () => Promise<{ result?: Fields | null }>) {
    super({});
  }

  /** Whether it is loaded. A load that was overtaken waits for the newest, and answers how that has ended. */
  async fetch(): Promise<boolean> {
    const { visit } = this;
    await this.load(async () => this.newsFor(recordOf((await this.ask()).result ?? {})));
    await when(() => !this.isUnderWay);
    return !visit.over && !this.failure;
  }

  /** Loads it unless it is known, and fails with the load. A user without a home may have got one since. */
  async need(): Promise<Partial<Fields>> {
    const isKnown = this.isLoaded && !isEmptyObject(this.value);
    if (!isKnown && !(await this.fetch())) refuse(this.failure);
    return this.value;
  }

  override set(value: Partial<Fields>): void {
    super.set(this.newsFor(value));
  }

  /** An equal record keeps the old one, so that nothing is drawn again. */
  private newsFor(next: Partial<Fields>): Partial<Fields> {
    return isEqual(next, this.value) ? this.value : next;
  }
}

/** Who is signed in, and as what in which home. All bundles share it, so a change made in one shows at once in the others. */
class SignedInUserStore extends Store {
  readonly user = new SharedRecord<UserInfo>(getUsers);
  readonly home = new SharedRecord<UserExtrasInfo>(getUserExtras);

  /** Empty before the first answer, as is `UserExtrasInfo`. Both change only when they say something new. */
  get userInfo(): UserInfo {
    return this.user.value;
  }

  get UserExtrasInfo(): UserExtrasInfo {
    return this.home.value;
  }

  /** Loads both records. `onHomeKnown` runs once the home is known, and never when its request fails. */
  async getUserInfo(onHomeKnown?: () => void): Promise<void> {
    await Promise.all([this.user.fetch(), this.home.fetch().then((isLoaded) => isLoaded && onHomeKnown?.())]);
  }

  setUserInfo(user: UserInfo): void {
    this.user.set(user);
  }

  setUserExtrasInfo(home: UserExtrasInfo): void {
    this.home.set(home);
  }

  isVisitor(): boolean {
    return Number(this.UserExtrasInfo.roleType) === 2;
  }
}

export const UserStore = createStore(SignedInUserStore);

clearAtSignOut(UserStore);
