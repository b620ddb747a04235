import type * as React from "react";
import { BasePage } from "../../base/page/BasePage";
import type { Visit } from "../../base/store/Visit";
import type { NavigationBarProps } from "../../base/widget/layout/NavigationBar";
import { colors, strings } from "../resource";
import type { BaseBindDeviceStore } from "./BaseBindDeviceStore";
import type { RoadStores, StoreConfig, Walk } from "./Road";
import type { RoadStore } from "./RoadStore";

/** A page of a road: opens and leaves its store, which it finds through the road. Without a road it shows its bar alone. */
export abstract class RoadPage<Store extends RoadStore<Road>, Road extends Walk = BaseBindDeviceStore> extends BasePage<
  { bundleModal: RoadStores },
  { store?: Road }
> {
  protected override readonly pageColor = colors.white;

  private visit?: Visit;

  /** The place of the page's store in the road; a page without one has nothing to keep. */
  protected readonly role?: keyof StoreConfig;

  /** `road` and `store` are there in every hook; only `navigationOptions` also runs without a road. */
  get road(): Road {
    return this.props.route.params.store!;
  }

  get store(): Store {
    const stores = this.props.bundleModal as Record<string, unknown>;
    return stores[this.road.storeConfig[this.role!]!] as Store;
  }

  override navigationOptions(): NavigationBarProps {
    return { title: this.pageTitle ?? strings.add + (this.road?.categoryInfo?.name ?? "") };
  }

  override onOpen(): void {
    if (!this.road || !this.role) return;
    this.store.open(this.road);
    this.visit = this.store.presentVisit;
  }

  /** The next page may have opened before this one closes, with the same store. */
  override onClose(): void {
    if (this.visit && !this.visit.over) this.store.leave();
  }

  override renderContent(): React.ReactNode {
    return this.road && this.renderStep();
  }

  protected abstract renderStep(): React.ReactNode;

  /** Puts the road's next page in place of this one, once. */
  protected goOn(route: string): void {
    const { navigation } = this.props;
    if (navigation.isFocused()) navigation.replace(route, { store: this.road });
  }
}
