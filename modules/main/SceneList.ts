import { action } from "mobx";
import type { Id } from "../base/cloud/records";
import { Loadable } from "../base/store/Loadable";
import type { Outcome } from "../base/util/Outcome";
import { type Answered, recordsOf } from "./answers";
import { keepUnchanged } from "./keepUnchanged";

/** Scenes of one kind. Records are replaced, never changed, and only where they say something new. */
export class SceneList<Scene extends { id: Id }> extends Loadable<readonly Scene[]> {
  constructor(private readonly defaults: Partial<Scene>) {
    super([]);
  }

  /** `onGrown` runs when the list has become longer. */
  loadFrom(request: () => Promise<{ result: Answered<Scene> }>, onGrown?: () => void): Promise<Outcome> {
    let before = 0;
    const read = async () => {
      const scenes = recordsOf((await request()).result, this.defaults);
      before = this.value.length;
      return keepUnchanged(this.value, scenes);
    };
    return this.load(read, { onLoaded: ({ length }) => length > before && onGrown?.() });
  }

  @action change(id: Id, fields: Partial<Scene>): void {
    this.value = this.value.map((scene) => (scene.id === id ? { ...scene, ...fields } : scene));
  }
}
