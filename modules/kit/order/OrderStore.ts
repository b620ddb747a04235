import { clearAtSignOut } from "../../base/store/clearAtSignOut";
import { createStore } from "../../base/store/Store";
import { CreateInvoiceSource } from "./CreateInvoiceStore";
import { OrderListSource } from "./OrderListStore";

/** One for all bundles that show orders: each gives it to its pages under this name. */
export const OrderStore = {
  OrderListStore: createStore(OrderListSource),
  CreateInvoiceStore: createStore(CreateInvoiceSource),
};

export interface OrderStores {
  OrderStore: typeof OrderStore;
}

clearAtSignOut(OrderStore);
