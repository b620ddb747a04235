import { action, observable, observableRef } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { createStore, kept, Store } from "../../base/store/Store";
import type { BuiltInMode } from "../../kit/light/modes";
import { color_deviceToPer, light_deviceToPer } from "../../kit/light/scales";

interface LightData {
  properties?: { BrightValue?: number; ColorTemperature?: number; lightModels?: BuiltInMode[] };
}

/** One light as a control would show it, in fractions; the `init` ones are those it reported. No page takes it yet. */
export class LightStateStore extends Store {
  @observable accessor initLightPer = 0;
  @observable accessor lightPer = 0;
  @observable accessor initColorPer = 0;
  @observable accessor colorPer = 0;
  /** The modes are the product's, and stay until another light brings its own. */
  @kept @observableRef accessor lightScene: BuiltInMode[] = [];

  @action dealMeshChildrenApiSuccessData({ properties }: LightData): void {
    this.lightPer = this.initLightPer = light_deviceToPer(properties?.BrightValue ?? 0);
    this.colorPer = this.initColorPer = color_deviceToPer(properties?.ColorTemperature ?? 0);
    this.lightScene = listOf(properties?.lightModels);
  }
}

export const CreatLightIntelligentStore = createStore(LightStateStore);
