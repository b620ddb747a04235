import { Observer } from "mobx-react";
import * as React from "react";
import { dimens } from "../../resource/dimens";
import { CANCEL, CONFIRM } from "./Answer";
import { Sheet } from "./Sheet";

/** Texts and height of a sheet that closes itself; also the default properties of derived sheets. */
export const BASEBOTTOMCOMMONMODALCONFIG = {
  title: "选择",
  leftBtnText: CANCEL,
  rightBtnText: CONFIRM,
  /** Title row included. */
  modalHeight: dimens.modalDefaultHeight,
};

export type BottomModalConfig = typeof BASEBOTTOMCOMMONMODALCONFIG;

interface BottomModalState {
  modalVisible: boolean;
}

/**
 * Base of the bottom sheets that open and close themselves: the owner keeps a reference and calls `onOpenModal`.
 * A derived sheet gives its texts in `getInitProps`, its body in `renderContent`, and acts in `sureBtnCallBackEvent`.
 * Like a page it follows the stores that it reads, without a decorator of its own. It may read its props and state
 * in any drawing callback, and have lifecycle methods.
 */
export class BaseBottomCommonModal<
  Props = object,
  State extends BottomModalState = BottomModalState,
> extends React.Component<Props, State> {
  override state = { modalVisible: false } as State;

  /** Override to name the sheet or to give it another height. */
  getInitProps(): BottomModalConfig {
    return BASEBOTTOMCOMMONMODALCONFIG;
  }

  onOpenModal(argument?: unknown) {
    this.setState({ modalVisible: true });
    this.onOpenModalCallBack(argument);
  }

  /** Override to prepare the body from what the owner gave to `onOpenModal`. */
  onOpenModalCallBack(_argument?: unknown) {}

  onRequestClose() {
    this.setState({ modalVisible: false });
  }

  /** Override only where confirming may leave the sheet open. */
  sureBtnEvent() {
    this.onRequestClose();
    this.sureBtnCallBackEvent();
  }

  /** Override to hand over what was chosen. The sheet is closed by then, so another may open. */
  sureBtnCallBackEvent() {}

  /** Override to undo what was chosen. */
  cancelBtnEvent() {
    this.onRequestClose();
  }

  /** Override: the body below the title row. */
  renderContent(): React.ReactNode {
    return null;
  }

  override render() {
    // a new function each time, so that new props and state are drawn too
    return <Observer>{() => this.renderSheet()}</Observer>;
  }

  private renderSheet() {
    const { title, leftBtnText, rightBtnText, modalHeight } = this.getInitProps();
    const { modalVisible } = this.state;
    const close = () => this.onRequestClose();
    return (
      <Sheet
        visible={modalVisible}
        title={title}
        leftText={leftBtnText}
        rightText={rightBtnText}
        onCancel={() => this.cancelBtnEvent()}
        onSure={() => this.sureBtnEvent()}
        onOutside={close}
        onBack={close}
        underStatusBar
        ruled
        size={{ height: modalHeight }}
      >
        {modalVisible && this.renderContent()}
      </Sheet>
    );
  }
}
