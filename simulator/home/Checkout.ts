import dayjs from "dayjs";
import { observable } from "mobx";
import type { StorageOrderStatus } from "../../modules/qvDozeZidu/cloud/records";
import { setTimeout } from "../timers";
import type { Lock } from "./lock/Lock";
import type { World } from "./World";

/** Their cards are drawn in art/doorstep.mjs. One costs nothing, and one lasts neither a month nor a year. */
export const PLANS = [
  { id: "month-7", months: 1, days: 7, comboName: "7天循环云存储月卡", comboPrice: 9.9 },
  { id: "month-30", months: 1, days: 30, comboName: "30天循环云存储月卡", comboPrice: 19.9 },
  { id: "month-3", months: 1, days: 3, comboName: "3天循环云存储体验卡", comboPrice: 0 },
  { id: "quarter-7", months: 3, days: 7, comboName: "7天循环云存储季卡", comboPrice: 28 },
  { id: "year-7", months: 12, days: 7, comboName: "7天循环云存储年卡", comboPrice: 99 },
  { id: "year-30", months: 12, days: 30, comboName: "30天循环云存储年卡", comboPrice: 199 },
];

export const PAYMENTS = ["paid", "cancelled", "rejected"] as const;
export const ORDER_ENDS = ["bought", "pending", "failed"] as const;

const [BOUGHT, FAILED, PENDING] = [0, 1, 2];
/** The cloud hears of a payment this much later. */
const SETTLES_MS = 2500;

interface Sale {
  lock: Lock;
  plan: (typeof PLANS)[number];
  outTradeNo: string;
  orderStr: string;
  status: StorageOrderStatus;
}

/** Storage plans on their way from the order, through Alipay, to the list of what is bought. */
export class Checkout {
  /** What the user does in Alipay; "rejected" is an Alipay that doesn't take the order. */
  @observable accessor payment: (typeof PAYMENTS)[number] = "paid";
  /** What becomes of an order that is paid. */
  @observable accessor orderEnd: (typeof ORDER_ENDS)[number] = "bought";
  private readonly sales: Sale[] = [];

  constructor(private readonly world: World) {}

  order(lock: Lock, plan: Sale["plan"]) {
    const outTradeNo = this.world.newId("trade");
    const orderStr = plan.comboPrice > 0 ? `out_trade_no=${outTradeNo}&sign=Zk3vQ9xT7mWp` : "";
    const sale = { lock, plan, outTradeNo, orderStr, status: { orderStatus: PENDING } };
    this.sales.push(sale);
    if (orderStr) this.world.secrets.add(orderStr);
    else this.settle(sale);
    return { outTradeNo, orderStr, ...(!orderStr && sale.status) };
  }

  /** Whether the user has paid. */
  pay(orderStr: string): boolean {
    const sale = this.sales.find((each) => each.orderStr === orderStr);
    if (!sale || this.payment !== "paid") return false;
    setTimeout(() => this.settle(sale), SETTLES_MS);
    return true;
  }

  statusOf(outTradeNo?: string): StorageOrderStatus | undefined {
    return this.sales.find((sale) => sale.outTradeNo === outTradeNo)?.status;
  }

  private settle(sale: Sale): void {
    if (this.orderEnd === "failed")
      sale.status = { orderStatus: FAILED, errorCode: 50021, contactNumber: "400-000-0000" };
    if (this.orderEnd !== "bought") return;
    const { lock, outTradeNo } = sale;
    const { months, days, comboName, comboPrice } = sale.plan;
    const from = Math.max(Date.now(), lock.records.storageUntil ?? 0);
    const endTime = (lock.records.storageUntil = dayjs(from).add(months, "month").valueOf());
    lock.camera.storageDays = days;
    this.world.orders.add(lock.device, { outTradeNo, comboName, comboPrice });
    sale.status = { orderStatus: BOUGHT, endTime };
  }
}
