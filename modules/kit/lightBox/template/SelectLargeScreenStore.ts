import { action, observable } from "mobx";
import { listOf } from "../../../base/cloud/answers";
import { getScreenList, type LargeScreenGateway } from "../../../base/cloud/api/lightTemplate";
import { Loadable } from "../../../base/store/Loadable";
import { createStore, Store } from "../../../base/store/Store";
import type { Outcome } from "../../../base/util/Outcome";

/** The large screens of the home, of which one will play a light effect. */
class SelectLargeScreenSource extends Store {
  readonly screenList = new Loadable<LargeScreenGateway[]>([]);
  /** -1: none. */
  @observable accessor selectIndex = -1;

  get selectScreen(): LargeScreenGateway | null {
    return this.screenList.value[this.selectIndex] ?? null;
  }

  getList(): Promise<Outcome<LargeScreenGateway[]>> {
    return this.screenList.load(async () => listOf((await getScreenList()).result));
  }

  /** A tap on the chosen screen takes the choice back. */
  @action setSelectIndex(index: number): void {
    this.selectIndex = index === this.selectIndex ? -1 : index;
  }
}

export const SelectLargeScreenStore = createStore(SelectLargeScreenSource);
