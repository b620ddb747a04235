import { observe, runInAction } from "mobx";
import { DeviceEventEmitter, NativeModules } from "react-native";
import { simulated } from "../../modules/base/phone/index.web";
import { HOST_EVENT_CHANNEL, type NativeEvent } from "../../modules/base/host/types";
import type { CloudRequest } from "../cloud/area";
import { Cloud } from "../cloud/Cloud";
import { type Lock, lockOf } from "../home/lock/Lock";
import { furnish } from "../home/furnish";
import type { Home } from "../home/Home";
import { secretOf } from "../home/Product";
import { World } from "../home/World";
import { ProgramTimers, setTimeout } from "../timers";
import { Answers } from "./Answers";
import { BundleManager } from "./BundleManager";
import { consoleLines } from "./consoleLines";
import { appEvent, eventPush, meshReport, propertiesPush, statusPush, upgradePush } from "./events";
import { type Hold, Holds } from "./Holds";
import { createHost } from "./host";
import { IotPlatform } from "./IotPlatform";
import { MESH_KEYS } from "./Mesh";
import { Notices } from "./Notices";
import { Permissions } from "./Permissions";
import { PhoneState } from "./PhoneState";
import { Picker } from "./Picker";
import { type Mount, Screen } from "./Screen";
import { Videos } from "./Videos";

export interface PhoneOptions {
  /** The program reads it once, at load: one test file, one platform. */
  platform?: "android" | "ios";
  signedIn?: boolean;
  /** The host's key-value storage. */
  stored?: Record<string, string>;
  /** Changes the furnished home before the program sees it. */
  home?: (home: Home, world: World) => void;
}

/** Something that the program asked of the host. */
interface HostCall {
  /** The host's operation, such as "Qvmesh.invokeService"; for a request its pattern, such as "GET /v1/home/:id". */
  name: string;
  operation: string;
  args: unknown[];
}

const REQUEST = "RTNQVNetwork.request";

/** Time that a report takes from the device to the phone. */
const REPORT_MS = 30;

/** A phone with everything around it: the host's modules, the cloud and the user's homes. */
export class Phone {
  readonly state = new PhoneState();
  readonly world = new World();
  readonly cloud = new Cloud(this.world);
  readonly iotPlatform = new IotPlatform(this);
  readonly videos = new Videos(this);
  readonly notices = new Notices(this);
  readonly platform: "android" | "ios";
  readonly screen: Screen;
  readonly bundles: BundleManager;
  readonly stored: Map<string, string>;
  readonly log = consoleLines;
  /** Host calls and requests in one list, oldest first. */
  readonly history: HostCall[] = [];
  private readonly timers = new ProgramTimers();
  private readonly holds = new Holds();
  private readonly hostAnswer = new Answers<unknown[]>();

  constructor(mount: Mount, { platform = "android", signedIn = true, stored = {}, home }: PhoneOptions = {}) {
    this.platform = platform;
    this.state.signedIn = signedIn;
    this.stored = new Map(Object.entries(stored));
    this.screen = new Screen(mount);
    this.bundles = new BundleManager(this);
    // in one action, MobX tidies up once and not after each thing
    runInAction(() => furnish(this.world));
    runInAction(() => home?.(this.world.home, this.world));
    this.world.onReport = (device, properties) => {
      if (device.canBeReachedByCloud) this.push(() => propertiesPush(device, properties));
      if (device.canBeReachedByMesh && this.state.mesh && this.state.bluetooth)
        this.later(() => this.raise(meshReport(device, properties)));
    };
    this.world.onStatus = (device) => this.push(() => statusPush(device));
    this.world.onEvent = (device, identifier, value) => {
      if (device.canBeReachedByCloud) this.push(() => eventPush(device, identifier, value));
    };
    this.world.onNotice = (notice) => this.later(() => this.state.network && this.notices.offer(notice));
    this.world.onUpgrade = (device, step) => this.push(() => upgradePush(device, step));
  }

  /** Makes this phone the one on which the program runs. */
  install(): this {
    this.timers.install();
    Object.assign(NativeModules, createHost(this));
    const permissions = (simulated.permissions = new Permissions(this));
    const picker = new Picker(this, permissions);
    simulated.pickPicture = (source, options) =>
      this.run("Picker.pick", [source, options], () => picker.pick(source)) as ReturnType<Picker["pick"]>;
    simulated.mountVideo = (report) => this.videos.mount(report);
    simulated.saveToAlbum = (...args) =>
      this.run("Album.save", args, () => this.videos.download(...args)) as Promise<void>;
    simulated.isConnected = () => this.state.network;
    simulated.isOnWifi = () => this.state.network && this.state.wifi !== "";
    const reportNetwork = () => simulated.networkListeners.forEach((report) => report());
    // a test's program may know another phone
    reportNetwork();
    // not by a reaction: tests change what nobody observes without an action
    for (const name of ["network", "wifi"] as const) observe(this.state, name, () => this.later(reportNetwork));
    simulated.followAddress = (message) =>
      this.screen.show({ kind: "alert", title: "离开应用", message, buttons: [{ text: "返回", press: () => {} }] });
    return this;
  }

