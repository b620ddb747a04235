import { Dimensions } from "react-native";

/** The simulated phone is an Android phone, or an iPhone with `?ios` in the page's address. */
export const platform: "ios" | "android" = new URLSearchParams(location.search).has("ios") ? "ios" : "android";

/** The page is the phone: the browser's own "screen" would be the monitor. */
export const readScreen = () => Dimensions.get("window");
