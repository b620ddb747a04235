import "react-native-gesture-handler/jestSetup";
import { Dimensions, NativeModules } from "react-native";
import { noteConsole } from "./phone/consoleLines";
import { callAnyFinally } from "./phone/finally";

callAnyFinally(Promise);

// Animations jump to their end
const { getConstants } = NativeModules.PlatformConstants;
NativeModules.PlatformConstants.getConstants = () => ({ ...getConstants(), isTesting: true });

const screen = { width: 375, height: 812, scale: 3, fontScale: 1 };
Dimensions.set({ window: screen, screen });

/** Expected; everything else that is written to the console fails the test. */
const known = [
  /^Non-serializable values were found in the navigation state/,
  /^InteractionManager has been deprecated/, // Until React Native 0.89: the stack of pages uses it
  /^An update to %s inside a test was not wrapped in act/, // page transitions and stores; a test awaits what it reads
];
const unexpected: string[] = [];
for (const level of ["warn", "error"] as const) {
  console[level] = (...args: unknown[]) => {
    if (!known.some((k) => k.test(String(args[0])))) unexpected.push(args.map(String).join(" "));
  };
}
afterEach(() => {
  const seen = unexpected.splice(0);
  if (seen.length > 0) throw new Error(`Unexpected console output:\n${seen.join("\n")}`);
});

// The program logs every request: tests read that in `phone.log`, people with LOG=1.
if (!process.env.LOG) console.log = () => {};
noteConsole();
