/*
 * Draws one widget as a card with its picture, name and room text, a find button if it has a
 * `thingProperty`, and a bin. The row height is exported beside it because the reorder list has to
 * be told it.
 */
import * as React from "react";
import { StyleSheet } from "react-native";
import { dimens, scale } from "../../base/resource/dimens";
import { CardTickRoom } from "../../base/widget/row/CardTickRoom";
import { findDevice } from "./findDevice";
import { images, pictureOf, pictureStyleOf } from "./images";
import { DEVICE_COMPONENT_TYPE, type ScreenWidget } from "./records";
import { screenSetting } from "./strings";

const CARD_HEIGHT = scale(72);
/**
 * Card and top margin together must fill exactly this height. The style derives the margin from
 * it, so a change of the gap belongs in this sum.
 */
export const ROW_HEIGHT = CARD_HEIGHT + dimens.upAndDownSpacing;

interface WidgetRowProps {
  widget: ScreenWidget;
  isCarried: boolean;
  onDelete: (widget: ScreenWidget) => void;
}

/**
 * Memoized: a row is spared while `widget`, `isCarried` and `onDelete` stay the same, so the
 * caller should pass a stable `onDelete`.
 */
export const WidgetRow = React.memo(function WidgetRow({ widget, isCarried, onDelete }: WidgetRowProps) {
  return (
    <CardTickRoom
      viewStyle={[styles.card, isCarried && styles.carried]}
      leftIcon={pictureOf(widget)}
      leftIconStyle={pictureStyleOf(widget)}
      leftTitle={widget.nickName}
      leftRemarkText={widget.componentType === DEVICE_COMPONENT_TYPE ? widget.roomName : widget.bindRoom}
      buttonText={widget.thingProperty ? screenSetting.find : undefined}
      buttonOnPressEvent={() => findDevice(widget)}
      rightIcon={images.trashCan()}
      rightIconSize={24}
      rightViewStyle={styles.right}
      rightIconLabel={screenSetting.delete}
      rightIconOnPressEvent={() => onDelete(widget)}
    />
  );
});

const styles = StyleSheet.create({
  card: { height: CARD_HEIGHT, alignSelf: "center", marginTop: ROW_HEIGHT - CARD_HEIGHT },
  carried: { boxShadow: "0 6px 20px rgba(0, 0, 0, 0.16)" },
  right: { marginLeft: scale(16) },
});
