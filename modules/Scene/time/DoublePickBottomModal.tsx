/*
 * Asks for a time of day in a bottom sheet. The caller passes a question with its callback to ask;
 * turning the wheels updates a pending answer, which reaches the callback only on confirmation.
 */
import * as React from "react";
import { BASEBOTTOMCOMMONMODALCONFIG, BaseBottomCommonModal } from "../../base/widget/sheet/BaseBottomCommonModal";
import { clockText, SplitTime } from "../../kit/schedule/times";
import { TimeWheels } from "../../kit/schedule/TimeWheels";

/** Times are "HH:mm". */
interface TimeQuestion {
  title: string;
  time: string;
  onSure: (time: string) => void;
}

/** A sheet with the wheels of hour and minute. */
export class DoublePickBottomModal extends BaseBottomCommonModal {
  private question?: TimeQuestion;
  private answer = "";

  /**
   * The answer starts as the given time, so confirming without turning a wheel returns it
   * unchanged. The question is set before the sheet opens, since the title and the wheels are read
   * from it.
   */
  ask(question: TimeQuestion) {
    this.question = question;
    this.answer = question.time;
    this.onOpenModal();
  }

  override getInitProps() {
    return { ...BASEBOTTOMCOMMONMODALCONFIG, title: this.question?.title ?? "" };
  }

  override sureBtnCallBackEvent() {
    this.question?.onSure(this.answer);
  }

  override renderContent() {
    return <TimeWheels start={SplitTime(this.question?.time)} onChange={(time) => (this.answer = clockText(time))} />;
  }
}
