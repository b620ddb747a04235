import { NativeModules } from "react-native";
import { BUNDLE_MANAGER, type BundleManagerHost } from "./bundleManager";
import type { CommonHost, SystemAgentHost } from "./common";
import type { NetworkHost } from "./network";

/** The host's modules under the names by which it registers them. The simulated phone implements the same interfaces. */
export interface HostModules {
  [BUNDLE_MANAGER]: BundleManagerHost;
  QVCommon: CommonHost;
  RTNQVNetwork: NetworkHost;
  /** iOS only. */
  SystemAgent: SystemAgentHost;
}

/** Looked up at each call: the program loads before a host, or a test's fresh phone, is there. */
export function hostModule<K extends keyof HostModules>(name: K): HostModules[K] {
  const module = (NativeModules as Partial<HostModules>)[name];
  if (!module) throw new Error(`The host has no module ${name}`);
  return module;
}
