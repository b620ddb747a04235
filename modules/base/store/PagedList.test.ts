/*
 * Checks how a paged list gets past long runs of empty pages, using a log held in an array.
 */
import { type Page, PagedList } from "./PagedList";

/** Each page holds one row: a text, or nothing that is shown. */
class Log extends PagedList<string> {
  constructor(private readonly texts: (string | null)[]) {
    super();
  }

  protected async loadPage(page: number): Promise<Page<string>> {
    return { rows: [this.texts[page - 1] ?? null], isEnd: page >= this.texts.length };
  }
}

const hidden = Array<null>(45).fill(null);

// An attempt reads 20 pages: first 1 to 20, then 1 and 21 to 39, then 1 and 40 to 46, where the
// row is.
test("behind many pages that bring nothing, each attempt gets further, and misses no news", async () => {
  const pages = [...hidden, "yesterday"];
  const log = new Log(pages);
  const attempts = [];
  for (let i = 0; i < 3; i++) {
    await log.refresh();
    attempts.push([log.hasFailed, ...log.mList]);
  }
  expect(attempts).toEqual([[true], [true], [false, "yesterday"]]);

  const other = new Log(pages);
  await other.refresh();
  // The log reads this same array, so page 1 now has a row.
  pages[0] = "just now";
  await other.refresh();
  for (let i = 0; i < 3; i++) await other.uploadingDataList();
  expect(other.mList).toEqual(["just now", "yesterday"]);
});
