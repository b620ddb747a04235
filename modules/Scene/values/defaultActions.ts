import { refuse } from "../../base/util/Outcome";
import type { SceneDevice } from "../model/devices";
import type { Item } from "../model/items";

/** The first actions of a newly chosen device. Rejects when its thing model can't be loaded, and shows no toast. */
export async function defaultActionsOf(_device: SceneDevice): Promise<Item[]> {
  return refuse();
}
