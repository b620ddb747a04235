import { actionBound, observable } from "mobx";
import { Store } from "../base/store/Store";

/** A part of a list's store: while it is on, a tap on a row asks whether to delete it. */
export class DeleteMode extends Store {
  @observable accessor isOn = false;

  /** Of the button in the title bar. */
  get buttonText(): string {
    return this.isOn ? "完成" : "编辑";
  }

  @actionBound toggle(): void {
    this.isOn = !this.isOn;
  }
}
