/*
 * Loads a lock's storage status and the plans on sale, keeps the user's choice, and has the chosen
 * plan ordered. initData must come before buy, which does nothing without an id and a page.
 * Purchase does the ordering and paying and reports back to handleResult. The result then opens at
 * once if the page is in sight, or when the page next calls showDueResult.
 */
import { action, actionBound, observable, observableRef } from "mobx";
import { listOf, recordOf } from "../../base/cloud/answers";
import { COMBO_DEVICE_TYPE } from "../../base/constant/order";
import { Loadable } from "../../base/store/Loadable";
import { createStore, Store } from "../../base/store/Store";
import { type Failure, refuse } from "../../base/util/Outcome";
import * as Api from "../cloud/Api";
import type { CloudStorageStatus, StorageCombo } from "../cloud/records";
import { LockDetailStore } from "../core/LockDetailStore";
import { wholeNumber } from "../util/values";
import { isBought, Purchase } from "./Purchase";

/**
 * For loads whose failure the user reads in its own words.
 */
const TOLD = { failure: ({ message }: Failure) => message };

export interface StoragePage {
  isShown(): boolean;
  showResult(): void;
}

/** The lock's storage in the cloud, and the plans that prolong it. */
export class DozeZiduCloudStorageSource extends Store {
  readonly storageStatus = new Loadable<Partial<CloudStorageStatus>>({});
  readonly combos = new Loadable<StorageCombo[]>([]);
  readonly purchase = new Purchase();
  /** One across both tabs. */
  @observableRef accessor selectedCombo: StorageCombo | undefined = undefined;
  @observable accessor selectedStorageTabIndex = 0;
  private iotId = "";
  private page?: StoragePage;
  /**
   * Set when a result arrives and cleared when it is shown, so one result opens its page once.
   */
  private isResultDue = false;

  /**
   * A plan for 3 months, say, would appear neither here nor among the yearly ones.
   */
  get monthCombos(): StorageCombo[] {
    return this.combos.value.filter(({ months }) => wholeNumber(months) === 1);
  }

  get yearCombos(): StorageCombo[] {
    return this.combos.value.filter(({ months }) => wholeNumber(months) === 12);
  }

  /**
   * The id is stored before the loads begin, because getCloudStorageStatus reads it from the
   * field.
   */
  initData(iotId: string, page: StoragePage): void {
    this.iotId = iotId;
    this.page = page;
    void this.storageStatus.load(this.getCloudStorageStatus, TOLD);
    void this.combos.load(async () => listOf((await Api.getStorageList(COMBO_DEVICE_TYPE.CAT_EYE_LOCK)).result), TOLD);
  }

  @actionBound setSelectedCombo(combo: StorageCombo): void {
    this.selectedCombo = combo;
  }

  @actionBound setSelectedStorageTabIndex(index: number): void {
    this.selectedStorageTabIndex = index;
  }

  @actionBound async buy(): Promise<void> {
    const { iotId, selectedCombo, page } = this;
    // The name in the order comes from LockDetailStore, so that store must be on the same lock.
    // mayManage stands last and is asked only once the rest is in order.
    if (!selectedCombo || !page || !iotId || LockDetailStore.iotId !== iotId || !LockDetailStore.mayManage()) return;
    await this.purchase.createOrder(
      { iotId, productName: LockDetailStore.deviceUseName, comboId: selectedCombo.id },
      { isThere: () => page.isShown(), onResult: (wasPaid) => this.handleResult(wasPaid) },
    );
  }

  /** A result that comes while the page is out of sight waits for its return. */
  showDueResult(): void {
    if (!this.isResultDue || !this.page?.isShown()) return;
    this.isResultDue = false;
    this.page.showResult();
  }

  @action private handleResult(wasPaid: boolean): void {
    if (wasPaid && isBought(this.purchase.payResult)) void this.storageStatus.load(this.getCloudStorageStatus);
    this.isResultDue = true;
    // Must follow the line that sets isResultDue, since showDueResult returns at once without it.
    this.showDueResult();
  }

  private readonly getCloudStorageStatus = async () =>
    recordOf((await Api.getStorageStatus(this.iotId || refuse())).result);
}

export const DozeZiduCloudStorageStore = createStore(DozeZiduCloudStorageSource);
