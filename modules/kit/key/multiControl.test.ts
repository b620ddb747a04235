/*
 * Drives the linking of wall keys from the screen down, against a simulated phone, home, mesh and
 * cloud. Most tests open the bathroom key's page through `openLinks`, tap marks and the confirm
 * button through `save`, then compare toasts, recorded calls and the state of the simulated
 * devices. The first group runs twice: with a mesh link the phone's own steps are expected beside
 * the cloud requests, without one the requests alone.
 */
import { startPhone } from "../../../simulator/driver";
import { keysOf } from "../../../simulator/home/MeshGroups";

const OF_KEY = ":iotId/iotId/:elementId/elementId";
const LIST = `GET /v1/devices/multiControlAssociation/list/${OF_KEY}`;
const SAVE = `POST /v1/devices/multiControlAssociation/${OF_KEY}`;
const DELETE = `POST /v1/devices/multiControlAssociation/delete/${OF_KEY}`;
const [JOIN, LEAVE] = ["Qvmesh.groupAddElement", "Qvmesh.groupDeleteDevice"] as const;

/** The page of the bathroom's key, which is linked with `partners` already. */
async function openLinks({ isLinked = false, partners = [] as string[] } = {}) {
  const phone = await startPhone();
  const all = phone.home.devices.flatMap(keysOf);
  const key = (name: string) => all.find(({ device, elementId }) => device.element(elementId).name === name)!;
  const own = key("卫生间开关");
  phone.world.keyBindings.link([own, ...partners.map(key)]);
  // With a mesh link the key is offline for the cloud, so a linked case passes only if the phone
  // does the work itself.
  own.device.setOnline(!isLinked);
  await phone.open("ZeroFire", { iotId: own.device.iotId });
  await phone.pass(1000);
  await phone.tap("多控关联");
  const save = async (...marks: string[]) => {
    // A tap turns a mark over, and marks outlive a refused save: `save()` without names confirms
    // again what is still marked.
    for (const target of [...marks, "确认"]) await phone.tap(target);
  };
  /** The keys that are on after one has been pressed. */
  const press = (name: string) => {
    // One report stands for a finger on the wall; whichever other keys then read 1 were switched
    // by the link.
    key(name).device.report({ [key(name).elementId]: 1 });
    const on = all.filter(({ device, elementId }) => device.properties.get(elementId) === 1);
    return on.map(({ device, elementId }) => device.element(elementId).name).sort();
  };
  return { phone, save, press };
}

describe.each([true, false])("linked: %s", (isLinked) => {
  // Columns: partners before, marks tapped, calls in order, partners after. Marking a partner
  // removes it, marking another key adds it. A first partner takes two joins, one more takes a
  // single join.
  test.each([
    ["a first partner", [], ["玄关灯"], [JOIN, JOIN, SAVE], ["玄关灯"]],
    ["one more", ["排气扇"], ["玄关灯"], [JOIN, SAVE], ["排气扇", "玄关灯"]],
    ["the last one gone", ["排气扇"], ["排气扇"], [LEAVE, LEAVE, DELETE], []],
    ["one for another", ["排气扇"], ["排气扇", "玄关灯"], [JOIN, LEAVE, DELETE, JOIN, SAVE], ["玄关灯"]],
  ])("%s", async (_, partners, marks, steps, after) => {
    const { phone, save, press } = await openLinks({ isLinked, partners });
    await save(...marks);
    const inCloud = steps.filter((step) => step.startsWith("POST"));
    expect(phone.sequence(JOIN, LEAVE, DELETE, SAVE)).toEqual(isLinked ? steps : inCloud);
    // `toMatchObject` also compares the length of an array, so each request must carry exactly one
    // device, with `select` true even in a removal.
    for (const { body } of [...phone.requests(DELETE), ...phone.requests(SAVE)])
      expect(body).toMatchObject({ cloudOnLine: !isLinked, devices: [{ select: true, roomName: expect.any(String) }] });
    expect([phone.toasts, phone.loading, phone.value(marks[0]!)]).toEqual([["保存多控关联成功"], undefined, false]);
    // With no partner left the bathroom key itself is pressed, and must come on alone.
    expect(press(after[0] ?? "卫生间开关")).toEqual(["卫生间开关", ...after].sort());

    // The panel must already know the new partners: with one left, the way to a lamp stays shut.
    await phone.back();
    await phone.tap("绑定智能灯");
    expect(phone.route.name).toBe(after.length > 0 ? "ZeroFireDetailPage" : "BindLampPage");
  });

  test("a key that refuses is named, and the marks stay", async () => {
    const { phone, save } = await openLinks({ isLinked });
    phone.world.meshGroups.refusals.set(phone.home.device("玄关开关"), "设备忙");
    await save("玄关灯");
    expect([phone.toasts, phone.value("玄关灯")]).toEqual([[isLinked ? "玄关灯设备忙" : "玄关开关设备忙"], true]);
    phone.world.meshGroups.refusals.clear();
    // The second try succeeds with the marks that stayed, and the group address fetched for the
    // first try is used again: one request in all.
    await save();
    expect([phone.toasts.at(-1), phone.requests("GET /v1/blemesh/multicast_address").length]).toEqual([
      "保存多控关联成功",
      1,
    ]);
  });
});

