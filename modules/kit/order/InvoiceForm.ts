import { action, computed, observable, observableRef } from "mobx";
import type { KeyboardTypeOptions } from "react-native";
import { createInvoice, type InvoiceRequest, type OrderInfo } from "../../base/cloud/api/order";
import { INVOICE_TYPE, type InvoiceType } from "../../base/constant/order";
import { runAction } from "../../base/dialog/runAction";
import { isSuccess } from "../../base/host/reply";
import { CommonModal } from "../../base/plugin/CommonModal";
import { strings } from "../../base/resource/strings";
import { Store } from "../../base/store/Store";
import type { Failure } from "../../base/util/Outcome";

const { order: texts } = strings;

/** Any single character may stand for a dot. No two parts overlap, so the time grows only with the length of the text. */
const EMAIL = /^[\w.+-]+@(?=.{3,}$)[\w-]+(?:[^\w\n\r\u2028\u2029-][\w-]+)*$/;

type FieldKey = "invoiceName" | "taxNumber" | "email" | "address" | "phone" | "bankName" | "bankAccount";

export interface InputField {
  key: FieldKey;
  name: string;
  required?: boolean;
  keyboard?: KeyboardTypeOptions;
}

/** The request for an invoice. A person's and a company's differ only in their type, and in needing a tax number. */
export class BaseCreateInvoiceStore extends Store {
  @observableRef accessor orderInfo: Partial<OrderInfo> = {};
  @observable accessor invoiceName = "";
  @observable accessor taxNumber = "";
  @observable accessor email = "";
  @observable accessor address = "";
  @observable accessor phone = "";
  @observable accessor bankName = "";
  @observable accessor bankAccount = "";
  /** The answer to the last request, or why it failed. */
  @observableRef accessor createResult: Failure = {};

  constructor(private readonly invoiceType: InvoiceType) {
    super();
  }

  get inputField(): InputField[] {
    const isCompany = this.invoiceType === INVOICE_TYPE.COMPANY;
    return [
      { key: "invoiceName", name: texts.invoiceName, required: true },
      { key: "taxNumber", name: texts.taxRegistrationNum, required: isCompany, keyboard: "email-address" },
      { key: "email", name: texts.email, required: true, keyboard: "email-address" },
      { key: "address", name: texts.address },
      { key: "phone", name: texts.phone, keyboard: "phone-pad" },
      { key: "bankName", name: texts.bankName },
      { key: "bankAccount", name: texts.bankAccount, keyboard: "numeric" },
    ];
  }

  /** Only emptiness counts: blanks are a text. */
  @computed get checkInputValidate(): boolean {
    return this.inputField.every(({ key, required }) => !required || this[key] !== "");
  }

  get isAccepted(): boolean {
    return isSuccess(this.createResult);
  }

  @action setField(key: FieldKey, text: string): void {
    this[key] = text;
  }

  @action setOrderInfo(orderInfo: Partial<OrderInfo>): void {
    this.orderInfo = orderInfo;
  }

  @action setCreateResult(result: Failure): void {
    this.createResult = result;
  }

  /** Sends one request for the order, however often it is asked to. `createResult` is set before either callback. */
  async submit(onSuccess: () => void, onFailure: () => void): Promise<void> {
    if (this.isAccepted) return;
    if (!EMAIL.test(this.email)) return CommonModal.showShort(texts.emailNotValid);
    const { request, visit } = this;
    const outcome = await runAction({ key: `invoice ${request.orderId}`, visit }, () => createInvoice(request));
    if (outcome.isDropped) return;
    // the result page names the address, and the user may have typed on meanwhile
    if (outcome.ok) this.setField("email", request.userMail);
    this.setCreateResult(outcome.ok ? outcome.value : outcome.failure);
    if (outcome.ok) onSuccess();
    else onFailure();
  }

  private get request(): InvoiceRequest {
    return {
      custBankname: this.bankName,
      custBankaccount: this.bankAccount,
      invoiceTitle: this.invoiceName,
      invoiceType: this.invoiceType,
      itin: this.taxNumber,
      orderId: this.orderInfo.outTradeNo,
      userAddress: this.address,
      userMail: this.email,
      userPhone: this.phone,
      iotId: this.orderInfo.iotId,
    };
  }
}
