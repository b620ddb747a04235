/*
 * Plays the recommended scenes through on a simulated phone, from opening an idea by its flag to
 * the saved scene and, once, to the lamp it switches on. The tests cover the default ticks,
 * refused requests, a home without the devices, and repeated taps.
 */
import { startPhone } from "../../../simulator/driver";
import { motionSensor } from "../../../simulator/home/products/sensors";
import { savesOf, startInApp } from "../../../simulator/sceneDriver";

const SAVE = "添加到我的场景";

async function openIdea(flag: number, homeName = "我的家") {
  const phone = await startInApp();
  const familyId = phone.world.homes.find(({ name }) => name === homeName)!.id;
  // Opening is left to the test, so that it can first prepare an answer of the cloud.
  return { phone, open: () => phone.open("Scene", { firstPage: "SceneRecommendEditPage", flag, familyId }) };
}

test("coming home: the user ticks what the door switches on, and it does", async () => {
  const { phone, open } = await openIdea(1);
  await open();
  // Nothing is ticked yet for this idea, so this tap only brings the toast and sends no request.
  await phone.tap(SAVE);
  await phone.tap("主卧吊灯");
  phone.answer("POST /v2/scenes/new/save", { code: 403, message: "不行" });
  await phone.tap(SAVE);
  expect([phone.toasts, phone.front]).toEqual([["请至少选择一个设备"], "Scene"]);
  await phone.pass(1000);
  await phone.tap(SAVE);
  const ticked = [{ deviceState: true }];
  // The refused attempt is the first save, at index 0, so the successful one is at 1.
  expect(savesOf(phone, "save")[1]).toMatchObject({ flag: 1, mode: 3, conditions: ticked, actions: ticked });
  expect(phone.front).not.toBe("Scene");
  phone.home.device("入户门").report({ DoorStatus: 1 });
  await phone.pass(200);
  expect(phone.home.device("主卧吊灯").properties.get("PowerSwitch")).toBe(1);
});

test("leaving: run by hand, with everything ticked", async () => {
  const { phone, open } = await openIdea(2, "爸妈家");
  await open();
  expect(phone.texts).toEqual(expect.arrayContaining(["手动执行", "汀岚会帮我关闭"]));
  await phone.tap(SAVE);
  expect(savesOf(phone, "save")).toMatchObject([
    { conditions: [], actions: [{ params: { purposeName: "爸妈客厅灯" } }] },
  ]);
});

test("of a track light only the loops that have a light are proposed", async () => {
  const { phone, open } = await openIdea(2);
  await open();
  expect([phone.sees("回路1"), phone.sees("回路5")]).toEqual([true, false]);
});

test("only a home that really lacks the devices is told so", async () => {
  const { phone, open } = await openIdea(4, "爸妈家");
  phone.answer("GET /v4/scenes/recommend/details", { code: 403 });
  await open();
  // A failed load must not look like a home without devices.
  expect(phone.sees("去添加")).toBe(false);
  await phone.tap("加载失败 重新加载");
  expect(phone.sees("您还没有人体传感器/智能开关/智能灯")).toBe(true);
  await phone.tap("去添加");
  expect(phone.front).toBe("SmartConfig");
  phone.world.homes.find(({ name }) => name === "爸妈家")!.add(motionSensor, { name: "走廊感应" });
  // Coming back loads the idea again, as the hint was showing, and the new sensor makes it go.
  await phone.back();
  expect(phone.sees("您还没有人体传感器/智能开关/智能灯")).toBe(false);
});

test("a second tap while the bundle is still closing saves no second scene", async () => {
  // the host leaves its only bundle open
  const phone = await startPhone();
  await phone.open("Scene", { firstPage: "SceneRecommendEditPage", flag: 2, familyId: phone.home.id });
  // The page is still there for the second tap, and `isSaved` stops it.
  for (let i = 0; i < 2; i++) await phone.tap(SAVE);
  expect(savesOf(phone, "save")).toHaveLength(1);
});
