/**
 * One opening of a store for a device or a page. Stores outlive their pages: after an `await`, code that fills fields,
 * goes back or closes the bundle first asks whether its visit is over, so that a late answer never lands on the next.
 */
export class Visit {
  over = false;

  /** Ends this visit and begins the next. */
  next(): Visit {
    this.over = true;
    return new Visit();
  }
}
