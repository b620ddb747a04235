import { NativeModules } from "react-native";

const SLIDE_MS = 350;

// Tests let animations jump to their end. With this import a page slides in and away as on a phone, and closes late.
const { PlatformConstants, NativeAnimatedModule } = NativeModules;
const constants = PlatformConstants.getConstants();
PlatformConstants.getConstants = () => ({ ...constants, isTesting: false });
Object.assign(NativeAnimatedModule, {
  startAnimatingNode(_id: number, _node: number, _config: object, end: (result: object) => void) {
    setTimeout(() => end({ finished: true }), SLIDE_MS);
  },
});
