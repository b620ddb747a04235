import { action, observableRef } from "mobx";
import type { LightGroupTemplateEntry, TemplateSpace } from "../../../base/cloud/api/lightTemplate";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";
import { loadSpaces } from "./spaces";

/** The templates of the home, on the lamps of one of which a light effect will play. */
class SelectGroupTemplateSource extends Store {
  /** Only the spaces that have a template. */
  readonly list = new Loadable<TemplateSpace[]>([]);
  @observableRef accessor selectGroup: LightGroupTemplateEntry | null = null;

  async getList(): Promise<void> {
    await this.list.load(async () => (await loadSpaces()).filter((space) => space.lightGroupTemplateVos?.length));
  }

  isSelect({ lightGroupTemplateId }: LightGroupTemplateEntry): boolean {
    return this.selectGroup !== null && this.selectGroup.lightGroupTemplateId === lightGroupTemplateId;
  }

  /** A tap on the chosen template takes the choice back. */
  @action setSelectGroup(template: LightGroupTemplateEntry): void {
    this.selectGroup = this.isSelect(template) ? null : template;
  }
}

export const SelectGroupTemplateStore = createStore(SelectGroupTemplateSource);
