import type { ImageSourcePropType } from "react-native";

declare global {
  interface NodeRequire {
    /** A required picture is an image source, not `any`. */
    (path: `${string}.png`): ImageSourcePropType;
  }
}
