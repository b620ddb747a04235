import { action, observable } from "mobx";
import { createStore } from "../../base/store/Store";
import { LockBoundStore } from "../core/LockBoundStore";
import { LockDetailStore } from "../core/LockDetailStore";
import { AddPassStore } from "../enrolment/passwordStores";

/** Password, fingerprint, face, and the invitation to share the lock. */
export const ADDADMINSTEP = { ONE: 1, TWO: 2, THREE: 3, Four: 4 } as const;

export class AddAdministratorSource extends LockBoundStore {
  @observable accessor step: number = ADDADMINSTEP.ONE;

  /** Goes on from `step`, unless the wizard has been left or has begun anew meanwhile. */
  @action finishStep(step: number): void {
    if (this.step === step) this.step = step + 1;
  }

  /** With his password the lock has its administrator, however the wizard ends. */
  async addPassword(password: string): Promise<void> {
    const { visit, lock } = this;
    if (!(await AddPassStore.startAddPass(password))) return;
    if (LockDetailStore.iotId === lock.iotId) LockDetailStore.setShowAdmin(false);
    if (!visit.over) this.finishStep(ADDADMINSTEP.ONE);
  }
}

export const AddAdministratorStore = createStore(AddAdministratorSource);
