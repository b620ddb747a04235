/*
 * Adapts the generic Sample to widgets that cover the page and must be opened first. The boolean
 * that Sample holds is the window's visibility: the opener sets it to true, and either answer sets
 * it to false and reports itself in the heading.
 */
import * as React from "react";
import { StyleSheet, Text, TouchableOpacity } from "react-native";
import { type Live, Sample } from "./Sample";

export const Opener = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.opener}>
    <Text style={styles.text}>打开</Text>
  </TouchableOpacity>
);

/**
 * What the child must pass on to its window; in this module the name hides the browser's own
 * Window type.
 */
interface Window {
  visible: boolean;
  onCancel: () => void;
  onSure: (...given: unknown[]) => void;
}

/** A window that its owner shows, and hides in both answers. */
export function Opened({
  name,
  children,
}: {
  name: string;
  /**
   * `say` comes along so that a window can report further callbacks without being closed by them.
   */
  children: (window: Window, say: Live<boolean>["say"]) => React.ReactNode;
}) {
  return (
    <Sample name={name} start={false}>
      {({ value, set, say }) => {
        const answer =
          (callback: string) =>
          (...given: unknown[]) => {
            // Hide first, report second: both write the heading and the last one stays. After
            // onSure(1) it reads "onSure(1)"; the other way round it would read "false".
            set(false);
            say(callback)(...given);
          };
        return (
          <>
            <Opener onPress={() => set(true)} />
            {children({ visible: value, onCancel: answer("onCancel"), onSure: answer("onSure") }, say)}
          </>
        );
      }}
    </Sample>
  );
}

const styles = StyleSheet.create({
  opener: { height: 44, justifyContent: "center", paddingHorizontal: 24, borderRadius: 22, backgroundColor: "#fff" },
  text: { color: "#171c26", fontSize: 16 },
});
