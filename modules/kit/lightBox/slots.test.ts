/*
 * Turns rooms into picker rows with slotRooms and runs them through a Selection under slotRules,
 * with one lamp marked as taken, to see which rows are locked and which lamps end up chosen.
 */
import type { SlotDevice } from "../../base/cloud/api/lightBox";
import { Selection } from "../../base/store/Selection";
import { slotRooms, slotRules } from "./slots";

const device = (iotId: string, more?: Partial<SlotDevice>) => ({ iotId, elementId: "", deviceName: "", ...more });

test("groups and controllers follow their members in any room, and are locked without a free one", () => {
  // The loop has an empty member list of its own, as a group without lamps has. Being a member and
  // not a row, it must stay free all the same.
  const [loop, taken] = [device("loop", { kelvoFlag: true, boxLightMembers: [] }), device("taken")];
  const lightGroups = [device("full", { boxLightMembers: [taken] }), device("empty")];
  const kelvo = [device("controller", { boxLightMembers: [loop, taken] })];
  const rooms = slotRooms([
    { roomName: "全屋", roomId: -1 },
    { roomName: "客厅", roomId: 1, kelvo, lightGroups },
  ]);
  // The rows come as full, empty, controller. The first is locked because its one lamp is taken,
  // the second because it has none; the controller still has a free loop.
  const entries = rooms[1]!.roomDevices;
  const selection = new Selection(slotRules(({ iotId }) => iotId === "taken"));
  expect(entries.map((entry) => selection.isLocked(entry))).toEqual([true, true, false]);
  // Toggles the locked rows too: they add nothing, and the controller adds its loop without the
  // taken lamp.
  for (const entry of entries) selection.toggle(entry);
  expect(selection.chosen).toEqual([loop]);
});
