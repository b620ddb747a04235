import { action, observable } from "mobx";
import { scale } from "../../base/resource/dimens";
import type { LoopEntry } from "../../kit/trackLight/loops";

/** Heights. Cards and rows keep to them, so that every place can be computed. */
export const CARD = { head: scale(72), row: scale(50), footer: scale(50), gap: scale(12), end: scale(100) };

/** Which cards are open, where they stand in the scrolled content, and where a dragged light would drop. */
export class CardLayout {
  /** The number of the loop under the dragged light. */
  @observable accessor target: number | undefined = undefined;
  /** The dragged light has been below the last card, and over no card since. */
  @observable accessor isPastEnd = false;
  private readonly expanded = observable.set<number>();

  /** `cards`: the loops that have one, as they are now. */
  constructor(private readonly cards: () => readonly LoopEntry[]) {}

  isExpanded(loopNum: number): boolean {
    return this.expanded.has(loopNum);
  }

  @action toggle(loopNum: number): void {
    if (!this.expanded.delete(loopNum)) this.expanded.add(loopNum);
  }

  topOfRow(loopNum: number, position: number): number {
    const card = this.places().find((place) => place.loopNum === loopNum);
    return (card?.top ?? 0) + CARD.head + position * CARD.row;
  }

  /** The lower edge of the dragged row decides. */
  @action hover(topOfRow: number): void {
    const edge = topOfRow + CARD.row;
    const places = this.places();
    this.target = places.find(({ top, bottom }) => top <= edge && edge <= bottom)?.loopNum;
    if (this.target !== undefined) this.isPastEnd = false;
    else if (edge > (places.at(-1)?.bottom ?? 0)) this.isPastEnd = true;
  }

  @action endDrag(): void {
    this.target = undefined;
    this.isPastEnd = false;
  }

  private places() {
    let next = 0;
    return this.cards().map(({ loopNum, lightInfo }) => {
      const top = next;
      const bottom = top + CARD.head + (this.isExpanded(loopNum) ? lightInfo.length * CARD.row : 0) + CARD.footer;
      next = bottom + CARD.gap;
      return { loopNum, top, bottom };
    });
  }
}
