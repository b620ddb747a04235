/*
 * Wraps whatever a page puts in a template's card and lays a badge over it when the template is a
 * default one. The badge ignores touches, so a tap on it reaches the row beneath.
 */
import * as React from "react";
import { StyleSheet, Text, View } from "react-native";
import type { LightGroupTemplateEntry } from "../../../base/cloud/api/lightTemplate";
import { colors } from "../../../base/resource/colors";
import { dimens, scale } from "../../../base/resource/dimens";
import { CardGroup } from "../../../base/widget/row/CardGroup";
import { isDefault } from "./spaces";
import { strings } from "./strings";

/** Around the card of a template: a default one has a badge in its corner. */
export const TemplateCard = ({
  template,
  children,
}: React.PropsWithChildren<{ template: LightGroupTemplateEntry }>) => (
  <CardGroup>
    <View>
      {children}
      {isDefault(template) && (
        <View pointerEvents="none" style={styles.badge}>
          <Text style={styles.badgeText}>{strings.default}</Text>
        </View>
      )}
    </View>
  </CardGroup>
);

/**
 * The absolute position takes the badge out of the layout, so a default template's card is as tall
 * as it would be without one.
 */
const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    height: scale(18),
    justifyContent: "center",
    paddingLeft: dimens.innerEdgeDistance,
    paddingRight: scale(10),
    borderBottomRightRadius: scale(10),
    backgroundColor: colors.colorTheme,
  },
  badgeText: { fontSize: dimens.fontSize10, color: colors.white },
});
