/*
 * Draws an action card as two rows, each with its own press: the upper one shows the device and
 * leads to deleting, the lower one shows the summary and leads to editing. It keeps no state and
 * doesn't know the store; picture, name, summary and handlers all come in as props.
 */
import * as React from "react";
import { Image, type ImageSourcePropType, Pressable, StyleSheet, Text, View } from "react-native";
import { PillButton } from "../../base/widget/button/PillButton";
import { CardBase, type CardBaseProps } from "../../base/widget/row/CardBase";
import { colors, dimens, images, scale, strings } from "../resource";
import type { Summary } from "./summary";
import { SummaryLines } from "./SummaryLines";

interface CardIntelligentProps {
  picture?: ImageSourcePropType;
  name: string;
  /**
   * Spread into `SummaryLines`, so its fields have to match the props of that component.
   */
  summary: Summary;
  /** Without it there is no button. */
  onFind?: () => void;
  /**
   * Called at the press itself. Asking the user first is up to the caller.
   */
  onDelete: () => void;
  onEdit: () => void;
}

/**
 * Fills the right end of the row. The delete picture has no handler of its own: `onDelete` is
 * given to the row as `onPressEvent`, while the search button gets `onFind` directly.
 */
class DeviceRow extends CardBase<CardBaseProps & Pick<CardIntelligentProps, "onFind">> {
  override customComponent() {
    const { onFind } = this.props;
    return (
      <>
        {onFind && <PillButton title={strings.search} onPress={onFind} style={styles.find} />}
        <Image source={images.icon_delete()} style={styles.delete} />
      </>
    );
  }
}

/** The card of one device that acts: the device, and below it what it does. */
export function CardIntelligent({ picture, name, summary, onFind, onDelete, onEdit }: CardIntelligentProps) {
  const { actionText } = strings.CreatManualScene;
  return (
    <View style={styles.card}>
      <DeviceRow
        size="middle"
        leftIcon={picture ?? images.default()}
        leftTitle={name}
        leftTitleStyle={styles.name}
        leftTitleLines={2}
        onFind={onFind}
        onPressEvent={onDelete}
      />
      <Pressable accessibilityRole="button" onPress={onEdit} style={styles.action}>
        <Text style={styles.label}>{actionText}</Text>
        <SummaryLines {...summary} />
        <Image source={images.rightRowIcon()} style={styles.arrow} />
      </Pressable>
    </View>
  );
}

/**
 * Counted twice in the left margin of the action row, so a distance larger by 1 moves that row by
 * 2.
 */
const { innerEdgeDistance: edge } = dimens;
const styles = StyleSheet.create({
  card: {
    alignSelf: "center",
    marginTop: dimens.upAndDownSpacing,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
  },
  name: { fontWeight: "bold" },
  find: { marginHorizontal: scale(12), backgroundColor: colors.colorBackground },
  delete: { width: scale(20), height: scale(20) },
  action: {
    height: scale(58),
    flexDirection: "row",
    alignItems: "center",
    // under the name
    marginLeft: edge + scale(32) + edge,
    paddingRight: edge,
    borderTopWidth: dimens.hairlineWidth,
    borderTopColor: colors.colorBorder,
  },
  label: { flexGrow: 1, fontSize: dimens.fontSize14, color: colors.colorFontMain },
  arrow: { width: scale(16), height: scale(16) },
});
