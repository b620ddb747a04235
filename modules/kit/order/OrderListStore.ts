import { action } from "mobx";
import { listOf } from "../../base/cloud/answers";
import { getOrderList, type OrderInfo } from "../../base/cloud/api/order";
import { Loadable } from "../../base/store/Loadable";
import { Store } from "../../base/store/Store";

/** The user's paid orders, of all devices or of one. The rows stay between visits, until the next answer. */
export class OrderListSource extends Store {
  readonly orders = new Loadable<OrderInfo[]>([]);
  /** Whose orders these are; empty for those of all devices. */
  private iotId = "";

  get orderList(): OrderInfo[] {
    return this.orders.value;
  }

  /** The rows of another device never stand in for these. */
  @action private turnTo(iotId?: string | null): void {
    if ((iotId ?? "") !== this.iotId) this.clearData();
    this.iotId = iotId ?? "";
  }

  async getOrderList(iotId?: string | null): Promise<void> {
    this.turnTo(iotId);
    await this.orders.load(async () => listOf((await getOrderList(iotId ? { iotId } : {})).result));
  }
}
