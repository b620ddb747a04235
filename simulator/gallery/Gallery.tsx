/*
 * Runs a browsable catalogue of widgets in which the page address is the only source of truth for
 * what is open. A press on an entry writes the address, the browser's hashchange event copies it
 * into state, and the new render looks the name up in `families`. So links, the back button and a
 * typed address all take the same path. The showcase entry steps outside this path and calls its
 * own function.
 */
import * as React from "react";
import { AppRegistry, Pressable, ScrollView, StyleSheet, Text, View, type ViewStyle } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { SafeAreaProvider, SafeAreaView } from "react-native-safe-area-context";
import { families } from "./families";
import { openShowcase } from "./showcase";

const ADDRESS = "#gallery";

/**
 * The slice drops the prefix and the slash after it: "#gallery/cards" loses 9 characters and gives
 * "cards", while plain "#gallery" gives an empty string, which leads to the list.
 */
const familyInAddress = () => location.hash.slice(ADDRESS.length + 1);

/** Every widget in the states that matter, by family; the part of the address after the "#" says which one is open. */
function Gallery() {
  // Passed as a function, so the address is read for the first render only; later changes arrive
  // through the listener below.
  const [name, setName] = React.useState(familyInAddress);
  React.useEffect(() => {
    const follow = () => setName(familyInAddress());
    window.addEventListener("hashchange", follow);
    // Must be given the very function that was added, or the listener would outlive the component.
    return () => window.removeEventListener("hashchange", follow);
  }, []);
  // A name without a family gives undefined, and the list with the title "Gallery" appears in its
  // place.
  const Family = families[name];

  // The scroll view is keyed by name, so opening another family mounts a fresh one that starts at
  // the top instead of keeping the old offset.
  return (
    <SafeAreaProvider>
      <GestureHandlerRootView style={styles.page}>
        <SafeAreaView edges={["top"]} style={styles.top} />
        <View style={styles.bar}>
          {Family && <Entry name="‹ Gallery" address={ADDRESS} style={styles.back} />}
          <Text accessibilityRole="header" style={styles.title}>
            {Family ? name : "Gallery"}
          </Text>
        </View>
        {/* taps on a control reach it also while the keyboard is open */}
        <ScrollView key={name} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {Family ? (
            <Family />
          ) : (
            <View style={styles.list}>
              {Object.keys(families).map((each) => (
                <Entry key={each} name={each} address={`${ADDRESS}/${each}`} style={styles.entry} />
              ))}
              <Entry name="UIWidgetShowPage" onPress={openShowcase} style={styles.entry} />
            </View>
          )}
        </ScrollView>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}

/**
 * Give either `address`, for a link within the gallery, or `onPress`, for an action of its own.
 */
interface EntryProps {
  name: string;
  style: ViewStyle;
  address?: string;
  onPress?: () => void;
}

/**
 * Without `onPress` a press only sets the hash, and the hashchange listener in Gallery does the
 * rest. An entry without an address is announced as a button, not a link.
 */
function Entry({ name, style, address = "", onPress = () => (location.hash = address) }: EntryProps) {
  return (
    <Pressable
      accessibilityRole={address ? "link" : "button"}
      onPress={onPress}
      style={({ pressed }) => [styles.touchArea, style, pressed && styles.pressed]}
    >
      <Text style={styles.link}>{name}</Text>
    </Pressable>
  );
}

// Gallery is handed over inside a function and rendered later, by which time `styles` below is
// set.
AppRegistry.registerComponent("gallery", () => Gallery);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#f2f2f7" },
  top: { backgroundColor: "#fff" },
  bar: { height: 44, justifyContent: "center", backgroundColor: "#fff" },
  title: { position: "absolute", alignSelf: "center", color: "#171c26", fontSize: 16, fontWeight: "600" },
  content: { paddingVertical: 16 },
  list: { marginHorizontal: 16, borderRadius: 16, overflow: "hidden" },
  touchArea: { justifyContent: "center", paddingHorizontal: 16 },
  back: { height: 44, alignSelf: "flex-start" },
  entry: { height: 52, marginBottom: 1, backgroundColor: "#fff" },
  pressed: { opacity: 0.5 },
  link: { color: "#2eb095", fontSize: 16 },
});
