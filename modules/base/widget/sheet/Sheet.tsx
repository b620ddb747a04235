import * as React from "react";
import { Pressable, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens, scale, scaleHeight } from "../../resource/dimens";
import { Answer, CANCEL, CONFIRM, type TwoAnswers } from "./Answer";
import { ModalWindow, type ModalWindowProps } from "./ModalWindow";
import { useFoot } from "../layout/PageScroll";

interface SheetProps extends TwoAnswers, Pick<ModalWindowProps, "onBack" | "underStatusBar"> {
  /** Tap on the dimmed area. */
  onOutside?: () => void;
  /** Title row included; the system's own strip at the bottom comes on top of it. */
  size?: Pick<ViewStyle, "height" | "minHeight">;
  /** A line under the title row, and larger texts in it. */
  ruled?: boolean;
  /** Takes the place of the white sheet, title row included. */
  custom?: React.ReactNode;
  children?: React.ReactNode;
}

/** The one bottom sheet. It never hides itself: whoever shows it decides what ends it. */
export function Sheet({
  visible = false,
  title = "",
  leftText = CANCEL,
  rightText = CONFIRM,
  onCancel,
  onSure,
  onOutside,
  size,
  ruled = false,
  custom,
  children,
  ...window
}: SheetProps) {
  // a `SafeAreaView` would measure itself while it still lies below the screen
  const foot = useFoot();
  const answer = { fontSize: ruled ? dimens.fontSize16 : dimens.fontSize14 };
  return (
    <ModalWindow visible={visible} from="bottom" onCancel={onCancel ?? onOutside} {...window}>
      <View style={styles.window}>
        {onOutside && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="关闭"
            onPress={() => onOutside()}
            style={StyleSheet.absoluteFill}
          />
        )}
        {custom ?? (
          <View style={[styles.sheet, { paddingBottom: foot }]}>
            <View style={size}>
              <View style={[styles.titleRow, ruled && styles.line]}>
                <Answer text={leftText} onPress={onCancel} style={styles.answer} textStyle={[answer, styles.cancel]} />
                <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, !ruled && styles.bold]}>
                  {title}
                </Text>
                <Answer text={rightText} onPress={onSure} style={styles.answer} textStyle={[answer, styles.sure]} />
              </View>
              {children}
            </View>
          </View>
        )}
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: "flex-end" },
  sheet: {
    width: dimens.screenWidth,
    maxHeight: "100%",
    borderTopLeftRadius: dimens.borderRadius,
    borderTopRightRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  titleRow: { flexDirection: "row", alignItems: "center", height: scaleHeight(50) },
  line: { borderBottomWidth: dimens.hairlineWidth, borderBottomColor: colors.colorBorder },
  answer: {
    height: "100%",
    minWidth: scale(60),
    paddingHorizontal: dimens.innerEdgeDistance,
    alignItems: "center",
    justifyContent: "center",
  },
  cancel: { color: colors.colorFontRemark },
  sure: { color: colors.colorFontMain },
  title: { flex: 1, textAlign: "center", color: colors.colorFontMain, fontSize: dimens.fontSize16 },
  bold: { fontWeight: "bold" },
});
