/*
 * Takes the editor of a key's own scene through a simulated phone, home and mesh, from picking
 * lamps to pressing the key. `draft` brings each page test to the same point: a new scene for
 * "SceneKey_2" with two lamps chosen and nothing saved. The tests then bind or save, and check
 * toasts, routes and the calls that reached host and cloud. The last table needs no phone and
 * feeds `compareActions` plain maps.
 */
import { act } from "@testing-library/react-native";
import { TRANSPORTS, startAtSwitch } from "../../../../../simulator/switchDriver";
import { compareActions } from "./diff";

const INFO = "GET /v2/device/scenes/info/:sceneId";
const UPDATE = "POST /v6/scenes/update";

async function draft(name: string) {
  const started = await startAtSwitch(name, TRANSPORTS.mesh);
  const { phone, tap } = started;
  await phone.navigate("DeviceCreateScene", { identifier: "SceneKey_2" });
  await phone.type("请输入场景名称", "看书");
  await tap("场景图标", "阅读", "添加设备");
  await phone.nth(0).tap("书房");
  await tap("书桌灯", "书房吊灯", "确认");
  return started;
}

// `joins` is the number of group calls expected, counted per element and not per lamp. The
// unreachable lamp must not add any by a second try.
test.each([
  ["进门情景面板", 0],
  ["客厅旋钮", 3],
])("%s: a lamp out of range is left out, and the key sets the other", async (name, joins) => {
  const { phone, keys, tap, valueOf } = await draft(name);
  act(() => void (phone.home.device("书桌灯").inRange = false));
  await tap("绑定");
  expect([phone.toasts, phone.route.name]).toEqual([["更新成功,1个设备下发失败"], "DeviceDetailPage"]);
  expect(phone.calls("Qvmesh.groupAddDevice")).toHaveLength(joins);
  expect(phone.home.scenes[0]!.devices.map(({ nickName }) => nickName)).toEqual(["书房吊灯"]);
  act(() => keys.press(2));
  expect([valueOf("书房吊灯"), valueOf("书房吊灯", "BrightValue"), valueOf("书桌灯")]).toEqual([1, 500, 0]);
});

test("a new scene that can't be read stops the save, and the next save makes no second one", async () => {
  const { phone, tap } = await draft("进门情景面板");
  phone.answer(INFO, { code: 400 });
  await tap("绑定");
  expect([phone.toasts, phone.calls("Qvmesh.setRulesToSceneSwitch")]).toEqual([["更新失败"], []]);
  await tap("保存");
  // The count covers both taps, so the second one has to go on with the scene that the first had
  // already created.
  expect([phone.toasts.at(-1), phone.requests("POST /v2/scenes/switch/save").length]).toEqual(["更新成功", 1]);
});

test("an existing scene is saved only once it has loaded, and only what has changed goes over the mesh", async () => {
  const { phone, tap } = await draft("进门情景面板");
  await tap("绑定");
  phone.answer(INFO, { code: 400 });
  await phone.navigate("DeviceCreateScene", {
    identifier: "SceneKey_2",
    isEdit: true,
    sceneId: phone.home.scenes[0]!.id,
  });
  await phone.pass(1000);
  expect([phone.sees("加载失败"), phone.sees("保存")]).toEqual([true, false]);
  await tap("加载失败 重新加载");

  phone.answer("GET /v3/scenes/device", { code: 400 });
  await tap("继续添加", "确认");
  expect(phone.route.name).toBe("SceneChooseDevice");
  await phone.back();
  await tap("删除书桌灯", "保存");
  // Counted over the whole test: the two writes come from the first binding, one per lamp. The
  // later save adds just the clearing of the removed lamp, as the other's values are unchanged.
  expect([phone.calls("Qvmesh.setSceneToDevice").length, phone.calls("Qvmesh.deleteSceneWithDevice").length]).toEqual([
    2, 1,
  ]);
});

test("a light mode beyond the lamp's whites stays on the scale", async () => {
  const { phone, tap } = await draft("进门情景面板");
  const dataSpecsList = [{ name: "烛光", ColorTemperature: 2000, BrightValue: 80 }];
  const result = { abilityTsl: { properties: [{ identifier: "Lighting", dataSpecsList }] } };
  phone.answer("GET /v3/scenes/device/thing/tsl", { code: 200, result });
  await tap("删除书桌灯", "动作", "烛光", "确认", "绑定");
  // On/off, brightness, colour temperature: the mode's 80 becomes 800, and its 2000 ends at 0, the
  // bottom of the scale. The arrays must match in length too, so the deleted lamp may leave no
  // action behind.
  expect(phone.requests(UPDATE)[0]!.body.actions).toMatchObject(
    [1, 800, 0].map((propertyValue) => ({ params: { propertyValue } })),
  );
  // once for each row, and once for the sheet
  expect(phone.requests("GET /v3/scenes/device/thing/tsl")).toHaveLength(3);
});

// Columns: before, after, elements written, elements cleared. The number 1 and the text "1" count
// as different, and the written elements come out sorted. An element that loses one of several
// properties is written again (fifth row), whereas one that loses all is cleared (fourth row).
test.each([
  [{ A: 1 }, { A: 1 }, [], []],
  [{ A: 1 }, { A: "1" }, ["A"], []],
  [{}, { B_3: 0, B_2: 1 }, ["B_2", "B_3"], []],
  [{ B_1: 1, B_2: 1 }, { B_2: 0 }, ["B_2"], ["B_1"]],
  [{ A: 1, B: 2 }, { A: 1 }, ["A"], []],
  [{}, { A: 1, A_1: 1, A_0: 1 }, ["A"], []],
])("from %j to %j writes %j and clears %j", (before, after, written, cleared) => {
  const { addArr, deleteArr } = compareActions(before, after);
  // Compares element ids alone; the properties that go with them are not checked here.
  expect([addArr, deleteArr].map((groups) => groups.map(({ elementId }) => elementId))).toEqual([written, cleared]);
});
