/*
 * Repeats `openBundle` for one target: the second call is swallowed, the third passes because the
 * notice of the opened bundle has emptied the remembered target.
 */
import { startPhone } from "../../../simulator/driver";
import { openBundle } from "./openBundle";

test("a double tap opens a bundle once; it opens again when the user has come back", async () => {
  const phone = await startPhone();
  const opened = () => phone.calls("RTNQVBundleManager.openBundle").map(([name]) => name);
  await phone.open("main");
  openBundle("mine");
  openBundle("mine");
  expect(opened()).toEqual(["mine"]);
  await phone.pass(0);
  await phone.back();
  openBundle("mine");
  expect(opened()).toEqual(["mine", "mine"]);
});
