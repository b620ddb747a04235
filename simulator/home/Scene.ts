import { action, observable, observableRef } from "mobx";
import type { LightEffectType } from "../../modules/base/constant/light";
import type { Item, ItemParams } from "../../modules/Scene/model/items";
import { picture } from "../pictures";
import { setTimeout } from "../timers";
import type { Device } from "./Device";
import type { Home } from "./Home";
import { type LightEffect, playEffect } from "./lightBox/LightEffect";
import { ScenePush } from "./ScenePush";
import { Trigger } from "./Trigger";

/** How it is run: 1 by hand, 2 by a key of a switch that keeps it, 3 by itself, 4 as the home's lighting. */
export type SceneMode = 1 | 2 | 3 | 4;

/** What each save replaces. */
export interface SceneContent {
  name: string;
  /** The address of its picture, or the name of one of the cloud's own. */
  icon: string;
  conditions?: Item[];
  actions?: Item[];
  /** 2: any of the conditions is enough; else all must hold. */
  rule?: number;
  /** Whatever else it was saved with. */
  others?: object;
}

export interface SceneOptions extends SceneContent {
  mode?: SceneMode;
  isOn?: boolean;
  templateSceneId?: string;
  lightEffect?: LightEffectType;
  effect?: LightEffect;
}

/** The scenes whose actions have led to what happens right now. None of them starts again, so nothing loops. */
let causes: readonly Scene[] = [];

/** What many devices do at once. */
export class Scene {
  @observable accessor name = "";
  @observable accessor icon = "";
  @observableRef accessor conditions: Item[] = [];
  @observableRef accessor actions: Item[] = [];
  /** An automation that may run, or a lighting that shines. */
  @observable accessor isOn: boolean;
  @observable accessor lastRun: number | undefined;
  rule: number | undefined;
  others: object = {};
  readonly mode: SceneMode;
  /** Its number on the mesh. */
  readonly shortId: number;
  /** Made from a template of the light shop. */
  readonly templateSceneId: string | undefined;
  /** Bought in the light shop; it has a list of its own. */
  readonly lightEffect: LightEffectType | undefined;
  /** Of a light effect that moves: it has this in place of actions. */
  effect: LightEffect | undefined;
  readonly trigger = new Trigger(this);
  readonly push = new ScenePush(this);

  constructor(
    readonly home: Home,
    readonly id: string,
    { mode = 1, isOn = false, templateSceneId, lightEffect, effect, ...content }: SceneOptions,
  ) {
    this.mode = mode;
    this.shortId = home.world.localScenes.newNumber();
    this.isOn = isOn;
    this.templateSceneId = templateSceneId;
    this.lightEffect = lightEffect;
    this.effect = effect;
    this.take({ rule: 1, ...content });
  }

  @action take({ name, icon, conditions = [], actions = [], rule, others }: SceneContent): void {
    Object.assign(this, { name, icon, conditions, actions, rule, others: { ...this.others, ...others } });
    this.trigger.alarm.start();
  }

  get iconUrl(): string {
    if (this.icon === "" || this.icon.includes("/")) return this.icon;
    return picture(this.mode === 4 ? `lighting/${this.icon}-on` : `scene/${this.icon}`);
  }

  /** Each once. */
  get devices(): Device[] {
    return this.devicesOf([...this.conditions, ...this.actions]);
  }

  devicesOf(items: Item[]): Device[] {
    const ids = new Set(items.map(({ params }) => params.iotId));
    return this.home.devices.filter(({ iotId }) => ids.has(iotId));
  }

  /** Devices that are out of reach miss it. A key reaches all that have power, without the cloud. */
  @action run({ byKey = false } = {}): void {
    if (causes.includes(this)) return;
    this.lastRun = Date.now();
    if (this.effect) playEffect(this.home, this.effect);
    this.carryOut(this.actions, [...causes, this], byKey);
  }

  /** As an automation runs: a moment after its cause, and with a line in the user's log. */
  runSoon(ms: number): void {
    if (causes.includes(this)) return;
    const chain = causes;
    setTimeout(() => {
      withCauses(chain, () => this.run());
      this.home.world.inbox.noteRun(this);
    }, ms);
  }

  /** In their order; a delay holds back the rest. */
  private carryOut(actions: Item[], chain: readonly Scene[], byKey: boolean): void {
    for (const [i, { uri, params }] of actions.entries()) {
      if (uri === "a_delay") {
        const ms = (Number(params.minutes || 0) * 60 + Number(params.seconds || 0)) * 1000;
        return void setTimeout(() => this.carryOut(actions.slice(i + 1), chain, byKey), ms);
      }
      withCauses(chain, () => {
        if (uri === "a_device") this.write(params, byKey);
        else if (uri === "a_scene") this.home.scenes.find(({ id }) => id === params.sceneId)?.run({ byKey });
        else throw new Error(`A simulated scene can't do ${uri}`);
      });
    }
  }

  /** A lighting goes out with what it has switched on. */
  @action switch(isOn: boolean): void {
    this.isOn = isOn;
    if (isOn) return this.run();
    for (const { params } of this.actions)
      if (params.propertyName?.startsWith("PowerSwitch") && Number(params.propertyValue) === 1)
        this.write({ ...params, propertyValue: 0 });
  }

  /** The device may have lost the element since, as a gateway its indoor unit. */
  private write({ iotId, propertyName = "", propertyValue = 0 }: ItemParams, byKey = false): void {
    const device = this.home.devices.find((each) => each.iotId === iotId);
    if ((byKey ? device?.hasPower : device?.canBeReachedByCloud) && device?.properties.has(propertyName))
      device.write({ [propertyName]: propertyValue });
  }

  /** Another device takes over the part of one that it replaces. */
  @action replaceDevice(old: Device, { iotId, deviceName }: Device): void {
    const moved = (items: Item[]) =>
      items.map((item) =>
        item.params.iotId === old.iotId ? { ...item, params: { ...item.params, iotId, deviceName } } : item,
      );
    this.conditions = moved(this.conditions);
    this.actions = moved(this.actions);
  }
}

function withCauses(chain: readonly Scene[], work: () => void): void {
  const before = causes;
  causes = chain;
  try {
    work();
  } finally {
    causes = before;
  }
}
