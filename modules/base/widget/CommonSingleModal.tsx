/*
 * Lets one entry be picked from a wheel and reports it on confirming. The pick lives in plain
 * fields, not in state, so turning the wheel draws nothing anew; pickerSelected is the one way
 * they change after construction. Opening, cancelling and a new chooseIndex each put them back to
 * the owner's entry.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../resource/colors";
import { dimens } from "../resource/dimens";
import { BASEBOTTOMCOMMONMODALCONFIG, BaseBottomCommonModal, type BottomModalConfig } from "./BaseBottomCommonModal";
import { Wheel } from "./Wheel";

interface CommonSingleModalProps extends BottomModalConfig {
  data: readonly string[];
  /** The entry shown at each opening. */
  chooseIndex: number;
  /**
   * The value is undefined when data has no entry at the index, as with an empty list.
   */
  onSureChooseEvent: (value: string | undefined, index: number) => void;
}

/** A sheet that closes itself, with one wheel. */
export class CommonSingleModal extends BaseBottomCommonModal<CommonSingleModalProps> {
  static defaultProps = { ...BASEBOTTOMCOMMONMODALCONFIG, chooseIndex: 0 };

  /** What confirming reports: always the entry in the wheel's band. */
  chooseIndex = this.props.chooseIndex;
  /**
   * Must stay below chooseIndex, since fields are set in the order they are written.
   */
  chooseValue = this.props.data[this.chooseIndex];

  override componentDidUpdate(before: CommonSingleModalProps) {
    if (before.chooseIndex !== this.props.chooseIndex) this.pickerSelected(this.props.chooseIndex);
  }

  override getInitProps() {
    return this.props;
  }

  /**
   * Drops what was turned to during an earlier opening, before the base class goes on.
   */
  override onOpenModal(argument?: unknown) {
    this.pickerSelected(this.props.chooseIndex);
    super.onOpenModal(argument);
  }

  /**
   * Sets index and value together, so that a report never pairs one entry's index with another's
   * text.
   */
  pickerSelected(index: number) {
    this.chooseIndex = index;
    this.chooseValue = this.props.data[index];
  }

  override sureBtnCallBackEvent() {
    this.props.onSureChooseEvent(this.chooseValue, this.chooseIndex);
  }

  override cancelBtnEvent() {
    this.onRequestClose();
    this.pickerSelected(this.props.chooseIndex);
  }

  /**
   * The wheel gets the owner's index, not the field that follows its turns.
   */
  override renderContent() {
    const { title, data, chooseIndex } = this.props;
    return (
      <Wheel
        label={title}
        items={data}
        index={chooseIndex}
        onTurn={(index) => this.pickerSelected(index)}
        style={styles.wheel}
        itemTextStyle={styles.entry}
      />
    );
  }
}

const styles = StyleSheet.create({
  wheel: { width: dimens.screenWidth, height: dimens.scaleHeight(210) },
  entry: { color: colors.colorTheme },
});
