/*
 * Drives the one shared store against a simulated phone, raising link reports or letting time
 * pass, and compares answers, toasts and the loading indicator.
 */
import { startPhone } from "../../../simulator/driver";
import { linkReport } from "../../../simulator/phone/events";
import { MESHBLUTOOTHLINKSTATUS } from "../constant/link";
import { MeshConnectStore as store } from "./MeshConnectStore";

type Phone = Awaited<ReturnType<typeof startPhone>>;

/** A phone whose host says nothing about the link until the test does. */
async function ask(state: object = {}, showsLoading = true) {
  const phone = await startPhone();
  Object.assign(phone.state, state);
  // Without an answer from the host the status stays at linking, so what ends the request is up to
  // the test.
  phone.hostAnswers("Qvmesh.connectMeshDevice", () => undefined);
  // Gets one entry for each request that settles; one that was replaced or cleared never settles
  // and leaves none.
  const answers: unknown[] = [];
  const request = () =>
    void store.startLinkMeshBlutooth(showsLoading).then(
      (isLinked) => answers.push(isLinked),
      () => answers.push("failed"),
    );
  store.initData();
  request();
  await phone.pass(100);
  return { phone, answers, request };
}

// The store outlives each test: a link left standing would make the next request return true at
// once.
afterEach(() => store.clearData());

// Going to the settings sets `no_link`, which answers false instead of rejecting; the toast still
// tells of failure, as it does for any status but `link_success`.
test.each<[string, object, (phone: Phone) => unknown, unknown, string]>([
  ["the host connects", {}, (phone) => phone.raise(linkReport("connected")), true, "连接成功"],
  ["the host gives up", {}, (phone) => phone.raise(linkReport("timeout")), "failed", "连接失败"],
  ["30 seconds pass", {}, (phone) => phone.pass(30_000), "failed", "连接失败"],
  ["the user declines the location", { location: false }, (phone) => phone.press("取消"), "failed", "连接失败"],
  ["the user goes to switch Bluetooth on", { bluetooth: false }, (phone) => phone.press("开启"), false, "连接失败"],
])("a request for the link waits until %s", async (_, state, happen, answer, toast) => {
  const { phone, answers } = await ask(state);
  expect([answers, phone.loading]).toEqual([[], "正在连接"]);
  // While an alert is up, the radio gate hasn't opened and the host hasn't been asked.
  expect(phone.calls("Qvmesh.connectMeshDevice")).toHaveLength(phone.dialog ? 0 : 1);
  await happen(phone);
  await phone.pass(100);
  expect([answers, phone.toasts, phone.loading]).toEqual([[answer], [toast], undefined]);
});

test("a newer request takes the place of the older, and one for a link that stands asks nobody", async () => {
  const { phone, answers, request } = await ask({}, false);
  request();
  await phone.pass(100);
  phone.raise(linkReport("connected"));
  await phone.pass(100);
  expect(answers).toEqual([true]);
  request();
  await phone.pass(100);
  // Two calls for three requests: the first two each asked the host, the third found the link
  // standing.
  expect([answers, phone.calls("Qvmesh.connectMeshDevice").length, phone.toasts]).toEqual([[true, true], 2, []]);
});

test("a cleared store answers no request, closes its indicator, and hears no report", async () => {
  const { phone, answers } = await ask();
  store.clearData();
  phone.raise(linkReport("connected"));
  // Longer than the 30-second countdown: one left running would have set `link_error` by now.
  await phone.pass(31_000);
  expect([answers, phone.toasts, phone.loading]).toEqual([[], [], undefined]);
  expect(store.meshBlutoothLink).toBe(MESHBLUTOOTHLINKSTATUS.no_link);
});
