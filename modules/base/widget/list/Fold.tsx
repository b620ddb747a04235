import type * as React from "react";
import { StyleSheet, View } from "react-native";

/** Content that is there all the time, and seen while open. */
export function Fold({ isOpen, children }: { isOpen: boolean; children: React.ReactNode }) {
  return (
    <View aria-hidden={!isOpen} style={isOpen ? styles.open : styles.closed}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ open: { flexShrink: 1 }, closed: { height: 0, overflow: "hidden" } });
