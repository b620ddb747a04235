import { partition } from "es-toolkit/array/partition";
import { listOf } from "../../base/cloud/answers";
import { showFailure } from "../../base/dialog/runAction";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { Selection } from "../../base/store/Selection";
import * as Api from "./Api";
import { SENCE_COMPONENT_TYPE, type ScreenWidgetsBody, type WidgetScene } from "./records";

/** Known by its place in the list: titles may repeat, and the scene's id is the cloud's own business. */
export interface SceneRow {
  key: string;
  scene: WidgetScene;
}

export interface SceneSection {
  tapName: string;
  data: SceneRow[];
}

/** The scenes that can be put on the screen, and those that are ticked. */
export class SelectSceneSource extends Store {
  readonly senceList = new Loadable<readonly SceneSection[]>([]);
  readonly selection = new Selection<SceneRow>({ keyOf: ({ key }) => key });

  private get rows(): SceneRow[] {
    return this.senceList.value.flatMap(({ data }) => data);
  }

  /** Begins anew, with the ticks that the cloud gives. */
  bindWightComponents(iotId: string): void {
    this.clearData();
    void this.senceList.load(
      async () =>
        listOf((await Api.bindWightComponents(iotId, SENCE_COMPONENT_TYPE)).result).map(({ tapName, data }, group) => ({
          tapName,
          data: listOf(data).map((scene, index) => ({ key: `${group} ${index}`, scene })),
        })),
      {
        onLoaded: () => {
          const selected = this.rows.filter(({ scene }) => scene.selected);
          this.selection.set(selected, true);
        },
        onFailed: showFailure,
      },
    );
  }

  /** What is ticked, in the order of the list; nothing when that is none. */
  getAddWightList(): ScreenWidgetsBody | undefined {
    const chosen = this.rows.filter((row) => this.selection.isChosen(row));
    if (chosen.length === 0) return undefined;
    const [sceneWidgets, manualSceneWidgets] = partition(
      chosen.map(({ scene }) => ({ ...scene, selected: true })),
      ({ componentType }) => componentType === SENCE_COMPONENT_TYPE,
    );
    return { deviceWidgets: [], sceneWidgets, manualSceneWidgets };
  }
}

export const SelectSceneStore = createStore(SelectSceneSource);
