import * as React from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { LineLabel, type LineLook, type LineProps } from "./LineLabel";
import { TouchBox } from "../button/TouchBox";

export interface RowBaseProps extends LineProps {
  viewStyle?: StyleProp<ViewStyle>;
  borderTop?: boolean;
  /** On unless switched off. Cards spell it `borderBottom`. */
  borderButtom?: boolean;
}

interface Ends {
  /** Whether a row that can be chosen is chosen. */
  isChosen?: boolean;
  /** The row's right end. */
  children: React.ReactNode;
}

/** A white line as wide as the screen, behind `RowText`, `RowTick` and `RowSwitch`. */
export function RowBase({ isChosen, children, ...row }: RowBaseProps & Ends) {
  const { borderTop, borderButtom = true, viewStyle } = row;
  // a long remark makes the row higher, unless the page has given it a height
  const grows = StyleSheet.flatten(viewStyle)?.height === undefined;
  return (
    <TouchBox
      onPressEvent={row.onPressEvent}
      onLongPressEvent={row.onLongPressEvent}
      style={[styles.row, grows && styles.rowHeight, viewStyle]}
    >
      <View
        style={[
          styles.body,
          grows && styles.bodyHeight,
          borderTop && styles.lineAbove,
          borderButtom && styles.lineBelow,
        ]}
      >
        <LineLabel line={row} look={look} isChosen={isChosen} />
        {children}
      </View>
    </TouchBox>
  );
}

const { hairlineWidth } = dimens;
const look: LineLook = {
  leftIcon: { width: scale(20), height: scale(20) },
  leftTitle: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  leftRemarkText: { fontSize: dimens.fontSize10, color: colors.colorFontRemark, marginTop: scaleHeight(6) },
  title: { fontSize: dimens.fontSize12, color: colors.colorFontRemark, maxWidth: scale(240) },
};
const styles = StyleSheet.create({
  row: {
    width: dimens.screenWidth,
    flexDirection: "row",
    paddingHorizontal: scale(20),
    backgroundColor: colors.white,
  },
  rowHeight: { minHeight: scaleHeight(60) },
  body: {
    width: scale(335),
    flexDirection: "row",
    alignItems: "center",
    borderColor: colors.colorBorder,
    backgroundColor: colors.white,
  },
  bodyHeight: { minHeight: scaleHeight(59), marginBottom: scaleHeight(1) },
  lineAbove: { borderTopWidth: hairlineWidth },
  lineBelow: { borderBottomWidth: hairlineWidth },
});