  get home(): Home {
    return this.world.home;
  }

  /** Reports arrive after the answer to the command that caused them. */
  later(work: () => void): void {
    setTimeout(work, REPORT_MS);
  }

  /** A push of the cloud, which is lost on a phone without network. */
  private push(push: () => NativeEvent): void {
    this.later(() => {
      if (this.state.network) this.raise(push());
    });
  }

  raise(event: NativeEvent): void {
    DeviceEventEmitter.emit(HOST_EVENT_CHANNEL, event);
  }

  /** The user goes to the phone's home screen, and the program's timers stand still until he returns. */
  background(): void {
    this.timers.sleep();
    runInAction(() => (this.state.inBackground = true));
    this.raise(appEvent("app_didEnterBackground", this.front));
  }

  foreground(): void {
    this.timers.wake();
    runInAction(() => (this.state.inBackground = false));
    this.raise(appEvent("app_didBecomeActive", this.front));
  }

  // What the program asked of the host

  /** Runs an operation of a host module: notes the call, and lets a test's answer go first. */
  run(operation: string, args: unknown[], work: () => unknown): unknown {
    const name = operation === REQUEST ? this.cloud.patternOf(String(args[3]), String(args[0])) : operation;
    this.history.push({ name, operation, args });
    return this.holds.delay(name, this.answerTo(operation, args, work));
  }

  private answerTo(operation: string, args: unknown[], work: () => unknown): unknown {
    if (!this.hostAnswer.has(operation)) return work();
    const answer = this.hostAnswer.take(operation, ...args);
    return typeof answer === "object" && answer !== null ? Promise.resolve(answer) : answer;
  }

  /** Calls in order, each a list of its arguments. */
  calls(operation: string): unknown[][] {
    return this.history.filter((call) => call.operation === operation).map((call) => call.args);
  }

  /** The sequence in which these host operations and requests were made; without any, of all. */
  sequence(...names: string[]): string[] {
    return this.history.map(({ name }) => name).filter((name) => names.length === 0 || names.includes(name));
  }

  hostAnswers(operation: string, answer: unknown): void {
    this.hostAnswer.set(operation, answer);
  }

  requests(pattern: string): CloudRequest[] {
    return this.cloud.requestsTo(pattern);
  }

  answer(pattern: string, answer: unknown): void {
    this.cloud.answers.set(pattern, answer);
  }

  /**
   * Keeps all answers back until they are released. A request waits before the cloud acts on it; a host operation runs at
   * once, and only its answer waits.
   */
  hold(name: string): Hold {
    return name.includes(" ") ? this.cloud.hold(name) : this.holds.add(name, "all");
  }

  /** The next such request or host operation runs at once, but its answer waits: later ones overtake it. */
  holdNext(name: string): Hold {
    return this.holds.add(name, "next");
  }

  /** A lock of any home, by the name that the user gave it. */
  lock(name: string): Lock {
    const device = this.world.homes.flatMap(({ devices }) => devices.slice()).find(({ nickName }) => nickName === name);
    if (!device) throw new Error(`No home has a lock ${name}`);
    return lockOf(device);
  }

  /** What the log must never hold. */
  get secrets(): string[] {
    const { accounts, homes, newcomers } = this.world;
    const devices = [...homes.flatMap((home) => home.devices), ...newcomers.map(({ device }) => device)];
    return [
      ...accounts.flatMap(({ mobileNo, password, passwordHash }) => [mobileNo, password, passwordHash]),
      this.state.wifiPassword,
      ...homes.flatMap(({ invitations }) => invitations.map(({ mobileNo }) => mobileNo)),
      ...this.world.secrets,
      ...Object.values(MESH_KEYS),
      ...devices.map(({ product }) => secretOf(product)),
      ...devices.map(({ token }) => token),
      ...newcomers.flatMap(({ code }) => code || []),
    ];
  }

  // What is on screen

  /** As `openBundle` of the bundle manager does. */
  openBundle(name: string, params: object = {}): void {
    this.bundles.openBundle(name, JSON.stringify(params));
  }

  get front(): string {
    return this.screen.front;
  }

  get toasts(): string[] {
    return this.screen.shownToasts;
  }

  get loading(): string | undefined {
    return this.screen.loading;
  }

  get dialog() {
    return this.screen.dialogs.at(-1);
  }
}
