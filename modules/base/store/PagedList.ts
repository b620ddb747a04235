import { action, actionBound, observable } from "mobx";
import { listOf } from "../cloud/answers";
import type { Id } from "../cloud/records";
import { attempt, type Failure, type Outcome, refuse } from "../util/Outcome";
import { Loadable } from "./Loadable";
import { Store } from "./Store";
import { Visit } from "./Visit";

/** As the cloud gives them: an empty one isn't shown, but counts for the length of its page. */
type Rows<Item> = readonly (Item | null)[];

/** What has come of a list so far. */
interface Pages<Item> {
  rows: readonly Item[];
  /** The page to ask for next, counted from 1. */
  next: number;
  isEnd: boolean;
}

/** A page of a cloud that says itself where the list ends: a short one need not be the last. */
export interface Page<Item> {
  rows: Rows<Item>;
  isEnd: boolean;
}

/** After so many full pages in a row that bring nothing new, the cloud is taken to be at fault. */
const MOST_IDLE_PAGES = 20;

/**
 * A list that the cloud gives in pages: first page, refresh, next pages until one comes back short. A store derives from
 * it and says how a page is loaded; `PagedListView` draws it.
 */
export abstract class PagedList<Item> extends Store {
  readonly pageSize: number = 20;
  /** Whether a first page that fails toasts its message. */
  protected readonly tellsFailure: boolean = true;
  /**
   * Whether a next page that the user has asked for ends the list by failing. If not, it is asked for again when the end is
   * next reached.
   */
  protected readonly endsAtFailure: boolean = false;

  private readonly pages = new Loadable<Pages<Item>>({ rows: [], next: 1, isEnd: false });
  /** A next page is under way. */
  @observable accessor isUpLoading = false;
  /** The present load shows no indicator. */
  @observable accessor isQuiet = false;
  private firstPages?: Visit;
  private nextPage?: Visit;
  /** The phone may have missed news of the rows, and they haven't been read anew since. */
  private isBehind = false;
  private removals = 0;
  /** From one page up to another, the last attempt has found nothing new, and was given up. */
  private idle?: { from: number; to: number };
  /** The end was reached while a row was being removed, or the next page has failed. */
  private isPageOwed = false;

  /** One page of rows, counted from 1; nothing when the answer has no result, which leaves a refreshed list as it was. */
  protected abstract loadPage(page: number, size: number): Promise<Rows<Item> | Page<Item> | undefined>;

  /** Gives rows their keys, lets them be changed and removed, and keeps a row that comes twice from showing twice. */
  idOf?(item: Item): Id | undefined;

  /** Groups the rows by day: those of a day stand together, also when they come in several pages. */
  dayOf?(item: Item): string;

  get mList(): readonly Item[] {
    return this.pages.value.rows;
  }

  get pageNum(): number {
    return this.pages.value.next;
  }

  get isNoMoreData(): boolean {
    return this.pages.value.isEnd;
  }

  /** Until the first answer. */
  get isLoading(): boolean {
    return this.pages.isLoading;
  }

  /** The first page didn't come: the empty list then doesn't mean that there is nothing. */
  get hasFailed(): boolean {
    return this.pages.hasFailed;
  }

  /** A first page is under way. */
  get isDownLoading(): boolean {
    return this.pages.isUnderWay;
  }

  /** The user waits for it, and sees an indicator. */
  get isRefreshing(): boolean {
    return this.isDownLoading && !this.isQuiet;
  }

  /** First load, retry and refresh. A failed refresh leaves the list as it was. */
  @actionBound refresh(): Promise<void> {
    this.isPageOwed = false;
    return this.loadPages(1, false);
  }

  /**
   * For `onCatchUp`: loads all shown pages, so that the user finds his place, and tells him nothing. It makes way for a next
   * page, and begins anew after it.
   */
  @actionBound async refreshQuietly(): Promise<void> {
    if (!this.pages.isLoaded) return;
    this.isBehind = true;
    if (!this.isUpLoading) return this.loadPages(this.pageNum - 1, true);
    // a sleeping phone may have lost its answer
    this.dropNextPage();
    await this.loadNextPage();
  }

  /** The next page, unless another is under way or the list has ended. */
  @actionBound uploadingDataList(): Promise<void> {
    return this.loadNextPage(true);
  }