test("nothing is sent without a mark, for a fourth partner, or without an address", async () => {
  const { phone, save } = await openLinks();
  await save();
  await save("玄关灯", "客厅筒灯", "排气扇", "厨房顶灯");
  phone.answer("GET /v1/blemesh/multicast_address", { code: 400 });
  // This second tap takes the mark off again: four marks become three, which passes the limit and
  // gets as far as the failing address.
  await save("厨房顶灯");
  expect(phone.toasts).toEqual(["请先勾选设备", "最多可同时关联3个开关", "组播地址获取失败"]);
  expect(phone.requests(SAVE)).toEqual([]);
});

test("a refused removal says '操作失败' and adds nobody; a find that fails says nothing", async () => {
  const { phone, save } = await openLinks({ partners: ["排气扇"] });
  phone.answer(DELETE, { code: 400, message: "参数错误" });
  // The removal goes out before the addition, so its refusal must keep SAVE from being sent.
  await save("排气扇", "玄关灯");
  await phone.in("书架灯").tap("查找");
  await phone.in("玄关灯").tap("查找");
  expect([phone.toasts, phone.requests(SAVE)]).toEqual([["操作失败"], []]);
  expect(phone.home.device("玄关开关").properties.get("TestMode_1")).toBe(2);
});

// Here DELETE is accepted and only SAVE fails, so the key ends without partners although the toast
// reports a failure.
test("a key whose partners are gone may take a lamp, also when the rest of that save was refused", async () => {
  const { phone, save } = await openLinks({ partners: ["排气扇"] });
  phone.answer(SAVE, { code: 400 });
  await save("排气扇", "玄关灯");
  await phone.back();
  await phone.tap("绑定智能灯");
  expect([phone.toasts, phone.route.name]).toEqual([["操作失败"], "BindLampPage"]);
});

test("a save that fails without a network leaves the key's panel as it was: the mesh still switches it", async () => {
  const { phone, save } = await openLinks({ isLinked: true, partners: ["排气扇"] });
  phone.state.network = false;
  await save("玄关灯");
  await phone.back();
  await phone.tap("开关");
  expect(phone.home.device("卫生间开关").properties.get("PowerSwitch_1")).toBe(1);
});

test("a second tap saves nothing more, and the lists are right also when they fail to load again", async () => {
  const { phone, save } = await openLinks();
  const late = phone.hold(SAVE);
  await save("玄关灯");
  await save();
  // Set while SAVE is still held, so the reload after the save fails and the page must move the
  // key between its lists by itself.
  phone.answer(LIST, () => ({ code: 400 }));
  late.release();
  await phone.pass(100);
  expect(phone.requests(SAVE)).toHaveLength(1);
  expect(phone.texts.indexOf("玄关灯")).toBeLessThan(phone.texts.indexOf("未关联的开关"));
  await phone.back();
  await phone.tap("多控关联");
  // A failed load offers a retry and must not pass for an empty list.
  expect([phone.sees("重新加载"), phone.sees("暂无数据")]).toEqual([true, false]);
});

test("lists that were opened again while a save was under way show what it has saved", async () => {
  const { phone, save } = await openLinks();
  // Holding the address stops the save before anything is sent, long enough to leave the page and
  // open it anew.
  const late = phone.hold("GET /v1/blemesh/multicast_address");
  await save("玄关灯");
  await phone.back();
  await phone.tap("多控关联");
  late.release();
  await phone.pass(1000);
  expect(phone.texts.indexOf("玄关灯")).toBeLessThan(phone.texts.indexOf("未关联的开关"));
});
