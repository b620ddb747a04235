import { action, observable } from "mobx";
import { INVOICE_STATUS, type InvoiceStatus } from "../../modules/base/constant/order";
import { setTimeout } from "../timers";
import type { Device } from "./Device";

/** A service plan that was bought for a device, as the cloud lists it. */
export interface Order {
  outTradeNo: string;
  createTime: number;
  iotId: string;
  productName: string;
  comboName: string;
  /** Yuan. */
  comboPrice: number;
  invoiceStatus: InvoiceStatus;
}

/** The cloud's office takes this long to write an invoice, unless somebody ends it sooner. */
const INVOICING_MS = 60_000;

let count = 0;

/** What the user has paid for, and what has become of the invoices. */
export class Orders {
  /** Newest first. */
  readonly all = observable.array<Order>([]);

  @action add(device: Device, order: Pick<Order, "comboName" | "comboPrice"> & Partial<Order>): Order {
    this.all.unshift({
      outTradeNo: `order-${++count}`,
      createTime: Date.now(),
      iotId: device.iotId,
      productName: device.nickName,
      invoiceStatus: INVOICE_STATUS.UNINVOICED,
      ...order,
    });
    return this.all[0]!;
  }

  get awaitingInvoice(): Order[] {
    return this.all.filter(({ invoiceStatus }) => invoiceStatus === INVOICE_STATUS.INVOICING);
  }

  @action beginInvoice(order: Order): void {
    order.invoiceStatus = INVOICE_STATUS.INVOICING;
    setTimeout(() => this.endInvoice(order, true), INVOICING_MS);
  }

  @action endInvoice(order: Order, succeeds: boolean): void {
    if (!this.awaitingInvoice.includes(order)) return;
    order.invoiceStatus = succeeds ? INVOICE_STATUS.INVOICED : INVOICE_STATUS.INVOICEFAILED;
  }
}

const DAY = 86_400_000;

/** An order in each state of its invoice; all but one are the lock's. */
export function furnishOrders(orders: Orders, lock: Device, other: Device): void {
  const { UNINVOICED, INVOICING, INVOICED, INVOICEFAILED } = INVOICE_STATUS;
  const bought: [device: Device, daysAgo: number, comboName: string, comboPrice: number, InvoiceStatus][] = [
    [lock, 400, "7天循环云存储年卡", 99, INVOICED],
    [other, 90, "音乐会员季卡", 45, INVOICEFAILED],
    [lock, 35, "30天循环云存储月卡", 19.9, INVOICING],
    [lock, 4, "7天循环云存储月卡", 9.9, UNINVOICED],
  ];
  for (const [device, daysAgo, comboName, comboPrice, invoiceStatus] of bought)
    orders.add(device, { createTime: Date.now() - daysAgo * DAY, comboName, comboPrice, invoiceStatus });
}
