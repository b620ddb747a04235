/*
 * Offers the entries of VISITORTYPE in a sheet, with the chosen one in bold and a cancel row set
 * apart below. It holds no state: a tap hands the whole entry to onChoose, and the caller then
 * changes chosen and visible.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { Answer } from "../../base/widget/sheet/Answer";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { VISITORTYPE } from "../constant/options";
import { colors, dimens, scale, strings } from "../resource";
import type { EventType } from "./DozeZiduEventRecordStore";

interface TypeSheetProps {
  visible: boolean;
  chosen: EventType;
  /**
   * Tapping the type that is already chosen calls this too.
   */
  onChoose: (type: EventType) => void;
  onCancel: () => void;
}

/** The types of event. Only a choice or "取消" closes it. */
export function TypeSheet({ visible, chosen, onChoose, onCancel }: TypeSheetProps) {
  // Built even while the sheet is hidden, which keeps the useFoot call unconditional, as hooks
  // require. The foot becomes padding, so the white ground reaches the bottom edge while the
  // cancel row stays above it.
  const panel = (
    <View style={[styles.panel, { paddingBottom: useFoot() }]}>
      {VISITORTYPE.map((type) => (
        <Answer
          key={type.value}
          text={type.name}
          onPress={() => onChoose(type)}
          style={styles.row}
          textStyle={[styles.text, type.value === chosen.value && styles.chosen]}
        />
      ))}
      <View style={styles.gap} />
      <Answer text={strings.cancel} onPress={onCancel} style={styles.row} textStyle={styles.text} />
    </View>
  );
  return <Sheet visible={visible} custom={panel} />;
}

const { borderRadius: radius } = dimens;
/**
 * Only the upper corners are rounded, since the panel rests on the lower edge.
 */
const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: radius, borderTopRightRadius: radius, backgroundColor: colors.white },
  row: { height: scale(52), alignItems: "center", justifyContent: "center" },
  gap: { height: scale(8), backgroundColor: colors.colorBackground },
  text: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  chosen: { fontWeight: "bold", color: colors.colorTheme },
});
