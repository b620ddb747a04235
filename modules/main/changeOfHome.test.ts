/*
 * Walks through the app on a simulated phone and checks that a change of home reaches the tabs:
 * their cards, the user's rights and the mesh. Each test starts a phone of its own through
 * `openTabs`, then changes the home by taps or from outside and looks at what the tabs show. The
 * number of 添加 buttons stands for the rights: none in 小周的工作室, one in the user's own home.
 */
import { startPhone } from "../../simulator/driver";

type Phone = Awaited<ReturnType<typeof startPhone>>;

const DOWN = { code: 400, message: "" };

async function openTabs(...taps: string[]) {
  const phone = await startPhone();
  await phone.open("main");
  await walk(phone, ...taps);
  return phone;
}

/**
 * One tap at a time, because a target may appear only after the tap before it.
 */
async function walk(phone: Phone, ...taps: string[]) {
  for (const target of taps) await phone.tap(target);
}

/**
 * The mesh asked for last: the first argument of the latest call, undefined if there was none.
 */
const meshOf = (phone: Phone) => phone.calls("Qvmesh.createMeshNetWithOrderID").at(-1)?.[0];

// The request is made to fail only after the card was seen and before the new home is chosen, so
// that the failure hits the reload and not the first load.
test.each([
  [["家庭"], "GET /v1/home", "客厅灯"],
  [["设备"], "GET /v3/home/rooms", "客厅灯"],
  [["场景", "自定义"], "GET /v1/scenes/list/manual", "海边日落"],
])("the tab %j doesn't keep the last home's cards when %s fails", async (way, request, card) => {
  const phone = await openTabs(...way);
  expect(phone.sees(card)).toBe(true);
  await walk(phone, "家庭", "我的家");
  phone.answer(request, () => DOWN);
  await phone.tap("新房");
  await phone.back();
  await walk(phone, ...way);
  expect([phone.sees(card), phone.sees("加载失败")]).toEqual([false, true]);
});

// The switch request stays unanswered until the user is back on the tabs, so they can't rely on
// being opened after it.
test("the tabs follow a switch that ends after the user has come back to them", async () => {
  const phone = await openTabs("我的家");
  const cloud = phone.hold("POST /v1/families/:familyId/switch");
  await phone.tap("爸妈家");
  await phone.back();
  cloud.release();
  await phone.pass(500);
  expect([phone.seesExactly("爸妈家"), phone.sees("爸妈客厅灯"), meshOf(phone)]).toEqual([true, true, phone.home.id]);
});

// Both homes are tapped while the answer about the user is held back, so the two changes overlap.
test("of two homes chosen in quick succession the second counts", async () => {
  const phone = await openTabs("我的");
  await phone.open("family");
  const cloud = phone.hold("GET /v2/user_extras");
  await walk(phone, "爸妈家", "小周的工作室");
  cloud.release();
  await phone.back();
  await phone.tap("设备");
  expect([phone.sees("工作室射灯"), phone.count("添加"), meshOf(phone)]).toEqual([true, 0, phone.home.id]);
});

test("who leaves the present home has the rights and the mesh of the next, also without the Home tab", async () => {
  const phone = await openTabs("我的家", "小周的工作室");
  await phone.back();
  await walk(phone, "我的", "家庭管理", "小周的工作室", "退出家庭", "确认");
  await phone.back();
  await phone.tap("设备");
  expect([phone.count("添加"), meshOf(phone)]).toEqual([1, phone.home.id]);
});

test.each([
  ["设备", []],
  ["场景", []],
  ["我的", ["设备"]],
])(
  "who was taken out of a home, and wakes the phone on %s, then %j, has the rights and the mesh of his own",
  async (tab, next) => {
    // The home is removed while the app is in the background; `phone.home` is read again at the
    // end and then means the home that follows.
    const phone = await openTabs("我的家", "小周的工作室");
    await phone.back();
    await phone.tap(tab);
    phone.background();
    phone.world.removeHome(phone.home);
    phone.foreground();
    await phone.pass(1000);
    await walk(phone, ...next);
    expect([phone.count("添加"), meshOf(phone)]).toEqual([1, phone.home.id]);
  },
);

test("a lamp group that was begun in the last home ends with it", async () => {
  const phone = await openTabs("添加", "创建设备组");
  await phone.open("family");
  await phone.tap("爸妈家");
  await phone.back();
  expect([phone.route.name, phone.sees("爸妈客厅灯")]).toEqual(["TabPage", true]);
});
