import type * as React from "react";
import { KEYROLE } from "../constant/keys";
import type { LockBoundStore } from "../core/LockBoundStore";
import { ManagePage } from "../core/ManagePage";
import type { DozeZiduUserDetailSource } from "../users/DozeZiduUserDetailStore";
import { DoubleInput } from "./DoubleInput";
import type { Enrolment } from "./Enrolment";
import { Guide } from "./Guide";
import { images } from "./images";
import type { KeyOwner } from "./NewKey";
import { type AddPassSource, ADDPASSSTEP, type EditPassSource } from "./passwordStores";
import { strings } from "./strings";
import { FaceView, FingerView, PasswordView } from "./views";

export interface KeyStores {
  AddPassStore: AddPassSource;
  AddFingerStore: Enrolment;
  AddFaceStore: Enrolment;
}

/** Adds one key for the user whose page lies below. */
abstract class AddKeyPage extends ManagePage<
  KeyStores & { DozeZiduUserDetailStore: DozeZiduUserDetailSource },
  Omit<KeyOwner, "gate">
> {
  protected abstract override readonly store: LockBoundStore & { initData(owner: KeyOwner): void };

  protected override begin(): void {
    const { keyRole, virtualUserId } = this.props.route.params;
    this.store.initData({ keyRole, virtualUserId });
  }

  protected readonly onBound = () => {
    const user = this.props.DozeZiduStore.DozeZiduUserDetailStore;
    if (user.iotId === this.iotId) void user.getMemberDetail();
    this.close();
  };
}

export class AddPasswordPage extends AddKeyPage {
  protected readonly store = this.props.DozeZiduStore.AddPassStore;
  protected override readonly pageTitle = strings.addPass;

  protected renderBody(): React.ReactNode {
    return (
      <PasswordView
        store={this.store}
        heading={this.props.route.params.keyRole === KEYROLE.user ? strings.addPass : strings.addAdminPass}
        onPassword={async (password) => (await this.store.startAddPass(password)) && this.onBound()}
      />
    );
  }
}

export class AddFingerPage extends AddKeyPage {
  protected readonly store = this.props.DozeZiduStore.AddFingerStore;
  protected override readonly pageTitle = strings.addFinger;

  protected renderBody(): React.ReactNode {
    return <FingerView store={this.store} onBound={this.onBound} />;
  }
}

export class AddFacePage extends AddKeyPage {
  protected readonly store = this.props.DozeZiduStore.AddFaceStore;
  protected override readonly pageTitle = strings.addFace;

  protected renderBody(): React.ReactNode {
    return <FaceView store={this.store} onBound={this.onBound} />;
  }
}

/** The lock knows the slot by the role: `keyId` is never sent. */
export class EditPasswordPage extends ManagePage<
  { EditPassStore: EditPassSource },
  { keyRole?: number; keyId?: number }
> {
  protected override readonly pageTitle = strings.editPass;
  protected readonly store = this.props.DozeZiduStore.EditPassStore;

  protected override begin(): void {
    this.store.initData(this.props.route.params);
  }

  protected renderBody(): React.ReactNode {
    const { store } = this;
    return store.step === ADDPASSSTEP.READY ? (
      <Guide
        picture={images.addPass()}
        heading={strings.verifyOld}
        remark={strings.passRule}
        button={strings.startVerify}
        onPress={() => store.verify()}
      />
    ) : (
      <DoubleInput
        caption={strings.newPass}
        placeholder={strings.newPassRule}
        button={strings.finish}
        onPress={async (read) => (await store.savePass(read)) && this.close()}
      />
    );
  }
}
