/*
 * Checks ticking through a group whose members include a locked entry.
 */
import { Selection } from "./Selection";

interface Entry {
  id: string;
  members?: Entry[];
}

test("a locked entry shows as ticked and is never chosen; the others come in the order of their first tick", () => {
  const [a, b, locked] = [{ id: "a" }, { id: "b" }, { id: "locked" }];
  const group = { id: "group", members: [a, locked, b] };
  const selection = new Selection<Entry>({
    keyOf: ({ id }) => id,
    membersOf: ({ members }) => members,
    isLocked: (entry) => entry === locked,
  });
  // The locked entry changes nothing, then `b` is ticked. The group isn't fully chosen yet, so its
  // toggle ticks `a` and sets `b` again, which keeps its earlier place.
  for (const entry of [locked, b, group]) selection.toggle(entry);
  expect([selection.chosen, selection.isChosen(group), selection.isLocked(group)]).toEqual([[b, a], true, false]);
  selection.toggle(group);
  expect([selection.chosen, selection.isChosen(locked), selection.isLocked(locked)]).toEqual([[], true, true]);
});
