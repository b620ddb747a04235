import type * as React from "react";
import type { OrderInfo } from "../../base/cloud/api/order";
import { BasePage } from "../../base/page/BasePage";
import { createEmptyStore } from "../../base/page/holders";
import { strings } from "../../base/resource/strings";
import { PageList } from "../../base/widget/layout/PageScroll";
import { LoadView } from "../../base/widget/state/LoadView";
import { OrderItem } from "./OrderItem";
import type { OrderStores } from "./OrderStore";

/** Held in place of the store, whose rows outlive the page. */
const LIST_IN_FRONT = createEmptyStore();

/** The orders of the device that `iotId` names, else all of the user's. */
export class OrderListPage extends BasePage<OrderStores, { iotId?: string }> {
  protected override readonly pageTitle = strings.order.title;
  private readonly store = this.props.OrderStore.OrderListStore;
  private readonly load = () => void this.store.getOrderList(this.props.route.params?.iotId);

  override onOpen(): void {
    this.holdStore(LIST_IN_FRONT, this.load);
  }

  /** Only the cloud knows what has become of an invoice. */
  override onFocus(): void {
    if (!this.store.orders.isUnderWay) this.load();
  }

  private readonly renderOrder = ({ item: orderInfo }: { item: OrderInfo }) => (
    <OrderItem
      detail={orderInfo}
      createInvoice={() => this.props.navigation.navigate("CreateInvoice", { orderInfo })}
    />
  );

  override renderContent(): React.ReactNode {
    return (
      <LoadView of={this.store.orders}>
        {(orders) => (
          <PageList
            data={orders}
            renderItem={this.renderOrder}
            keyExtractor={({ outTradeNo }, position) => `${outTradeNo} ${position}`}
          />
        )}
      </LoadView>
    );
  }
}
