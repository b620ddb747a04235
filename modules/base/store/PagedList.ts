import { action, observable, observableRef } from "mobx";
import type { ApiFailure } from "../cloud/HttpHelper";
import { showMessage } from "../dialog/askName";
import { hasCode } from "../host/reply";
import { Visit } from "./Visit";

/**
 * A list that the cloud gives in pages: first page, refresh, next pages until one comes back short. A store derives from
 * it and says how a page is loaded.
 */
export abstract class PagedList<Item> {
  /** Until the first answer. */
  @observable accessor isLoading = true;
  /** The last first page didn't come: an empty list then doesn't mean that there is nothing. */
  @observable accessor hasFailed = false;
  @observableRef accessor mList: readonly Item[] = [];
  @observable accessor isUpLoading = false;
  @observable accessor isNoMoreData = false;

  /** The page to ask for next, counted from 1. */
  pageNum = 1;
  pageSize = 20;
  isDownLoading = false;

  /** Renewed with each first page: answers that were meant for the list before it are dropped. */
  protected visit = new Visit();

  /** One page of rows; nothing when the answer has no result. */
  protected abstract loadPage(page: number, size: number): Promise<readonly Item[] | undefined>;

  /** First load and refresh. A failed refresh leaves the list as it was. */
  @action async refresh(): Promise<void> {
    const visit = (this.visit = this.visit.next());
    this.isUpLoading = false;
    this.isDownLoading = true;
    try {
      const rows = await this.loadPage(1, this.pageSize);
      if (visit.over) return;
      if (rows) this.startWith(rows);
      this.setHasFailed(false);
    } catch (failure) {
      if (visit.over) return;
      this.setHasFailed(true);
      // without a network the request layer has said so
      if (!hasCode(failure as ApiFailure, 1004)) showMessage(failure as ApiFailure);
    }
    this.isDownLoading = false;
    this.setIsLoading(false);
  }

  @action async uploadingDataList(): Promise<void> {
    if (this.isDownLoading || this.isUpLoading || this.isNoMoreData) return;
    const { visit } = this;
    this.isUpLoading = true;
    // a page that fails ends the list until the next refresh
    const rows = await this.loadPage(this.pageNum, this.pageSize).catch(() => undefined);
    if (visit.over) return;
    this.dealLoadingData(true, rows);
  }

  @action private startWith(rows: readonly Item[]): void {
    this.pageNum = 1;
    this.isNoMoreData = false;
    this.dealLoadingData(false, rows);
  }

  @action dealLoadingData(append: boolean, rows: readonly Item[] = []): void {
    this.isUpLoading = false;
    this.mList = append ? [...this.mList, ...rows] : rows;
    if (rows.length < this.pageSize) this.isNoMoreData = true;
    else this.pageNum += 1;
  }

  @action private setHasFailed(hasFailed: boolean): void {
    this.hasFailed = hasFailed;
  }

  @action setIsLoading(isLoading: boolean): void {
    this.isLoading = isLoading;
  }

  @action cleanData(): void {
    this.visit = this.visit.next();
    this.isLoading = true;
    this.hasFailed = false;
    this.mList = [];
    this.pageNum = 1;
    this.isNoMoreData = false;
    this.isDownLoading = false;
    this.isUpLoading = false;
  }
}
