let changes = 0;
/** The newest change of each thing that was accepted. */
const accepted = new Map<string, number>();

/** Sends a change of `thing`, and then shows it. Of two the later stays, whichever is answered last. */
export async function inOrder(thing: string, send: () => Promise<unknown>, show: () => void): Promise<void> {
  const change = ++changes;
  await send();
  if (change < (accepted.get(thing) ?? 0)) return;
  accepted.set(thing, change);
  show();
}
