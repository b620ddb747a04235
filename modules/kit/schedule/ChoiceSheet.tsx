/*
 * Draws a few named numbers as tappable rows in a bottom sheet, with a separate cancel card under
 * them. A tap passes the row's number to `onSelect`, while the cancel row and a tap outside both
 * end in `onCancel`. No visibility or choice is kept here, so the owner has to change `visible`
 * after either callback. The on/off sheet is the same component with a fixed pair of choices.
 */
import * as React from "react";
import { Image, StyleSheet, Text, TouchableOpacity, View } from "react-native";
import { colors } from "../../base/resource/colors";
import { dimens, scale } from "../../base/resource/dimens";
import { images } from "../../base/resource/images";
import { useFoot } from "../../base/widget/layout/PageScroll";
import { CardGroup } from "../../base/widget/row/CardGroup";
import { Answer, CANCEL } from "../../base/widget/sheet/Answer";
import { Sheet } from "../../base/widget/sheet/Sheet";
import { strings } from "./resource/strings";

export interface ChoiceSheetProps {
  visible: boolean;
  /** The value whose row is ticked. */
  initValue?: number;
  onSelect: (value: number) => void;
  /** "取消", or a tap on the dimmed area. */
  onCancel: () => void;
}

interface Choices {
  choices: readonly { name: string; value: number }[];
}

/** A few choices at the bottom of the screen, with "取消" below them. Its owner hides it. */
export function ChoiceSheet({ visible, choices, initValue, onSelect, onCancel }: ChoiceSheetProps & Choices) {
  const foot = useFoot();
  // An undefined `initValue` makes the rows plain buttons without a checked state. The test is
  // against undefined and not for truthiness, so 0 counts as a value: it ticks the "off" row of
  // the on/off sheet.
  const content = (
    <View style={{ marginBottom: foot + dimens.upAndDownSpacing }}>
      <CardGroup>
        {choices.map(({ name, value }) => (
          <TouchableOpacity
            key={value}
            accessibilityRole={initValue === undefined ? "button" : "radio"}
            aria-checked={initValue === undefined ? undefined : value === initValue}
            onPress={() => onSelect(value)}
            style={styles.row}
          >
            <Text style={styles.name}>{name}</Text>
            {value === initValue && <Image source={images.tickIcon()} style={styles.tick} />}
          </TouchableOpacity>
        ))}
      </CardGroup>
      <CardGroup>
        <Answer text={CANCEL} onPress={onCancel} style={styles.row} textStyle={[styles.name, styles.cancel]} />
      </CardGroup>
    </View>
  );
  return <Sheet visible={visible} onOutside={onCancel} custom={content} />;
}

/**
 * The values go to `onSelect` as these numbers, not as booleans. They are the row keys too, so no
 * two choices of a list may share one.
 */
const ON_OFF = [
  { name: strings.on, value: 1 },
  { name: strings.off, value: 0 },
];

/** The on/off sheet: what a timer does. */
export const BottomSheetModal = (props: ChoiceSheetProps) => <ChoiceSheet {...props} choices={ON_OFF} />;

const styles = StyleSheet.create({
  row: { width: scale(343), height: scale(56), alignItems: "center", justifyContent: "center" },
  name: { fontSize: dimens.fontSize16, color: colors.colorFontMain },
  cancel: { color: colors.colorFontSubMain },
  tick: { position: "absolute", right: dimens.innerEdgeDistance, width: scale(24), height: scale(24) },
});
