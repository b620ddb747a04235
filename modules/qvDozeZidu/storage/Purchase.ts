import { action, actionBound, observable, observableRef } from "mobx";
import { COMBO_PAY_TYPE } from "../../base/constant/order";
import { platform } from "../../base/phone/platform";
import { runAction } from "../../base/dialog/runAction";
import { hasCode } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { UtilPlugin } from "../../base/plugin/UtilPlugin";
import { Store } from "../../base/store/Store";
import { whileOpen } from "../../base/store/Visit";
import { attempt, refuse } from "../../base/util/Outcome";
import { parseRecord } from "../../base/util/parseRecord";
import { pause } from "../../base/util/pause";
import { System } from "../../base/util/System";
import { recordOf } from "../../base/cloud/answers";
import * as Api from "../cloud/Api";
import type { StorageOrderRequest, StorageOrderStatus } from "../cloud/records";
import { wholeNumber } from "../util/values";
import { strings } from "./strings";

export const cloudStorageOrderStatus = { buySuccess: 0, buyFail: 1, pending: 2 } as const;
const { buySuccess, buyFail } = cloudStorageOrderStatus;

const WAIT_SECONDS = 30;
/** For so long a new order waits for the cloud's word on those before it. */
const ASKS_MS = 3000;
const PAID = 10000;

export type PayResult = Partial<StorageOrderStatus>;

export const isBought = ({ orderStatus }: PayResult): boolean => wholeNumber(orderStatus) === buySuccess;

/** Alipay's answers repeat the order text: only their code reaches the log. */
const log = (subtag: string, code: unknown) => System.SystemPrintf("DozeZiduStoreCloudStoragePage", subtag, { code });

export interface Buyer {
  /** The user still sees the page from which he has ordered. */
  isThere(): boolean;
  /** Once for each order. `wasPaid`: it has gone through Alipay. */
  onResult(wasPaid: boolean): void;
}

interface Order {
  buyer: Buyer;
  /** Its number, once the cloud has made it. */
  outTradeNo?: string;
}

/**
 * One order after another: the order, its payment in Alipay, and the wait for the cloud's word on it. A visit ends when
 * something is bought: nobody pays for a further order that he began before he knew.
 */
export class Purchase extends Store {
  @observableRef accessor payResult: PayResult = {};
  /** Seconds; none unless the cloud's word is waited for. */
  @observable accessor payResultLeftTime: number | undefined = undefined;
  /** An order text has gone to Alipay, and the wait for it hasn't ended. */
  private paying = false;
  /** The last one, until it has its result. Of one before it, only "bought" still counts. */
  private order?: Order;
  /** Those that went to Alipay and have no result yet: the user may have paid any of them. */
  private sent: Order[] = [];
  private ticker?: ReturnType<typeof setInterval>;

  async createOrder(plan: Omit<StorageOrderRequest, "paymentType">, buyer: Buyer): Promise<void> {
    const { visit } = this;
    const order: Order = { buyer };
    const { ok, value } = await runAction({ key: `createOrder ${plan.iotId}`, visit }, async () => {
      this.order = order;
      const answer = recordOf((await Api.createOrder({ ...plan, paymentType: COMBO_PAY_TYPE.ALI_PAY })).result ?? {});
      if (answer.orderStr) await whileOpen(visit, Promise.race([this.getOrderStatuses(), pause(ASKS_MS)]));
      return answer;
    });
    if (!ok) return;
    const { orderStr, outTradeNo, ...status } = value;
    order.outTradeNo = outTradeNo;
    if (!orderStr) this.settle(order, status, false);
    else if (buyer.isThere()) {
      this.sent.push(order);
      await this.pay(orderStr);
    }
  }

  /** Begins the wait, if a payment may have been made. */
  @action checkResult(): void {
    if (!this.paying || this.payResultLeftTime !== undefined) return;
    this.payResultLeftTime = WAIT_SECONDS;
    // not by the clock: seconds in which the phone sleeps don't count
    this.ticker = setInterval(this.tick, 1000);
  }

  @actionBound private tick(): void {
    this.payResultLeftTime! -= 1;
    if (!this.payResultLeftTime) {
      this.endWait();
      CommonModal.showShort(strings.payResultNoResponse);
    }
    void this.getOrderStatuses();
  }

  @action override clearData(): void {
    this.endWait();
    super.clearData();
  }

  /** An iPhone's answer says nothing: there the wait begins when the app returns. */
  private async pay(orderStr: string): Promise<void> {
    const { visit } = this;
    this.paying = true;
    const { ok, value, failure } = await attempt(async () => {
      const answer = await UtilPlugin.alipay(orderStr, "kavoAlipay");
      if (platform === "ios") return undefined;
      const result = parseRecord<{ alipay_trade_app_pay_response?: { code?: unknown } }>(answer?.result ?? "{}");
      return (result ?? refuse()).alipay_trade_app_pay_response;
    });
    log(ok ? "payResult" : "payResultError", (value ?? failure)?.code);
    if (visit.over) return;
    if (!ok) CommonModal.showShort(strings.payResultNoResponse);
    else if (hasCode(value, PAID)) this.checkResult();
  }

  private getOrderStatuses(): Promise<unknown> {
    return Promise.all(this.sent.map((order) => this.getOrderStatus(order)));
  }

  /** No query waits for the one before it. A final answer counts also after the wait has ended. */
  private async getOrderStatus(order: Order): Promise<void> {
    const { visit } = this;
    const status = (await attempt(() => Api.getOrderStatus(order.outTradeNo || refuse()))).value?.result;
    if (!status || visit.over) return;
    const hasFailed = wholeNumber(status.orderStatus) === buyFail;
    if (isBought(status) || (hasFailed && this.order === order)) this.settle(order, status, true);
  }

  @action private settle(order: Order, result: PayResult, wasPaid: boolean): void {
    if (isBought(result)) this.visit = this.visit.next();
    this.order = undefined;
    this.sent = this.sent.filter((each) => each !== order);
    this.payResult = result;
    this.endWait();
    order.buyer.onResult(wasPaid);
  }

  @action private endWait(): void {
    clearInterval(this.ticker);
    this.payResultLeftTime = undefined;
    this.paying = false;
  }
}
