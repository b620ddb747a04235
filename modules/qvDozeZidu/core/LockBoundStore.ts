import { action, observable } from "mobx";
import type { ActionOptions } from "../../base/dialog/runAction";
import type { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import { Visit, whileOpen } from "../../base/store/Visit";
import { type Outcome, refuse } from "../../base/util/Outcome";
import type { Lock } from "./Lock";
import { LockDetailStore } from "./LockDetailStore";
import { runForLock } from "./sight";

const ENDED = new Visit();
ENDED.next();

/** The store of a `ManagePage`: it belongs to that page's lock, whichever lock the core stores have gone on to. */
export class LockBoundStore extends Store {
  @observable accessor iotId = "";

  @action setLock(iotId: string): void {
    this.iotId = iotId;
  }

  /** Take it at the start of an action. While another lock is open it has no address, and its visit is over. */
  get lock(): Lock {
    const { iotId } = this;
    return iotId && iotId === LockDetailStore.iotId ? LockDetailStore.lock : { iotId, mac: "", visit: ENDED };
  }

  /** Without an id the load fails, and nothing goes out. */
  protected load<Value>(into: Loadable<Value>, read: (iotId: string) => Promise<Value>): Promise<Outcome<Value>> {
    const { iotId } = this;
    return into.load(async () => read(iotId || refuse()));
  }

  /** As `runAction`, for what changes the cloud's records alone. Its toasts outlast the page, but not the lock. */
  protected saveInCloud<Value>(texts: ActionOptions<Value>, work: (iotId: string) => Promise<Value>) {
    const { iotId, visit } = this.lock;
    return runForLock(
      iotId,
      { ...texts, key: texts.key && `${texts.key} ${iotId}`, visit },
      // what it answers after the visit is dropped
      async () => (await whileOpen(visit, work(iotId || refuse()))) as Value,
    );
  }
}
