/** For work that goes on when its page has closed; else `visit.after`. */
export const pause = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms));
