/*
 * Lets the user pick one string from a list in a bottom sheet. The base class opens and closes the
 * sheet, and this class supplies its texts from the props and a wheel as its body. A turned wheel
 * isn't copied into state, so a cancelled turn is forgotten and the next opening starts from
 * `chooseIndex` again.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scaleHeight } from "../../resource/dimens";
import { BASEBOTTOMCOMMONMODALCONFIG, BaseBottomCommonModal, type BottomModalConfig } from "./BaseBottomCommonModal";
import { Wheel } from "../wheel/Wheel";

interface CommonSingleModalProps extends BottomModalConfig {
  data: readonly string[];
  /** The entry shown at each opening. */
  chooseIndex: number;
  /** Receives the entry in the wheel's band. */
  onSureChooseEvent: (value: string | undefined, index: number) => void;
}

/** A sheet that closes itself, with one wheel. */
export class CommonSingleModal extends BaseBottomCommonModal<CommonSingleModalProps> {
  /**
   * `getInitProps` hands the props on as they are, so the title, button texts and height an owner
   * leaves out must be filled in here.
   */
  static defaultProps = { ...BASEBOTTOMCOMMONMODALCONFIG, chooseIndex: 0 };

  private readonly wheel = React.createRef<Wheel>();

  override getInitProps() {
    return this.props;
  }

  override sureBtnCallBackEvent() {
    const { data, chooseIndex, onSureChooseEvent } = this.props;
    // The base has already asked to close, but React batches that change, so the wheel is still
    // mounted and readable here. Without a mounted wheel, `chooseIndex` stands in.
    const index = this.wheel.current?.index ?? chooseIndex;
    // With empty `data` and index 0 the owner receives `undefined` and 0, hence the optional value
    // in the callback's type.
    onSureChooseEvent(data[index], index);
  }

  override renderContent() {
    const { title, data, chooseIndex } = this.props;
    return (
      <Wheel
        ref={this.wheel}
        label={title}
        items={data}
        index={chooseIndex}
        style={styles.wheel}
        itemTextStyle={styles.entry}
      />
    );
  }
}

const styles = StyleSheet.create({
  wheel: { width: dimens.screenWidth, height: scaleHeight(210) },
  entry: { color: colors.colorTheme },
});
