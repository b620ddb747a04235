import { action, actionBound, observable } from "mobx";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";
import type { ActionEditing } from "../editor/handOver";
import { FLOWTYPE } from "../model/constants";
import type { SceneDevice } from "../model/devices";
import type { Item } from "../model/items";
import { strings } from "../resource";
import { type Draft, draftOf } from "./drafts";
import { loadElement, present, type ThingElement } from "./ThingElement";

type OnDone = (items: Item[]) => void;

/** Opens the sheet that suits a device, once its thing model is there: a part of a store. `ValueSheets` draws it. */
export class ValueEditor extends Store {
  @observable accessor isOpen = false;
  private readonly loaded = new Loadable<Draft | undefined>(undefined);
  private onDone?: OnDone;

  /** It stays while its sheet slides away. */
  get draft(): Draft | undefined {
    return this.loaded.value;
  }

  editAction({ item, block, device, onDone }: ActionEditing): void {
    // the card was drawn by the item's flags, and the sheet follows the card
    const { speFlag, productFlag } = item.params;
    const source = { ...item.params, ...present(device ?? {}), ...present({ speFlag, productFlag }) };
    this.open(() => loadElement(source, FLOWTYPE.ACTION, block), onDone);
  }

  editCondition(device: SceneDevice, onDone: OnDone): void {
    this.open(() => loadElement(device, FLOWTYPE.CONDITION), onDone);
  }

  @actionBound confirm(): void {
    if (!this.isOpen || !this.draft) return;
    this.isOpen = false;
    const { draft } = this;
    if (draft.element.block.length === 0 || !draft.isUntouched) this.onDone?.(draft.items());
  }

  /** What the device was shown isn't taken back. */
  @actionBound cancel(): void {
    this.isOpen = false;
  }

  @action private open(load: () => Promise<ThingElement>, onDone: OnDone): void {
    void this.loaded.load(async () => draftOf(await load()), {
      failure: strings.noThingModel,
      onLoaded: () => {
        this.onDone = onDone;
        this.isOpen = true;
      },
    });
  }
}
