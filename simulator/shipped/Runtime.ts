import { callAnyFinally } from "../phone/finally";
import { createModules } from "./modules";
import { type View, Views } from "./Views";

interface Vm {
  createContext(globals: object): object;
  runInContext(code: string, context: object, filename?: string): unknown;
}
const vm = jest.requireActual<Vm>("node:vm");
const fs = jest.requireActual<{ readFileSync(path: string, encoding: "utf8"): string }>("node:fs");

/** Node has these, and Hermes doesn't. What only browsers have isn't in a new context to begin with. */
const NOT_IN_HERMES = `
  for (const name of ["FinalizationRegistry", "Iterator", "Atomics", "SharedArrayBuffer", "WebAssembly", "console"])
    delete globalThis[name];
  delete Array.prototype.toSorted;
  delete Array.fromAsync;
  delete Object.groupBy;
  delete Map.groupBy;`;

const ERROR_LEVEL = 3;

interface Globals {
  RN$AppRegistry: { runApplication(name: string, parameters: object): void };
  RN$stopSurface(rootTag: number): void;
  __rctDeviceEventEmitter: { emit(channel: string, event: unknown): void };
}

/** A built bundle in a context of its own, on the test's clock, over as little of React Native's native side as it needs. */
export class Runtime {
  readonly views = new Views((channel, event) => this.emit(channel, event));
  /** What the program and React Native have logged or reported as errors. */
  readonly errors: string[] = [];
  /** The settings that the program has given to NetInfo's native half. */
  netInfo?: { reachabilityShouldRun?(): boolean };
  /** What the program wants done with a promise that fails unheard. */
  onUnhandled?: (id: number, reason: unknown) => void;
  /** Draws the bundle that was opened last once more, as a host does that has new properties for it. */
  redraw = () => {};
  private readonly globals: Globals;
  private rootTag = 1;

  constructor(platform: "android" | "ios", host: object) {
    const modules: Record<string, unknown> = { ...createModules(platform, this), ...host };
    this.globals = vm.createContext({
      Date,
      setTimeout,
      setInterval,
      clearTimeout,
      clearInterval,
      requestAnimationFrame: (draw: (time: number) => void) => setTimeout(() => draw(Date.now()), 16),
      cancelAnimationFrame: clearTimeout,
      nativePerformanceNow: () => Date.now(),
      nativeLoggingHook: (line: string, level: number) => level >= ERROR_LEVEL && this.errors.push(line),
      nativeModuleProxy: modules,
      nativeFabricUIManager: this.views.manager,
      HermesInternal: {
        hasPromise: () => true,
        enablePromiseRejectionTracker: (tracker: Pick<Runtime, "onUnhandled">) =>
          (this.onUnhandled = tracker.onUnhandled),
      },
      RN$Bridgeless: true,
      RN$registerCallableModule: () => {},
      __nativeComponentRegistry__hasComponent: () => true,
      RN$LegacyInterop_UIManager_getConstants: () => ({ ViewManagerNames: [], LazyViewManagersEnabled: true }),
      RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
      RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {}, Commands: {} }),
    }) as Globals;
    vm.runInContext(NOT_IN_HERMES, this.globals);
    callAnyFinally(vm.runInContext("Promise", this.globals) as PromiseConstructor);
  }

  load(file: string): void {
    vm.runInContext(fs.readFileSync(file, "utf8"), this.globals, file);
  }

  /** Mounts a bundle as the host does. Answers what closes it. */
  open(name: string, initialProps: object): () => void {
    const rootTag = (this.rootTag += 10);
    this.redraw = () => this.globals.RN$AppRegistry.runApplication(name, { rootTag, initialProps, fabric: true });
    this.redraw();
    return () => this.globals.RN$stopSurface(rootTag);
  }

  /** Of the bundle that was opened last. */
  get screen(): View[] {
    return this.views.of(this.rootTag);
  }

  tap(name: string): void {
    if (!this.views.tap(this.rootTag, name)) this.errors.push(`Nothing on screen is called ${name}`);
  }

  emit(channel: string, event: unknown): void {
    this.globals.__rctDeviceEventEmitter.emit(channel, event);
  }
}
