/*
 * Checks two functions that the panel tests leave aside: refreshing the loops through the store,
 * and writing to a mesh group.
 */
import { spot } from "../../simulator/home/Bus";
import { HALL, startAtTrack } from "../../simulator/trackDriver";

const loops = () => (require("./stores") as typeof import("./stores")).QvKelvoStore.QvKelvoDetailStore.loops;

test.each([
  [HALL, true, "灯具数量(1)"],
  ["客厅轨道灯", false, "灯具数量(11)"],
])("a refresh of %s reads the loops only over the mesh", async (name, isAtWork, summary) => {
  const { phone, bus } = await startAtTrack(name);
  bus.install([spot(1)]);
  void loops().onRefresh();
  // Read before time passes, since the refresh marks itself as running at once.
  expect(loops().isRefresh).toBe(isAtWork);
  await phone.pass(1000);
  // Over the mesh the new single light is read; through the cloud the list stays at its 11.
  expect([loops().isRefresh, phone.sees(summary)]).toEqual([false, true]);
});

test("a write to a group's address reaches the loops in it, and no other", async () => {
  const { phone, device } = await startAtTrack(HALL);
  const { setAttributeByMeshGroup } = require("./spare") as typeof import("./spare");
  const address = phone.world.meshGroups.newAddress();
  phone.world.meshGroups.join(address, device, "PowerSwitch_2", 2);
  expect(setAttributeByMeshGroup(String(address), { PowerSwitch: 0 })).toMatchObject({ code: 200 });
  await phone.pass(1000);
  // Only suffix 2 joined the address, so loop 1 goes off and loop 3 stays on.
  expect([2, 4].map((suffix) => device.properties.get(`PowerSwitch_${suffix}`))).toEqual([0, 1]);
});
