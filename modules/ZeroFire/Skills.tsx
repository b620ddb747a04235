/*
 * Lists the skills from the string resources under a title between two short rules. Each text is
 * also its React key, so no two may be the same.
 */
import * as React from "react";
import { Image, StyleSheet, Text, View } from "react-native";
import { colors, dimens, images, scale, strings } from "./resource";

/** What the keys can do, below the grid. */
export const Skills = () => (
  <View style={styles.skills}>
    <View style={[styles.line, styles.heading]}>
      <View style={styles.rule} />
      <Text accessibilityRole="header" style={styles.title}>
        {strings.skillsTitle}
      </Text>
      <View style={styles.rule} />
    </View>
    {strings.skills.map((skill) => (
      <View key={skill} style={styles.line}>
        <Image source={images.icon_tip()} style={styles.mark} />
        <Text style={styles.text}>{skill}</Text>
      </View>
    ))}
  </View>
);

/**
 * The heading is a `line` too; its own style only centres it and adds space below. `flexShrink`
 * lets a long text wrap beside its mark instead of running out of the row.
 */
const styles = StyleSheet.create({
  skills: { marginTop: scale(140), marginHorizontal: dimens.outEdgeDistance, rowGap: scale(12) },
  line: { flexDirection: "row", alignItems: "center", columnGap: scale(8) },
  heading: { alignSelf: "center", marginBottom: scale(4) },
  rule: { width: scale(32), height: 1, backgroundColor: colors.colorFontRemark },
  title: { fontSize: dimens.fontSize14, color: colors.colorFontMain },
  mark: { width: scale(14), height: scale(14) },
  text: { flexShrink: 1, fontSize: dimens.fontSize12, color: colors.colorFontSubMain },
});
