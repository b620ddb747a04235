import type { InvoiceType } from "../../constant/order";
import { HttpHelper } from "../HttpHelper";
import type { Id } from "../records";
import * as Urls from "../Urls";

/** A service plan that was bought for a device. */
export interface OrderInfo {
  createTime: string | number;
  productName: string;
  comboName: string;
  /** Yuan. */
  comboPrice: number;
  /** One of `INVOICE_STATUS`. */
  invoiceStatus?: number;
  outTradeNo: Id;
  iotId: string;
}

export interface InvoiceRequest {
  custBankname: string;
  custBankaccount: string;
  invoiceTitle: string;
  invoiceType: InvoiceType;
  /** The company's tax number. */
  itin: string;
  /** The order's `outTradeNo`. */
  orderId?: Id;
  userAddress: string;
  userMail: string;
  userPhone: string;
  iotId?: string;
}

/** Without an `iotId`, the orders for all devices. */
export const getOrderList = (query: { iotId?: string }) => HttpHelper.BASEGET<OrderInfo[]>(Urls.ORDERLIST(), query);

export const createInvoice = (body: InvoiceRequest) => HttpHelper.BASEPOST(Urls.CREATE_INVOICE(), body);
