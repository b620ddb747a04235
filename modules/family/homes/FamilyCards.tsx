import * as React from "react";
import { StyleSheet } from "react-native";
import { CardGroup } from "../../base/widget/CardGroup";
import { dimens } from "../resource";

/** The list of homes: leaves room for the button below it. */
export const FamilyCards = ({ children }: React.PropsWithChildren) => (
  <CardGroup scrolls viewStyle={styles.list}>
    {children}
  </CardGroup>
);

const styles = StyleSheet.create({ list: { maxHeight: dimens.screenHeight - dimens.scale(230) } });
