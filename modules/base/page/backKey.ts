import { BackHandler } from "react-native";
import type { Navigation } from "./Navigation";

/** Gives the system's back key to a page while nothing covers it; returns what ends it. */
export function takeBackKey(navigation: Navigation, goBack: () => void): () => void {
  const { remove } = BackHandler.addEventListener("hardwareBackPress", () => {
    if (!navigation.isFocused() || !navigation.isBundleInFront()) return false;
    goBack();
    return true;
  });
  return remove;
}
