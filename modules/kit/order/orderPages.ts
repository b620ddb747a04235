import { CreateInvoice } from "./CreateInvoice";
import { CreateInvoiceResult } from "./CreateInvoiceResult";
import { OrderListPage } from "./OrderListPage";

/** For the route table of a bundle that has `OrderStore` among its stores. */
export const orderPages = { OrderList: OrderListPage, CreateInvoice, CreateInvoiceResult };

declare module "../../base/page/routes" {
  interface RouteTables {
    order: typeof orderPages;
  }
}
