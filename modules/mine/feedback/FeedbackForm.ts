/*
 * Keeps the draft of a feedback, with its text, pictures and chosen kinds of problem, and sends
 * it. The parts change through actions, and the two lists are replaced rather than mutated,
 * because only their references are observed. Submitting reads the parts into one request and
 * leaves them as they are.
 */
import { action, actionBound, observable, observableRef } from "mobx";
import { pictureUpload } from "../../base/cloud/pictures";
import type { PickedPicture } from "../../base/phone/types";
import { choosePicture } from "../../base/dialog/choosePicture";
import { runAction } from "../../base/dialog/runAction";
import { Store } from "../../base/store/Store";
import { toggled } from "../../base/util/toggled";
import { type FeedbackProduct, submitFeedback } from "./cloud";
import { strings } from "./strings";

/** The feedback that the user is writing. */
export class FeedbackForm extends Store {
  @observable accessor editFeedbackText = "";
  @observableRef accessor editFeedbackImages: readonly PickedPicture[] = [];
  /** The chosen kinds of problem. They reach the cloud only as part of the text. */
  @observableRef accessor editTypeSelectList: readonly string[] = [];

  /**
   * Bound, because the edit page passes it to the text field as a bare callback.
   */
  @actionBound setEditFeedbackText(text: string): void {
    this.editFeedbackText = text;
  }

  /**
   * Choosing appends the kind to the text; choosing it again removes its first occurrence,
   * wherever that is. With 其它 chosen, "其它，其它" becomes "，其它". If the user has already deleted the
   * word by hand, replace finds nothing and only the mark goes.
   */
  @action toggleType(type: string): void {
    const { editTypeSelectList: chosen, editFeedbackText: text } = this;
    const wasChosen = chosen.includes(type);
    this.editTypeSelectList = toggled(chosen, type);
    this.editFeedbackText = wasChosen ? text.replace(type, "") : text + type;
  }

  chooseImage(): void {
    // The visit is taken before the picker opens, so a picture that arrives after that visit has
    // ended is dropped.
    const { visit } = this;
    choosePicture(strings.form.picturePurpose, (picture) => visit.over || this.addEditFeedbackImage(picture));
  }

  @action addEditFeedbackImage(picture: PickedPicture): void {
    this.editFeedbackImages = [...this.editFeedbackImages, picture];
  }

  /**
   * Goes by position, so of two equal pictures only the tapped one leaves.
   */
  @action delEditFeedbackImage(position: number): void {
    this.editFeedbackImages = this.editFeedbackImages.filter((_, i) => i !== position);
  }

  /** Whether this call has sent it. */
  async submitContent({ productId }: FeedbackProduct): Promise<boolean> {
    // Built before the action starts, so later edits don't reach this request.
    const body = { ...pictureUpload(this.editFeedbackImages), content: this.editFeedbackText, productId };
    // The key is the same for every submission; a second tap while the first is pending sends
    // nothing.
    const options = { key: "submitFeedback", loading: strings.form.submitting, failure: strings.unknownError };
    // A missing productId makes it feedback about the app, type 0.
    const { ok } = await runAction(options, () => submitFeedback({ ...body, feedbackType: productId ? 1 : 0 }));
    return ok;
  }
}
