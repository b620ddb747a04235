/*
 * Answers the program's REST calls from the simulated world. A request is matched against one
 * route table merged from the areas, noted, held back while a hold on its pattern lasts, and then
 * answered by a prepared reply or by the area's handler. Handlers give the bare result or throw a
 * `Refusal`; `reply` alone wraps either into code, message and result. The pattern found for a
 * request is the key that holds and prepared answers share.
 */
import { observable, runInAction } from "mobx";
import { Answers } from "../phone/Answers";
import { NoHome, type World } from "../home/World";
import { account } from "./account";
import { airConditioners } from "./aircon";
import { type Area, type CloudRequest, type Handler, noSuchHome, Refusal } from "./area";
import { curtains } from "./curtains";
import { curtainPanels } from "./curtainPanels";
import { devices } from "./devices";
import { families } from "./families";
import { feedback } from "./feedback";
import { firstScreens } from "./firstScreens";
import { gateways } from "./gateways";
import { homes } from "./homes";
import { keys } from "./keys";
import { lampGroups } from "./lampGroups";
import { lamps } from "./lamps";
import { lightBox } from "./lightBox";
import { lightTemplates } from "./lightTemplates";
import { lightEffects } from "./lightEffects";
import { messages } from "./messages";
import { orders } from "./orders";
import { locks } from "./lock";
import { provisioning } from "./provisioning";
import { replacement } from "./replacement";
import { rooms } from "./rooms";
import { Routes } from "./Routes";
import { sceneEditing } from "./sceneEditing";
import { sceneDevices } from "./sceneDevices";
import { scenes } from "./scenes";
import { sceneSwitches } from "./sceneSwitches";
import { schedules } from "./schedules";
import { screenGateways } from "./screenGateways";
import { subdevices } from "./subdevices";
import { upgrades } from "./upgrades";

/** Areas of the service, one file each. */
const AREAS: Area[] = [
  account,
  homes,
  families,
  messages,
  feedback,
  firstScreens,
  rooms,
  devices,
  sceneDevices,
  scenes,
  sceneEditing,
  sceneSwitches,
  schedules,
  curtains,
  gateways,
  screenGateways,
  orders,
  replacement,
  upgrades,
  lamps,
  lampGroups,
  lightBox,
  lightTemplates,
  lightEffects,
  keys,
  curtainPanels,
  locks,
  provisioning,
  subdevices,
  airConditioners,
];

/**
 * Built as the module loads, so a pattern claimed by two areas throws at once. The order of
 * `AREAS` matters only between patterns of equal rank.
 */
const routes = new Routes(AREAS.flatMap((area) => Object.entries(area)));

/** The product's REST service. */
export class Cloud {
  /**
   * Not deep: MobX reports additions to the list, while the requests themselves stay plain
   * objects.
   */
  readonly requests = observable.array<CloudRequest>([], { deep: false });
  /** Whole replies {code, message, result} by pattern. */
  readonly answers = new Answers<[CloudRequest]>();
  /**
   * Looked up by the exact text that `patternOf` gives, so a hold on a concrete path of a known
   * route would catch nothing.
   */
  private readonly holds = new Map<string, Promise<void>>();

  constructor(private readonly world: World) {}

  /** What the service answers, as JSON text. */
  async request(method: string, path: string, parameters: string | null, headers: string): Promise<string> {
    const sent = JSON.parse(parameters ?? "{}");
    const route = routes.find(method, path);
    const inPath = Object.fromEntries(new URLSearchParams(path.split("?")[1]));
    const inQuery = method === "GET" || method === "DELETE";
    const pattern = this.patternOf(method, path);
    const request: CloudRequest = {
      pattern,
      method,
      path,
      params: route?.params ?? {},
      query: inQuery ? { ...inPath, ...sent } : inPath,
      body: inQuery ? undefined : sent,
      headers: JSON.parse(headers),
    };
    // Noted before the wait and before any failure, so a request that is still held or has no
    // route can be seen too.
    runInAction(() => this.requests.push(request));
    // The hold comes before the look at the answers: one prepared while the request waits still
    // counts.
    await this.holds.get(pattern);
    // Asked before the check for a route, otherwise a path without one could not be answered.
    if (this.answers.has(pattern)) return JSON.stringify(this.answers.take(pattern, request));
    if (!route) throw new Error(`The simulated cloud has no ${method} ${path}`);
    return JSON.stringify(await this.reply(route.handler, request));
  }

  /** A path that the simulated service lacks is its own pattern, so that a made-up answer can stand in for it. */
  patternOf(method: string, path: string): string {
    return routes.find(method, path)?.pattern ?? `${method} ${path}`;
  }

  private async reply(handler: Handler, request: CloudRequest) {
    try {
      // A handler that returns nothing yields null, since JSON would drop an undefined `result`
      // altogether.
      return { code: 200, message: "", result: (await handler(request, this.world)) ?? null };
    } catch (error) {
      const refusal = error instanceof NoHome ? noSuchHome() : error;
      // Any other error is no answer of the service and makes the request itself fail.
      if (!(refusal instanceof Refusal)) throw refusal;
      return { code: refusal.code, message: refusal.message, result: refusal.result };
    }
  }

  requestsTo(pattern: string): CloudRequest[] {
    // A table of this pattern alone, so both "GET /v1/home/:id" and "GET /v1/home/7" find a
    // request for /v1/home/7. More specific routes of the service are not considered here.
    const route = new Routes([[pattern, null]]);
    return this.requests.filter((request) => route.find(request.method, request.path));
  }

  /** Keeps answers to a path back until they are released. */
  hold(pattern: string): { release: () => void } {
    let release = () => {};
    const held = new Promise<void>((resolve) => {
      release = () => {
        // A later hold on the same pattern replaces this one in the map, and releasing the older
        // must not lift it.
        if (this.holds.get(pattern) === held) this.holds.delete(pattern);
        resolve();
      };
    });
    this.holds.set(pattern, held);
    return { release };
  }
}
