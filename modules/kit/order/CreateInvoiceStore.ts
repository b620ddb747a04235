/*
 * Creates the two forms once and switches between them by index, so changing tabs loses no input.
 * Both receive the same order.
 */
import { action, observable } from "mobx";
import type { OrderInfo } from "../../base/cloud/api/order";
import { INVOICE_TYPE } from "../../base/constant/order";
import { Store } from "../../base/store/Store";
import { BaseCreateInvoiceStore } from "./InvoiceForm";

/** Both forms for one order, and which of them is shown. Each keeps what was typed into it. */
export class CreateInvoiceSource extends Store {
  private readonly personal = new BaseCreateInvoiceStore(INVOICE_TYPE.PERSONAL);
  private readonly company = new BaseCreateInvoiceStore(INVOICE_TYPE.COMPANY);
  @observable accessor selectedIndex = 0;

  /**
   * The order must match the tab titles in `CreateInvoice`, which share this index.
   */
  get invoiceStores(): BaseCreateInvoiceStore[] {
    return [this.personal, this.company];
  }

  /**
   * An index outside the list falls back to the personal form.
   */
  get selectedStore(): BaseCreateInvoiceStore {
    return this.invoiceStores[this.selectedIndex] ?? this.personal;
  }

  @action setSelectedIndex(index: number): void {
    this.selectedIndex = index;
  }

  @action setOrderInfo(orderInfo: Partial<OrderInfo>): void {
    for (const form of this.invoiceStores) form.setOrderInfo(orderInfo);
  }
}
