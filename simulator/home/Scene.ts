import { action, observable } from "mobx";
import type { SceneItem } from "../../modules/base/cloud/records";
import type { LightEffectType } from "../../modules/base/constant/light";
import type { ThingValue } from "../../modules/base/host/types";
import type { Device } from "./Device";
import type { Home } from "./Home";

/** How it is run: 1 by hand, 2 by a key of a switch that keeps it, 3 by itself, 4 as the home's lighting. */
export type SceneMode = 1 | 2 | 3 | 4;

export interface SceneOptions {
  name: string;
  icon: string;
  mode?: SceneMode;
  conditions?: SceneItem[];
  actions?: SceneItem[];
  isOn?: boolean;
  templateSceneId?: string;
  lightEffect?: LightEffectType;
}

/** What many devices do at once. */
export class Scene {
  @observable accessor name: string;
  @observable accessor icon: string;
  @observable accessor conditions: SceneItem[];
  @observable accessor actions: SceneItem[];
  /** An automation that may run, or a lighting that shines. */
  @observable accessor isOn: boolean;
  readonly mode: SceneMode;
  /** Made from a template of the light shop. */
  readonly templateSceneId: string | undefined;
  /** Bought in the light shop; it has a list of its own. */
  readonly lightEffect: LightEffectType | undefined;

  constructor(
    readonly home: Home,
    readonly id: string,
    { name, icon, mode = 1, conditions = [], actions = [], isOn = false, ...shop }: SceneOptions,
  ) {
    this.name = name;
    this.icon = icon;
    this.mode = mode;
    this.conditions = conditions;
    this.actions = actions;
    this.isOn = isOn;
    this.templateSceneId = shop.templateSceneId;
    this.lightEffect = shop.lightEffect;
  }

  /** Each once. */
  get devices(): Device[] {
    const ids = new Set([...this.conditions, ...this.actions].map(({ params }) => params.iotId));
    return this.home.devices.filter(({ iotId }) => ids.has(iotId));
  }

  /** Devices that are out of reach miss it. */
  run(): void {
    for (const { uri, params } of this.actions) {
      if (uri === "a_device") {
        const { propertyName, propertyValue } = params as { propertyName: string; propertyValue: ThingValue };
        this.target(params)?.write({ [propertyName]: propertyValue });
      } else if (uri === "a_scene") this.home.scenes.find(({ id }) => id === params.sceneId)?.run();
      else throw new Error(`A simulated scene can't do ${uri}`);
    }
  }

  /** A lighting goes out with its lamps. */
  @action switch(isOn: boolean): void {
    this.isOn = isOn;
    if (isOn) return this.run();
    for (const device of this.devices)
      if (device.canBeReachedByCloud) device.write(Object.fromEntries(device.elements.map(({ id }) => [id, 0])));
  }

  private target({ iotId }: SceneItem["params"]): Device | undefined {
    return this.home.devices.find((device) => device.iotId === iotId && device.canBeReachedByCloud);
  }
}

/** The scene editor's item for one property of a device. */
export const setTo = ({ iotId }: Device, propertyName: string, propertyValue: number): SceneItem => ({
  uri: "a_device",
  params: { iotId, propertyName, propertyValue },
});
