import * as React from "react";
import { StyleSheet, Text, View } from "react-native";

export interface Live<T> {
  value: T;
  /** Takes the new value, as a page's store would, and writes it beside the sample's name. */
  set: (value: T) => void;
  /** Makes a callback that writes its name and what it was given beside the sample's name. */
  say: (callback: string) => (...given: unknown[]) => void;
}

interface SampleProps<T> {
  name: string;
  /** First value of a sample that holds one. */
  start?: T;
  children: (live: Live<T>) => React.ReactNode;
}

/** One widget in one state, alive: what it last reported stands in its heading. */
export function Sample<T = undefined>({ name, start, children }: SampleProps<T>) {
  const [value, setValue] = React.useState(start as T);
  const [said, setSaid] = React.useState("");
  const set = (next: T) => {
    setValue(next);
    setSaid(JSON.stringify(next));
  };
  const say =
    (callback: string) =>
    (...given: unknown[]) =>
      setSaid(`${callback}(${given.map((each) => JSON.stringify(each) ?? "").join(", ")})`);

  return (
    <View role="region" accessibilityLabel={name} style={styles.sample}>
      <View style={styles.heading}>
        <Text style={styles.name}>{name}</Text>
        <Text testID="said" numberOfLines={1} style={styles.said}>
          {said}
        </Text>
      </View>
      {children({ value, set, say })}
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { marginBottom: 24, alignItems: "center" },
  heading: { alignSelf: "stretch", flexDirection: "row", gap: 12, paddingHorizontal: 16, paddingBottom: 8 },
  name: { color: "#6c7689", fontSize: 12 },
  said: { flex: 1, color: "#2eb095", fontSize: 12, textAlign: "right" },
});