  @action private async loadNextPage(isUsersWish = false): Promise<void> {
    if (!this.pages.isLoaded || this.isRefreshing || this.isUpLoading || this.isNoMoreData) return;
    this.isPageOwed = this.removals > 0;
    if (this.isPageOwed) return;
    this.firstPages?.next();
    const load = (this.nextPage = new Visit());
    this.isUpLoading = true;
    const outcome = await attempt(() => this.readFrom(this.pageNum, this.mList, load));
    if (load.over) return;
    this.append(outcome, isUsersWish);
    if (this.isBehind) void this.loadPages(this.pageNum - 1, true);
  }

  /** Shows a row as a finished action has left it. */
  @action changeRow(id: Id, change: Partial<Item>): void {
    const rows = this.mList.map((row) => (this.idOf?.(row) === id ? { ...row, ...change } : row));
    this.pages.set({ ...this.pages.value, rows });
  }

  /**
   * Runs the request that deletes a row, and takes the row out when it has succeeded. A deletion shifts the cloud's pages,
   * so no page is read meanwhile.
   */
  async removeRow(id: Id, request: () => Promise<unknown>): Promise<void> {
    const { visit } = this;
    this.isPageOwed ||= this.isUpLoading;
    this.dropNextPage();
    this.removals += 1;
    try {
      await this.pages.runChange(request);
      // also when the list has been opened anew meanwhile
      this.takeOut(id);
    } finally {
      if (!visit.over && --this.removals === 0 && this.isPageOwed) void this.uploadingDataList();
    }
  }

  @action override clearData(): void {
    this.firstPages?.next();
    this.dropNextPage();
    super.clearData();
  }

  @action private async loadPages(count: number, isQuiet: boolean): Promise<void> {
    this.dropNextPage();
    this.isQuiet = isQuiet;
    const { pages } = this;
    const load = (this.firstPages = this.firstPages?.next() ?? new Visit());
    if (pages.isLoaded) this.idle = undefined;
    const read = async () => (await this.readFrom(1, [], load, count)) ?? { ...pages.value, isEnd: true };
    await pages.load(read, {
      failure: !isQuiet && this.tellsFailure && (({ message }: Failure) => message),
      onLoaded: () => {
        this.isBehind = false;
        if (isQuiet && this.isPageOwed) void this.loadNextPage();
      },
    });
  }

  /** The new rows from page `first` to `last`, or on to the first that has any. */
  private async readFrom(
    first: number,
    shown: readonly Item[],
    load: Visit,
    last = first,
  ): Promise<Pages<Item> | undefined> {
    const ids = new Set(shown.map((row) => this.idOf?.(row)));
    const isNew = (row: Item) => {
      const id = this.idOf?.(row);
      return id == null || (!ids.has(id) && ids.add(id));
    };
    const rows: Item[] = [];
    let page = first;
    for (let left = last - first + MOST_IDLE_PAGES; left > 0 && !load.over; left--) {
      const answer = await this.loadPage(page, this.pageSize);
      if (load.over) break;
      if (!answer) return undefined;
      const { rows: all, isEnd } = "rows" in answer ? answer : { rows: answer, isEnd: answer.length < this.pageSize };
      rows.push(...listOf(all).filter(isNew));
      if ((rows.length > 0 && page >= last) || isEnd) return { rows: this.byDay(rows), next: page + 1, isEnd };
      page = page === this.idle?.from ? this.idle.to : page + 1;
    }
    if (!load.over) this.idle = { from: first, to: page };
    return refuse();
  }

  private byDay(rows: readonly Item[]): readonly Item[] {
    if (!this.dayOf) return rows;
    const days = new Map(rows.map((row) => [this.dayOf?.(row), [] as Item[]]));
    for (const row of rows) days.get(this.dayOf(row))?.push(row);
    return [...days.values()].flat();
  }

  @action private append({ ok, value }: Outcome<Pages<Item> | undefined>, isUsersWish: boolean): void {
    this.isUpLoading = false;
    this.isPageOwed = !ok;
    if (value) this.pages.set({ ...value, rows: this.byDay([...this.mList, ...value.rows]) });
    else if (ok || (isUsersWish && this.endsAtFailure)) this.pages.set({ ...this.pages.value, isEnd: true });
  }

  @action private takeOut(id: Id): void {
    const rows = this.mList.filter((row) => this.idOf?.(row) !== id);
    if (rows.length === this.mList.length) return;
    this.idle = undefined;
    this.pages.set({ ...this.pages.value, rows, next: Math.floor(rows.length / this.pageSize) + 1 });
    if (rows.length > 0 || this.isNoMoreData) return;
    // there is no end left to reach, though more rows wait
    this.pages.clearData();
    void this.refresh();
  }

  @action private dropNextPage(): void {
    this.nextPage?.next();
    this.isUpLoading = false;
  }
}
