/*
 * Drives a simulated phone to check where a cloud push leads when the host has stored it, raised
 * it as an event, or done both. `pushed` builds the route, `openHome` starts the main bundle, and
 * `opened` hands out the bundle calls recorded since it was last asked. Simulated time moves only
 * through `pass`, so the waits decide whether a push falls inside or outside the three seconds in
 * which repeats are ignored.
 */
import { startPhone } from "../../../simulator/driver";

/**
 * Text params go through unchanged, so a case can send something that is not JSON; everything else
 * is serialised, because the app parses `params` from a string.
 */
const pushed = (routeName: string | undefined, params: unknown) => ({
  routeName,
  params: typeof params === "string" ? params : JSON.stringify(params),
});

const openHome = async (route?: unknown) => {
  const phone = await startPhone({ stored: route ? { CLOUD_PUSH_STORAGE: JSON.stringify(route) } : {} });
  await phone.open("main");
  const push = async (message: object) => {
    // The message travels as a JSON string whose own `params` is again a string, so it is encoded
    // twice.
    phone.raise({ event: "CLOUD_PUSH_EVENT", type: "CLOUD_PUSH_EVENT", message: JSON.stringify(message) });
    await phone.pass(50);
  };
  /** By whatever way, since the last look. */
  let seen = 0;
  const opened = () => {
    // Grouped by way and not by time: `openBundle` calls stand before `openOnlyBundle` calls.
    const calls = ["openBundle", "openOnlyBundle"].flatMap((way) =>
      phone.calls(`RTNQVBundleManager.${way}`).map(([name, params]) => [way, name, JSON.parse(String(params))]),
    );
    // The first argument is read before the second one moves `seen`: with one call seen and three
    // recorded, this returns the last two and sets `seen` to 3.
    return calls.slice(seen, (seen = calls.length));
  };
  return { phone, push, opened };
};

test("a push that opened the app leads to its page, once", async () => {
  const { phone, opened } = await openHome(pushed("Scene&CreatManualScenePage", { sceneId: 42 }));
  expect(opened()).toEqual([["openOnlyBundle", "Scene", { sceneId: 42, firstPage: "CreatManualScenePage" }]]);
  expect(phone.stored.get("CLOUD_PUSH_STORAGE")).toBe("");
  await phone.pass(5000);
  await phone.back();
  expect(phone.front).toBe("main");
});

// The type counts as 2 whether it comes as text or as a number, and reaches the page in the form
// in which it was sent.
test.each([
  ["Scene&CreatManualScenePage", { sceneId: 42 }, "openOnlyBundle", "Scene", "CreatManualScenePage"],
  ["base&MessageList", { type: "2" }, "openBundle", "mine", "DeviceSharePage"],
  ["base&MessageList", { type: 1 }, "openBundle", "mine", "MessageListPage"],
])("a pushed %s with %j leads to its page", async (route, params, ...target) => {
  const { phone, push, opened } = await openHome();
  await phone.pass(3000);
  await push(pushed(route, params));
  const [way, bundle, firstPage] = target;
  expect(opened()).toEqual([[way, bundle, { ...params, firstPage }]]);
});

// In order: no route, no page, an empty bundle, an empty page, a third part, params that don't
// parse, and the bundle that already runs.
test.each([
  [undefined, {}],
  ["Scene", {}],
  ["&Page", {}],
  ["Scene&", {}],
  ["Scene&Page&More", {}],
  ["Scene&Page", "no record"],
  ["main&TabPage", {}],
])("a pushed %s with %j leads nowhere", async (route, params) => {
  const { phone, push, opened } = await openHome();
  await phone.pass(3000);
  await push(pushed(route, params));
  expect(opened()).toEqual([]);
  // The push has to be turned down by the checks, not by an exception that ends up in the log.
  expect(phone.log.join()).not.toContain("TypeError");
});

// Counted from the first push, the second comes after 1050 ms and opens nothing, the third after
// 4100 ms and opens its page.
test("of several pushes within three seconds the first counts", async () => {
  const { phone, push, opened } = await openHome();
  await phone.pass(3000);
  const target = pushed("Scene&CreatManualScenePage", {});
  await push(target);
  await phone.pass(1000);
  await push(target);
  expect(opened()).toHaveLength(1);
  await phone.pass(3000);
  await push(target);
  expect(opened()).toHaveLength(1);
});

test.each([
  { way: "told", isKept: false, isTold: true },
  { way: "kept", isKept: true, isTold: false },
  { way: "kept and told", isKept: true, isTold: true },
])("a push that wakes the app leads to its page once, $way by the host", async ({ isKept, isTold }) => {
  const { phone, push, opened } = await openHome();
  const target = pushed("base&MessageList", { type: 1 });
  phone.background();
  await phone.pass(60_000);
  // Stored only now, while the app is in the background; given to `openHome`, it would be used up
  // at the start.
  if (isKept) phone.stored.set("CLOUD_PUSH_STORAGE", JSON.stringify(target));
  phone.foreground();
  // Lets the app deal with the kept push first, so that the told one arrives as a repeat.
  await phone.pass(200);
  if (isTold) await push(target);
  expect(opened()).toHaveLength(1);
});

test.each([
  ["https://h5.example.com/kavo/helpFeedback/index.html", true],
  ["https://h5.example.com.evil.example/", false],
  ["https://evil.example/", false],
  ["file:///data/notes.html", false],
])("a push shows the web page %s: %s; the app itself may open any", async (url, isShown) => {
  const { phone, push } = await openHome();
  const shown = () => phone.view.findAllByProps({ url }).length > 0;
  await phone.pass(3000);
  await push(pushed("mine&H5Page", { title: "活动", url }));
  // The page opens in all four cases; only its web content is held back. The second case has the
  // accepted host name as the mere beginning of a longer one.
  expect([phone.route.name, shown()]).toEqual(["H5Page", isShown]);

  await phone.back();
  await phone.open("mine");
  await phone.navigate("H5Page", { title: "活动", url });
  expect(shown()).toBe(true);
});
