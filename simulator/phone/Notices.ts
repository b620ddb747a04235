import { action, observableRef } from "mobx";
import type { Notice } from "../home/World";
import { setTimeout } from "../timers";
import type { Phone } from "./Phone";

const BANNER_MS = 5000;

/** The phone's own notifications. The last one waits, however long, until it is tapped. */
export class Notices {
  @observableRef accessor last: Notice | undefined = undefined;
  /** The last one while it hangs over the screen. */
  @observableRef accessor banner: Notice | undefined = undefined;

  constructor(private readonly phone: Phone) {}

  @action offer(notice: Notice): void {
    this.last = this.banner = notice;
    setTimeout(
      action(() => this.banner === notice && (this.banner = undefined)),
      BANNER_MS,
    );
  }

  tap(): void {
    const { last, phone } = this;
    if (!last) throw new Error("No notice waits");
    action(() => (this.last = this.banner = undefined))();
    phone.openBundle(last.bundle, last.params);
    if (phone.state.inBackground) phone.foreground();
  }
}
