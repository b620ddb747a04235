/*
 * Shows the store's working copy of the motors as ticks. A tap flips one entry of `mList` by its
 * position and reaches neither the cloud nor the mesh; the right-hand button then has the store
 * compare the ticks with the loaded list and send the result.
 */
import type * as React from "react";
import { StyleSheet, Text } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images as base } from "../../base/resource/images";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { CardTick } from "../../base/widget/row/CardTick";
import { images } from "../resource/images";
import { strings } from "../strings";
import type { CurtainListSource } from "./CurtainListStore";
import { KeyMotorsPage } from "./KeyMotorsPage";

/** The motors of a key as a plain list of ticks. No control leads here. */
export class CurtainListPage extends KeyMotorsPage<{ CurtainListStore: CurtainListSource }> {
  protected override readonly emptyText = strings.no_curtains;

  protected override readonly store: CurtainListSource = this.props.bundleModal.CurtainListStore;

  override onRightPress(): void {
    void this.store.sureClickBtnEvent();
  }

  /**
   * The position is both the row's key and the argument of the toggle, so the rows must follow the
   * order of `mList`. `bind` may be a number, a boolean or absent, hence the conversion for
   * `isTick`.
   */
  protected override renderMotors(): React.ReactNode {
    return (
      <>
        <Text style={styles.heading}>{strings.choose_curtains}</Text>
        <CardGroup>
          {this.store.mList.map(({ nickName, roomName, bind }, position) => (
            <CardTick
              key={position}
              size="big"
              leftIcon={images.iconAddCurtain()}
              leftTitle={nickName}
              leftRemarkText={roomName}
              isTick={!!bind}
              rightIcon={base.tickIcon()}
              hiddenCircle
              onPressEvent={() => this.store.chooseOrCancelCuratin(position)}
            />
          ))}
        </CardGroup>
      </>
    );
  }
}

const styles = StyleSheet.create({
  heading: { marginTop: scale(12), marginLeft: scale(32), fontSize: dimens.fontSize14, color: colors.colorFontSubMain },
});
