import * as React from "react";
import { StyleSheet, View } from "react-native";
import { colors } from "../resource/colors";
import { dimens } from "../resource/dimens";

/** Cards that belong together, as one: rounded at its own corners, a line between neighbours. Draws nothing when empty. */
export function CardGroup({ children }: React.PropsWithChildren) {
  const cards = React.Children.toArray(children);
  if (cards.length === 0) return null;
  return (
    <View style={styles.group}>
      {cards.map((card, i) => (
        <React.Fragment key={(card as React.ReactElement).key}>
          {i > 0 && <View style={styles.line} />}
          {card}
        </React.Fragment>
      ))}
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
  line: { height: dimens.hairlineWidth, marginLeft: dimens.innerEdgeDistance, backgroundColor: colors.colorBorder },
});
