import { FRAME } from "./Views";

/** A native module that has these members, and does nothing for any other call. */
const quiet = (members: Record<string, unknown> = {}) =>
  new Proxy({ getConstants: () => ({}), ...members } as Record<string, unknown>, {
    get: (known, name: string) => (name in known || ["then", "__esModule"].includes(name) ? known[name] : () => {}),
  });

const withConstants = (constants: object, members?: object) =>
  quiet({ ...constants, getConstants: () => constants, ...members });

/** Of React Native and of the libraries that the host links. One that isn't named here is missing, as it would be there. */
const QUIET = `
  AccessibilityInfo AccessibilityManager AlertManager Appearance DeviceEventManager DialogManagerAndroid I18nManager
  ImageLoader IntentAndroid KeyboardObserver LinkingManager ModalManager NativeAnimatedModule NativeAnimatedTurboModule
  SoundManager StatusBarManager Vibration
  ReactNativeBlobUtil RNCCameraRoll RNCCameraRollPermission RNCClipboard RNCImageCropPicker RNSModule
  RNSVGRenderableModule RNSVGSvgViewModule`;

interface Listener {
  errors: string[];
  netInfo?: object;
}

/** The native modules of a phone, without those of the host. */
export function createModules(platform: "android" | "ios", listener: Listener): Record<string, unknown> {
  const screen = { ...FRAME, scale: 1, fontScale: 1 };
  const on = () => true;
  const granted = async (names: string[]) => Object.fromEntries(names.map((name) => [name, "granted"]));
  return {
    ...Object.fromEntries(QUIET.split(/\s+/).map((name) => [name, quiet()])),
    PlatformConstants: withConstants({ isDisableAnimations: true, Version: 34, Release: "14", osVersion: "18.0" }),
    DeviceInfo: withConstants({ Dimensions: { window: screen, screen } }),
    SourceCode: withConstants({ scriptURL: platform === "ios" ? "file:///main.jsbundle" : "assets://index.bundle" }),
    AppState: withConstants({ initialAppState: "active" }),
    ExceptionsManager: quiet({ reportException: ({ message }: Error) => listener.errors.push(message) }),
    NativeMicrotasksCxx: { queueMicrotask: (work: () => void) => void Promise.resolve().then(work) },
    NativeDOMCxx: quiet({ linkRootNode: () => ({}), getChildNodes: () => [] }),
    // a flag that isn't answered has its default
    NativeReactNativeFeatureFlagsCxx: quiet({
      enableBridgelessArchitecture: on,
      enableFabricRenderer: on,
      useNativeViewConfigsInBridgelessMode: on,
      useTurboModules: on,
    }),
    RNCSafeAreaContext: withConstants({
      initialWindowMetrics: { frame: FRAME, insets: { top: 24, left: 0, right: 0, bottom: 0 } },
    }),
    RNGestureHandlerModule: quiet({ install: on }),
    RNCNetInfo: quiet({
      configure: (settings: object) => (listener.netInfo = settings),
      getCurrentState: async () => ({ type: "wifi", isConnected: true, details: {} }),
    }),
    RNPermissions: quiet({ check: async () => "granted", checkMultiple: granted }),
  };
}
