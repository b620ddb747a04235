/*
 * Runs the mesh commands against a simulated phone and looks at two things: the arguments that
 * reach the host, and the answer a caller gets when the host refuses or throws.
 */
import { Phone } from "../../../simulator/phone/Phone";
import { setByLine } from "../store/command";
import {
  deleteGroupDevice,
  getByMesh,
  groupAddDevice,
  groupAddElement,
  setByMesh,
  setByMeshGroup,
} from "./meshCommands";

const install = () => {
  jest.useFakeTimers();
  return new Phone(() => () => {}).install();
};

test("both ways to join a group reach the host alike, and a group message is done at once", async () => {
  const phone = install();
  await groupAddElement("A1", "PowerSwitch", "49153", 2);
  await groupAddDevice("A1", 49153, "PowerSwitch", 2);
  // Address "49153" as text and 49153 as a number both arrive as the number, and both argument
  // orders end in the same one.
  expect(phone.calls("Qvmesh.groupAddElement")).toEqual(Array(2).fill(["A1", 49153, "PowerSwitch", 2]));
  phone.hostAnswers("Qvmesh.sendGroupMessage", new Error("busy"));
  // The host throws here, yet the answer is 200, because a group message is sent without waiting
  // for its outcome.
  expect(setByMeshGroup("49153", { PowerSwitch: 1 })).toEqual({ code: 200 });
  expect(phone.calls("Qvmesh.sendGroupMessage")).toEqual([["", 49153, { PowerSwitch: 1 }]]);
});

test("an element that had left its group before has left it", async () => {
  // The outer code 100 reports failure, but the inner 133 means the element was no member, so only
  // the outer code becomes 200.
  install().hostAnswers("Qvmesh.groupDeleteDevice", { code: 100, result: { code: 133 } });
  expect(await deleteGroupDevice("A1", "PowerSwitch", "49153")).toEqual({ code: 200, result: { code: 133 } });
});

// Each row names the host operation that throws and the command that runs into it.
test.each([
  ["Qvmesh.setDeviceProperties", () => setByMesh("A1", { PowerSwitch: 1 })],
  ["Qvmesh.getDeviceProperties", () => getByMesh("A1", { PowerSwitch: "" })],
  ["Qvmesh.groupAddElement", () => groupAddElement("A1", "PowerSwitch", 49153, 2)],
  ["Qvmesh.groupDeleteDevice", () => deleteGroupDevice("A1", "PowerSwitch", 49153)],
  ["RTNQVNetwork.request", () => setByLine("lamp", { PowerSwitch: 1 })],
])("when %s throws, the answer is code 100", async (operation, command) => {
  install().hostAnswers(operation, new Error("busy"));
  expect(await command()).toEqual({ code: 100 });
});
