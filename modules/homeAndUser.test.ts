// Rules for every bundle that lies over the tabs, when the login ends or the home becomes another.
import { act } from "@testing-library/react-native";
import { cardsOf } from "../simulator/cloud/homes";
import { startPhone } from "../simulator/driver";
import { Phone } from "../simulator/phone/Phone";
import { contentOf, storesIn } from "../simulator/storeContents";
import { getUsers } from "./base/cloud/api/user";
import { BUNDLE_NAMES, type BundleName } from "./base/constant/bundleNames";
import { bundles } from "./bundles";

type TestPhone = Awaited<ReturnType<typeof startPhone>>;

/** For each bundle, the taps that lead to it from the Home tab. */
const ways = new Map<BundleName, string[]>([
  ["family", ["我的", "家庭管理", "我的家", "分享管理"]],
  ["mine", ["我的", "设备管理"]],
  ["Scene", ["编辑回家"]],
  ["SmartConfig", ["添加", "添加设备"]],
]);
// This phone serves only for its list of devices. The first device of a bundle gives the way
// there, so further devices of the same bundle add no row, and the ways written out above stay as
// they are. The loop has to run before describe.each below, which reads the map as the file loads.
for (const device of new Phone(() => () => {}).home.devices) {
  const bundle = device.product.bundle as BundleName;
  if (!ways.has(bundle)) ways.set(bundle, ["设备", `${cardsOf(device)[0]!.card.nickName}详情`]);
}

async function openTabs() {
  const phone = await startPhone();
  await phone.open("main");
  await phone.pass(3000);
  return phone;
}

async function walk(phone: TestPhone, taps: string[]): Promise<void> {
  for (const target of taps) await phone.nth(0).tap(target);
  await phone.pass(3000);
}

/** Tells which of the present home's devices, rooms and scenes something names by its id. */
function tracesOf({ home }: TestPhone) {
  // The ids are gathered when tracesOf is called, so the function that it returns goes on looking
  // for the old home after the phone has moved to another. Call it before the change.
  const ids = [home.id, ...[...home.rooms, ...home.scenes].map(({ id }) => id)];
  ids.push(...home.devices.flatMap(({ iotId, deviceName }) => [iotId, deviceName]));
  return (value: unknown) => {
    const text = JSON.stringify(value);
    // The word boundaries keep an id from being found inside a longer one: 12 is a trace in
    // {"id":12}, but not in 123 or 412.
    return ids.filter((id) => new RegExp(`\\b${id}\\b`).test(text));
  };
}

function contentsOf(...names: BundleName[]) {
  const stores = names.flatMap((name) => storesIn(bundles[name].definition.stores));
  // The class name goes along, so that a failed expectation tells which store still holds an id.
  return stores.map((store) => [store.constructor.name, contentOf(store, stores)]);
}

test("the table has a way to every bundle", () => {
  // The tabs need no way, so "main" is added by hand. A new name in BUNDLE_NAMES fails here until
  // the map has a way to it.
  expect([...ways.keys(), "main"].sort()).toEqual([...BUNDLE_NAMES].sort());
});

/**
 * The map holds one way for each bundle; these three all stay in "main" and so stand in a list of
 * pairs.
 */
const ownPages: [BundleName, string[]][] = [
  ["main", ["添加", "创建设备组"]],
  ["main", ["编辑海边日落"]],
  ["main", ["场景", "自定义", "编辑流动极光"]],
];

describe.each([...ways, ...ownPages])("%s, by %j,", (bundle, taps) => {
  test("gives way to the login when that has ended, and nothing of the home is kept or sent", async () => {
    const phone = await openTabs();
    const traces = tracesOf(phone);
    await walk(phone, taps);
    // Without this check a walk that got stuck on the way could pass for a page that was closed.
    expect([phone.front, phone.sees("加载失败")]).toEqual([bundle, false]);

    phone.state.signedIn = false;
    // The session has ended without the app being told; this request lets it find out. Its failure
    // is swallowed, since only what follows from it counts.
    await act(() => getUsers().catch(() => {}));
    await phone.pass(500);
    // What was sent up to here belongs to the logout. After this mark neither the return to the
    // foreground nor the long wait may add a call.
    const left = phone.history.length;
    act(() => phone.foreground());
    await phone.pass(120_000);
    expect([phone.front, phone.route.name, phone.loading, phone.dialog]).toEqual([
      "main",
      "CodeLogin",
      undefined,
      undefined,
    ]);
    expect(phone.sequence().slice(left)).toEqual([]);
    expect(contentsOf("main", bundle).filter((store) => traces(store).length > 0)).toEqual([]);
    expect(traces([...phone.stored])).toEqual([]);
  });

  test("is closed when a bundle over it has changed the home, and the tabs and the mesh follow", async () => {
    const phone = await openTabs();
    const traces = tracesOf(phone);
    await walk(phone, taps);
    await phone.open("family");
    await walk(phone, ["爸妈家"]);
    await phone.back();
    await phone.pass(500);
    // The switch itself may still name the old home, so only the history after this mark is
    // searched.
    const left = phone.history.length;
    await phone.pass(120_000);

    expect([phone.front, phone.route.name]).toEqual(["main", "TabPage"]);
    // The home is read again here, after the switch, so the last mesh call has to carry the new
    // id.
    expect(phone.calls("Qvmesh.createMeshNetWithOrderID").at(-1)).toEqual([phone.home.id]);
    expect(traces([phone.history.slice(left), contentsOf("main"), [...phone.stored]])).toEqual([]);
  });
});
