import * as React from "react";
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { colors } from "../../resource/colors";
import { dimens } from "../../resource/dimens";

interface CardGroupProps {
  /** Cards that don't fit scroll inside it: what stands below stays on screen. */
  scrolls?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
  children?: React.ReactNode;
}

/** Cards that belong together, as one: rounded at its own corners, a line between neighbours. Draws nothing when empty. */
export function CardGroup({ scrolls, viewStyle, children }: CardGroupProps) {
  const cards = React.Children.toArray(children);
  if (cards.length === 0) return null;
  const lined = cards.map((card, i) => (
    <React.Fragment key={(card as React.ReactElement).key}>
      {i > 0 && <View style={styles.line} />}
      {card}
    </React.Fragment>
  ));
  return (
    <View style={[styles.group, scrolls && styles.shrinks, viewStyle]}>
      {scrolls ? (
        <ScrollView showsVerticalScrollIndicator={false} style={styles.rows}>
          {lined}
        </ScrollView>
      ) : (
        lined
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  group: {
    alignSelf: "center",
    marginTop: dimens.upAndDownSpacing,
    borderRadius: dimens.borderRadius,
    backgroundColor: colors.white,
    overflow: "hidden",
  },
  shrinks: { flexShrink: 1 },
  // by Yoga's old rules, which phones still keep, the group would take all the room below it
  rows: { flexGrow: 0 },
  line: { height: dimens.hairlineWidth, marginLeft: dimens.innerEdgeDistance, backgroundColor: colors.colorBorder },
});
