/*
 * Numeric codes for invoices and for the plans that keep videos in the cloud. Each type is derived
 * from its table, so an entry added to the table widens the type by itself.
 */
import type { ValueOf } from "./ValueOf";

export const INVOICE_STATUS = { UNINVOICED: 0, INVOICING: 1, INVOICED: 2, INVOICEFAILED: 3 } as const;
export type InvoiceStatus = ValueOf<typeof INVOICE_STATUS>;

export const INVOICE_TYPE = { PERSONAL: 1, COMPANY: 2 } as const;
export type InvoiceType = ValueOf<typeof INVOICE_TYPE>;

/** Devices that have plans for keeping videos in the cloud. */
export const COMBO_DEVICE_TYPE = { CAT_EYE_LOCK: 1, CAMERA: 2 } as const;
export type ComboDeviceType = ValueOf<typeof COMBO_DEVICE_TYPE>;

export const COMBO_PAY_TYPE = { ALI_PAY: 1, WECHAT: 2 } as const;
export type ComboPayType = ValueOf<typeof COMBO_PAY_TYPE>;
