/*
 * Lists paid orders, for one device or for all if the query names none, and starts invoices for
 * them. An order is found by matching the request's orderId with outTradeNo.
 */
import type { InvoiceRequest } from "../../modules/base/cloud/api/order";
import { INVOICE_STATUS } from "../../modules/base/constant/order";
import { type Area, Refusal } from "./area";

/** Paid orders and their invoices. */
export const orders: Area = {
  "GET /payment/order/queryOrderList/v1": ({ query }, world) =>
    world.orders.all.filter(({ iotId }) => !query.iotId || iotId === query.iotId),
  "POST /invoice/createInvoice/v1": ({ body }, world) => {
    const { orderId } = body as InvoiceRequest;
    const order = world.orders.all.find(({ outTradeNo }) => outTradeNo === orderId);
    if (!order) throw new Refusal(400, "订单不存在");
    // An invoice under way or already issued blocks another request, while an order in any other
    // state goes on to beginInvoice.
    if (order.invoiceStatus === INVOICE_STATUS.INVOICING || order.invoiceStatus === INVOICE_STATUS.INVOICED)
      throw new Refusal(400, "该订单已申请开票");
    world.orders.beginInvoice(order);
  },
};
