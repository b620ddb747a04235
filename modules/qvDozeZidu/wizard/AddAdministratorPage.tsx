/*
 * Leads through the administrator's password, a fingerprint, a face and, on a lock that can be
 * shared, an invitation to share it. The wizard's store holds the current step, `renderBody` marks
 * it in the indicator, and `renderStep` picks the view that belongs to it. The views report back
 * through callbacks, which either let the store go one step on or close the page.
 */
import type * as React from "react";
import { KEYROLE } from "../constant/keys";
import { ManagePage } from "../core/ManagePage";
import type { Enrolment } from "../enrolment/Enrolment";
import { Guide } from "../enrolment/Guide";
import { images } from "../enrolment/images";
import type { KeyStores } from "../enrolment/pages";
import { strings as keyStrings } from "../enrolment/strings";
import { FaceView, FingerView, PasswordView } from "../enrolment/views";
import { type AddAdministratorSource, ADDADMINSTEP } from "./AddAdministratorStore";
import { StepIndicator } from "./StepIndicator";
import { strings } from "./strings";

const { ONE, TWO, THREE } = ADDADMINSTEP;

/** Gives a new lock its administrator: a password, and if he likes a fingerprint and a face. */
export class AddAdministratorPage extends ManagePage<KeyStores & { AddAdministratorStore: AddAdministratorSource }> {
  protected override readonly pageTitle = strings.addAdmin;
  private readonly stores = this.props.DozeZiduStore;
  protected readonly store = this.stores.AddAdministratorStore;

  override onOpen(): void {
    super.onOpen();
    const { AddPassStore, AddFingerStore, AddFaceStore } = this.stores;
    const roles = [
      [AddPassStore, KEYROLE.superAdmin],
      [AddFingerStore, KEYROLE.admin],
      [AddFaceStore, KEYROLE.user],
    ] as const;
    for (const [store, keyRole] of roles) this.hold(store, () => store.initData({ keyRole, gate: false }));
  }

  /** Only a lock that is bound on the IoT platform can be shared. */
  private get canShare(): boolean {
    return this.stores.LockDetailStore.isBindFy;
  }

  /**
   * The names are cut to the steps this lock can reach, four if it can be shared and three if not,
   * so the last circle is the last step.
   */
  protected renderBody(): React.ReactNode {
    return (
      <>
        <StepIndicator names={strings.steps.slice(0, this.canShare ? 4 : 3)} step={this.store.step} />
        {this.renderStep()}
      </>
    );
  }

  private renderStep(): React.ReactNode {
    const { store, stores } = this;
    const { step } = store;
    // Carries the step of this rendering. A second tap that still passes 2 finds the store at 3,
    // and `finishStep` ignores it.
    const next = () => store.finishStep(step);
    const close = () => this.close();
    // a face whose name was never given is listed now, and no longer asked for
    const skip = (keys: Enrolment, goOn: () => void) => () => {
      keys.clearData();
      goOn();
    };
    // The one step that is given no `onSkip`. It has no `next` either, as `addPassword` moves the
    // store on once the password has been added.
    if (step === ONE)
      return (
        <PasswordView
          store={stores.AddPassStore}
          heading={keyStrings.addAdminPass}
          button={strings.start}
          onPassword={(password) => store.addPassword(password)}
        />
      );
    if (step === TWO)
      return <FingerView store={stores.AddFingerStore} onBound={next} onSkip={skip(stores.AddFingerStore, next)} />;
    // An enrolled face closes the wizard even on a lock that can be shared; the invitation follows
    // only when the face is skipped.
    if (step === THREE)
      return (
        <FaceView
          store={stores.AddFaceStore}
          onBound={close}
          onSkip={skip(stores.AddFaceStore, this.canShare ? next : close)}
        />
      );
    // `replace` puts the share page in the wizard's place, so going back from there doesn't lead
    // into the wizard again.
    return (
      <Guide
        picture={images.share()}
        heading={strings.shareTip}
        button={strings.goShare}
        onPress={() => this.props.navigation.replace("DeviceSharePage")}
        onSkip={close}
      />
    );
  }
}
