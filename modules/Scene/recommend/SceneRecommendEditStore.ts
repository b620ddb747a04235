/*
 * Holds a proposed scene, the ticks on its conditions and actions, and the saving of it. A load
 * fills both lists with default ticks that depend on the idea, taps replace the offers, and saving
 * sends the ticked ones with the template's other fields. The lists are observed by reference, so
 * every change must assign a new array; altering an offer in place would go unnoticed.
 */
import { action, observableRef } from "mobx";
import { recordOf } from "../../base/cloud/answers";
import type { Id } from "../../base/cloud/records";
import { runAction } from "../../base/dialog/runAction";
import { CommonModal } from "../../base/plugin/CommonModal";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { createRecommendScene, getRecommendSceneDevices, type RecommendSceneTemplate } from "../cloud";
import { type Item, itemsOf } from "../model/items";
import { strings } from "../resource";
import { IDEAS } from "./ideas";

export interface RecommendStart {
  flag?: Id;
  familyId?: Id;
}

/** `deviceState`: the user has ticked it. */
export type Offer = Item & { deviceState: boolean };

const ticked = (offers: readonly Offer[]) => offers.filter(({ deviceState }) => deviceState);

/** A scene that the cloud proposes, and what the user takes of it. */
export class RecommendStore extends Store {
  readonly showNewSceneItem = new Loadable<RecommendSceneTemplate>({});
  @observableRef accessor conditionDevices: readonly Offer[] = [];
  @observableRef accessor actionDevices: readonly Offer[] = [];
  @observableRef private accessor flag: Id | undefined = undefined;
  /** The page is on its way out. */
  private isSaved = false;

  get idea() {
    // A flag given as text works too: "2" finds the idea 2. A missing one becomes NaN and finds
    // none.
    return IDEAS[Number(this.flag)];
  }

  /** The home lacks the devices for it. */
  get showAddDeviceView(): boolean {
    // Without conditions flag 1 counts as lacking devices, as it needs a sensor, but flag 2 does
    // not; without actions both do.
    return this.actionDevices.length === 0 || (!!this.idea?.needsSensor && this.conditionDevices.length === 0);
  }

  @action getRecommendSceneDevice({ flag, familyId }: RecommendStart): void {
    // Set before the load, because `onLoaded` asks `idea` for the default ticks: for flag 2 all
    // actions start ticked, for flag 1 none.
    this.flag = flag;
    void this.showNewSceneItem.load(async () => recordOf((await getRecommendSceneDevices(flag, familyId)).result), {
      onLoaded: ({ conditions, actions }) => {
        this.conditionDevices = itemsOf(conditions).map((item, i) => ({ ...item, deviceState: i === 0 }));
        this.actionDevices = itemsOf(actions).map((item) => ({ ...item, deviceState: !this.idea?.needsSensor }));
      },
    });
  }

  /** One device is chosen, with all its conditions. */
  @action updateConditionsItem({ params: { iotId } }: Item): void {
    this.conditionDevices = this.conditionDevices.map((it) => ({ ...it, deviceState: it.params.iotId === iotId }));
  }

  @action updateRecommendSceneItem({ params: { iotId, propertyName } }: Item): void {
    // The loops of one device share its `iotId`, so the property is needed to tell them apart.
    this.actionDevices = this.actionDevices.map((it) =>
      it.params.iotId === iotId && it.params.propertyName === propertyName
        ? { ...it, deviceState: !it.deviceState }
        : it,
    );
  }

  /** Answers whether it was saved. */
  async createScene(): Promise<boolean> {
    if (this.isSaved) return false;
    const actions = ticked(this.actionDevices);
    // Only actions are required; an empty list of conditions is sent as it is.
    if (actions.length === 0) {
      CommonModal.showShort(strings.RecommendSceneEdit.checkDeviceCount);
      return false;
    }
    const { flag, visit } = this;
    const { name, icon, enable, mode, rule, iotId, identifier } = this.showNewSceneItem.value;
    const conditions = ticked(this.conditionDevices);
    const body = { name, icon, enable, mode, rule, conditions, actions, iotId, identifier, flag };
    const how = { key: `saveRecommended ${flag}`, loading: strings.RecommendSceneEdit.loading, visit };
    const { ok } = await runAction({ ...how, failure: false }, () => createRecommendScene(body));
    // Set on success alone, so after a refusal the user can try again.
    if (ok) this.isSaved = true;
    return ok;
  }
}

export const SceneRecommendEditStore = createStore(RecommendStore);
