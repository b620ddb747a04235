import { NativeModules } from "react-native";
import type { BluetoothHost, SpareBluetoothHost } from "./bluetooth";
import { BUNDLE_MANAGER, type BundleManagerHost, type SpareBundleManagerHost } from "./bundleManager";
import type { CommonHost, SpareCommonHost, SystemAgentHost } from "./common";
import type { IotPlatformHost, SpareIotPlatformHost } from "./iotPlatform";
import { LIVE_PLAYER, type LivePlayerHost } from "./livePlayer";
import type { MeshHost, SpareMeshHost } from "./mesh";
import type { NetworkHost } from "./network";
import type { SpeechHost } from "./speech";
import type { UtilHost } from "./util";
import type { SpareWLinkHost, WLinkHost } from "./wlink";

/** What React Native asks of a native module that raises events. */
interface EventEmitterHost {
  addListener(event: string): void;
  removeListeners(count: number): void;
}

/**
 * The host's modules under the names by which it registers them. The simulated phone implements the same interfaces.
 * Records and lists pass as they are, never as JSON text, except where an operation says so.
 *
 * A phone is stricter than a browser: an operation must get as many arguments as its native method declares, and of the
 * types declared there. So no parameter may be left out here; `undefined` arrives as null. React Native ends the whole
 * app when a callback is called a second time.
 */
export interface HostModules {
  [BUNDLE_MANAGER]: BundleManagerHost & SpareBundleManagerHost;
  QVCommon: CommonHost & SpareCommonHost;
  RTNQVNetwork: NetworkHost;
  Qvmesh: MeshHost & SpareMeshHost;
  Qvbluetooth: BluetoothHost & SpareBluetoothHost;
  Qvwlink: WLinkHost & SpareWLinkHost;
  RTNQVUtil: UtilHost;
  Qvspeech: SpeechHost;
  Qvaliiot: IotPlatformHost & SpareIotPlatformHost;
  [LIVE_PLAYER]: LivePlayerHost;
  /** iOS only: raises the host's events. */
  QVEventEmitter: EventEmitterHost;
  /** iOS only. */
  SystemAgent: SystemAgentHost;
}

/** Looked up at each call: the program loads before a host, or a test's fresh phone, is there. */
export function hostModule<K extends keyof HostModules>(name: K): HostModules[K] {
  const module = (NativeModules as Partial<HostModules>)[name];
  if (!module) throw new ReferenceError(`The host has no module ${name}`);
  return module;
}
