import { Platform } from "react-native";

/** Animations run on the system's own thread, so that a busy script doesn't halt them. A browser has no such thread. */
export const useNativeDriver = Platform.OS !== "web";
