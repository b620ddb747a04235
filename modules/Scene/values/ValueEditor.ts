import { Store } from "../../base/store/Store";
import type { ActionEditing } from "../editor/handOver";

export class ValueEditor extends Store {
  /** Loads the element's thing model and opens its sheet. */
  editAction(_editing: ActionEditing): void {}
}
