import * as React from "react";
import { AppRegistry, Pressable, ScrollView, StyleSheet, Text, View } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { families } from "./families";

const ADDRESS = "#gallery";

const familyInAddress = () => location.hash.slice(ADDRESS.length + 1);

/** Every widget in the states that matter, by family; the part of the address after the "#" says which one is open. */
function Gallery() {
  const [name, setName] = React.useState(familyInAddress);
  React.useEffect(() => {
    const follow = () => setName(familyInAddress());
    window.addEventListener("hashchange", follow);
    return () => window.removeEventListener("hashchange", follow);
  }, []);
  const Family = families[name];

  return (
    <SafeAreaProvider>
      <GestureHandlerRootView style={styles.page}>
        <View style={styles.bar}>
          {Family && <Entry name="‹ Gallery" address={ADDRESS} />}
          <Text accessibilityRole="header" style={styles.title}>
            {Family ? name : "Gallery"}
          </Text>
        </View>
        {/* taps on a control reach it also while the keyboard is open */}
        <ScrollView key={name} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
          {Family ? (
            <Family />
          ) : (
            Object.keys(families).map((each) => <Entry key={each} name={each} address={`${ADDRESS}/${each}`} />)
          )}
        </ScrollView>
      </GestureHandlerRootView>
    </SafeAreaProvider>
  );
}

function Entry({ name, address }: { name: string; address: string }) {
  return (
    <Pressable accessibilityRole="link" onPress={() => (location.hash = address)} style={styles.entry}>
      <Text style={styles.link}>{name}</Text>
    </Pressable>
  );
}

export function openGallery() {
  AppRegistry.registerComponent("gallery", () => Gallery);
  AppRegistry.runApplication("gallery", { rootTag: document.getElementById("root") as never });
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: "#f2f2f7" },
  bar: { height: 44, justifyContent: "center", backgroundColor: "#fff" },
  title: { position: "absolute", alignSelf: "center", color: "#171c26", fontSize: 16, fontWeight: "600" },
  content: { paddingVertical: 16 },
  entry: { height: 44, justifyContent: "center", paddingHorizontal: 16, alignSelf: "flex-start" },
  link: { color: "#2eb095", fontSize: 16 },
});
