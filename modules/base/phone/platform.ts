import { Dimensions, Platform } from "react-native";

export const platform: "ios" | "android" = Platform.OS === "ios" ? "ios" : "android";

/** The whole screen as the phone is held now, in density-independent units, and the user's text enlargement. */
export const readScreen = () => Dimensions.get("screen");
