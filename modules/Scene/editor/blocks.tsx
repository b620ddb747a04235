/*
 * Gives the editor its section title, the button that adds a card and the bar of buttons at its
 * foot. None of them holds state: texts and handlers come in from the caller, and a tap goes
 * straight back to it. The vertical margins of title and add button are built on one shared
 * spacing, so they have to change together.
 */
import * as React from "react";
import { StyleSheet, View } from "react-native";
import { BigButton } from "../../base/widget/button/BigButton";
import { BigCardButton } from "../../base/widget/button/BigCardButton";
import { SectionHeader } from "../../base/widget/row/SectionHeader";
import { colors, dimens, images, scale } from "../resource";

export const BlockTitle = ({ text }: { text: string }) => (
  <View style={styles.title}>
    <SectionHeader text={text} />
  </View>
);

/** Ends a block that can take more cards. */
export const AddButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <BigCardButton title={title} imageSrc={images.add_circle_icon()} onPressEvent={onPress} buttonStyle={styles.add} />
);

export interface FootAction {
  title: string;
  onPress: () => void;
}

/** The buttons that stay at the editor's lower end. */
export function FootBar({ main, isReady, second }: { main: FootAction; isReady: boolean; second?: FootAction }) {
  // Undefined without a second action, and then the main button keeps the width that BigButton
  // gives it. With two, each takes 165, which with the gap of 13 makes 343 scaled units.
  const width = second && styles.half;
  return (
    <View style={styles.foot}>
      {second && (
        <BigButton
          title={second.title}
          onPressEvent={second.onPress}
          buttonStyle={[width, styles.white]}
          titleStyle={styles.themed}
        />
      )}
      <BigButton title={main.title} isCanClick={isReady} onPressEvent={main.onPress} buttonStyle={width} />
    </View>
  );
}

const { upAndDownSpacing: spacing } = dimens;
/**
 * The title's negative margin cancels the top margin of what follows, so an add button right below
 * a title has no gap.
 */
const styles = StyleSheet.create({
  // each card brings the space above it
  title: { marginHorizontal: dimens.outEdgeDistance + scale(4), marginBottom: -spacing },
  add: { marginTop: spacing },
  themed: { color: colors.colorTheme },
  foot: {
    flexDirection: "row",
    justifyContent: "center",
    gap: scale(13),
    paddingTop: spacing,
    paddingBottom: scale(16),
  },
  half: { width: scale(165) },
  white: { backgroundColor: colors.white },
});
