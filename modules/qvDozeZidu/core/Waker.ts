import { MQTTNotice } from "../../base/notice/MQTTNotice";
import type { Registrant } from "../../base/notice/registrant";
import { attempt, refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import { CMD, LowPowerState } from "../constant/commands";
import { sameMac } from "./Lock";
import { onLockMessage } from "./lockMessages";

/** A lock that hasn't reported by then is tried all the same. */
const WAIT_MS = 10_000;
const REPEAT_MS = 1000;

interface Sleeper {
  iotId: string;
  mac?: string;
}

const callWakeUp = (iotId: string) =>
  attempt(() => Api.invokeThingService(iotId, { identifier: CMD.WakeUp.identifier, args: CMD.WakeUp.params() }));

/**
 * Wakes a lock, which sleeps to spare its battery and then hears nothing else from the cloud. Each wait has its own
 * timers and listens to its own lock, whatever the stores hold. Who may have to call a wait off keeps a waker of his own.
 */
export class Waker {
  private readonly waits = new Set<() => void>();

  /** Asks once. Fails when the platform refuses; a call that gets no answer leaves the wait running. */
  async wakeUP(lock: Sleeper): Promise<void> {
    if (!lock.iotId) refuse();
    const isAwake = await this.wait(lock, (end) => {
      void callWakeUp(lock.iotId).then(({ ok, value }) => ok && value?.code !== 200 && end(false));
    });
    if (!isAwake) refuse();
  }

  /** Asks every second, for the first time after one. Never fails. */
  async wakeUPWithLoop(lock: Sleeper): Promise<void> {
    await this.wait(lock, () => {
      const asking = setInterval(() => lock.iotId && void callWakeUp(lock.iotId), REPEAT_MS);
      return () => clearInterval(asking);
    });
  }

  /** Calls this waker's waits off. They never end, so nothing that has waited for them runs. */
  clearWakeUp(): void {
    for (const stop of this.waits) stop();
  }

  /** `ask` runs once timer and listeners stand, and may answer what stops it. */
  private wait({ iotId, mac = "" }: Sleeper, ask: (end: (isAwake: boolean) => void) => (() => void) | void) {
    return new Promise<boolean>((resolve) => {
      const stop = () => {
        this.waits.delete(stop);
        clearTimeout(limit);
        MQTTNotice.removeStoreNotice(pushes);
        stopListening();
        stopAsking?.();
      };
      const end = (isAwake: boolean) => {
        if (!this.waits.has(stop)) return;
        stop();
        resolve(isAwake);
      };
      const take = (state: unknown) => state === 0 && end(true);
      const pushes: Registrant = { iotId, onMqttPropertiesNotice: ({ items }) => take(items?.[LowPowerState]?.value) };

      this.waits.add(stop);
      const limit = setTimeout(() => end(true), WAIT_MS);
      MQTTNotice.addStoreNotice(pushes);
      const stopListening = onLockMessage((heard) => sameMac(heard.mac, mac) && take(heard.result?.[LowPowerState]));
      const stopAsking = ask(end);
    });
  }
}
