/*
 * Checks the log and the page addresses by what they put out. Before each test console.log is
 * replaced by a recorder, so lines holds the arguments of each call and nothing is printed.
 */
import * as h5 from "./h5";
import { System } from "./System";

let lines: unknown[][];
beforeEach(() => {
  lines = [];
  jest.spyOn(console, "log").mockImplementation((...line: unknown[]) => void lines.push(line));
});

test("a log line names its place and keeps the payload's structure", () => {
  System.SystemPrintf("MeshPlugin", "getVersion", { deviceName: "A1" });
  System.SystemPrintf("Shell");
  expect(lines).toEqual([
    ["[smart-home]--[MeshPlugin]--[getVersion]===>", { deviceName: "A1" }],
    ["[smart-home]--[Shell]--[]===>", ""],
  ]);
});

// Names decide: mobileNo matches "mobile" and networkKey a listed ending, while productKey and
// KeyID match nothing and stay.
test("secrets stay out of the log at any depth, and the caller's record keeps them", () => {
  const answer = {
    code: 200,
    productKey: "p1",
    result: [{ KeyID: 7, TempPassword: "123456", networkKey: "k", mobileNo: "138" }],
  };
  const home = { name: "home", rooms: [{ home: {} }] };
  // The home now contains itself; without the check for owners the copying would never end.
  home.rooms[0]!.home = home;
  System.SystemPrintf("Test", "", answer);
  System.SystemPrintf("Test", "", home);
  System.SystemPrintf("Test", "", { routeName: "mine&Page", params: JSON.stringify({ id: 1, userPhoneNo: "138" }) });
  expect(lines.map((line) => line[1])).toEqual([
    { code: 200, productKey: "p1", result: [{ KeyID: 7 }] },
    { name: "home", rooms: [{ home: "[circular]" }] },
    { routeName: "mine&Page", params: '{"id":1}' },
  ]);
  expect(answer.result[0]?.TempPassword).toBe("123456");
});

test("a release writes nothing", () => {
  // IS_RELEASE is read once, as settings loads, so the variable must be set before a fresh copy of
  // System is required.
  jest.replaceProperty(process, "env", { ...process.env, EXPO_PUBLIC_RELEASE: "true" });
  jest.isolateModules(() => {
    jest.requireActual<typeof import("./System")>("./System").System.SystemPrintf("Test");
  });
  expect(lines).toEqual([]);
});

test("a product key can't lead to another page, and each visit to a guide has an address of its own", () => {
  expect(h5.COMMON_PRO_URL("a/../b?c")).toMatch(/\/kavo\/helpFeedback\/a%2F\.\.%2Fb%3Fc\/index\.html$/);
  jest.spyOn(Date, "now").mockReturnValueOnce(1_700_000_000_001);
  // 1700000000001 / 120000 = 14166666.666675, so even one millisecond changes the address.
  expect(h5.COMMON_INTRO_URL("k1")).toMatch(/\/kavo\/guide\/k1\/index\.html\?t=14166666\.666675$/);
});
