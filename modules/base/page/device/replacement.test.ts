/*
 * Follows the replacement of a broken device by a new one, from the choice of a candidate to the
 * result page. The configurations of the old device are listed, confirmed in a dialog and then
 * sent to the cloud one per request, so the tests read the order and number of requests to see
 * what moved. Several tests leave the page during a run or change the choice while an answer is
 * held, because a run must keep to the devices with which it began.
 */
import { startPhone } from "../../../../simulator/driver";
import type { CloudRequest } from "../../../../simulator/cloud/area";
import { singleLamp } from "../../../../simulator/home/products/singleLamp";

const REPLACE = "POST /v1/replace/devices/replaceDevice";
const CONFIGS = "GET /v1/replace/configList";
// the cloud may send a name of digits as a number
const result = ["名称", "<b>场景</b>", 7].map((configName, i) => ({ configId: `c${i}`, configName }));

async function replace(phone: Awaited<ReturnType<typeof startPhone>>, name: string) {
  await phone.tap(name);
  await phone.tap("设备替换");
}

/** A broken lamp, and new ones in two rooms. */
async function openReplacement() {
  const phone = await startPhone({
    home: (home) => {
      home.add(singleLamp, { name: "坏灯", room: "客厅" });
      home.add(singleLamp, { name: "新灯", room: "书房" });
    },
  });
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  await replace(phone, "坏灯");
  // One entry per request, for example [["c0"], ["c1"]] after two.
  const sent = () => phone.requests(REPLACE).map(({ body }) => body.configIds);
  return { phone, old: phone.home.device("坏灯"), sent };
}

test("without a chosen device, or without a configuration to move, nothing begins", async () => {
  const { phone } = await openReplacement();
  await phone.tap("替换");
  expect(phone.toasts).toContain("请先选择用于替换的设备");
  await phone.tap("新灯");
  // The list of configurations is empty, so there is nothing to confirm and no dialog may open.
  phone.answer(CONFIGS, { code: 200, message: "", result: [] });
  await phone.tap("替换");
  expect(phone.toasts).toContain("未获取到配置项，请稍后重试");
  expect(phone.dialog).toBeUndefined();
});

test("what is learned of one candidate isn't offered for another that was chosen meanwhile", async () => {
  const { phone } = await openReplacement();
  await phone.tap("新灯");
  // The list asked for on behalf of the first candidate arrives after another has been chosen, and
  // must not open a dialog.
  const late = phone.hold(CONFIGS);
  await phone.tap("替换");
  await phone.tap("客厅灯");
  late.release();
  await phone.pass(100);
  expect(phone.dialog).toBeUndefined();
  await phone.tap("替换");
  expect(phone.dialog?.title).toBe("确认用新设备替换");
});

test("a candidate shows itself on demand", async () => {
  const { phone } = await openReplacement();
  await phone.in("新灯").tap("查找");
  // The search command has reached the simulated device as a property value.
  expect(phone.home.device("新灯").properties.get("TestMode")).toBe(2);
  expect(phone.toasts).toContain("下发成功");
});

test("a candidate of which the cloud doesn't say how it shows itself gets no command", async () => {
  const phone = await startPhone();
  // The search property has a value but no name, so no command can be built from it.
  const device = { iotId: "1", nickName: "怪灯", searchProperty: { value: 2 } };
  const rooms = [{ roomName: "客厅", roomId: 1, roomDeviceVos: [device] }];
  phone.answer("GET /v1/replace/devices", { code: 200, message: "", result: rooms });
  await phone.open("mine", { firstPage: "DeviceReplace", iotId: "0", globalProductId: 1 });
  await phone.in("怪灯").tap("查找");
  expect([phone.toasts, phone.requests("PUT /v1/dc/setDeviceProperty/:iotId")]).toEqual([["查找失败"], []]);
});

test("configurations move one by one; what has failed can be tried again, what has moved is never sent twice", async () => {
  const { phone, old, sent } = await openReplacement();
  const target = phone.home.device("新灯");
  // Read at each request, so emptying it later lets the same configuration pass.
  let refused = "c1";
  phone.answer(CONFIGS, { code: 200, message: "", result });
  phone.answer(REPLACE, ({ body }: CloudRequest) =>
    body.configIds[0] === refused ? { code: 9201, message: "设备离线" } : { code: 200, message: "" },
  );
  await phone.tap("新灯");
  await phone.tap("替换");
  // The message is built as markup: a name with tags must appear as text, and the number 7 must
  // not break the escaping.
  expect(phone.dialog?.message).toBe(
    "新设备将替换原设备的所有配置:<div>1.名称;</div><div>2.&lt;b&gt;场景&lt;/b&gt;;</div><div>3.7;</div>",
  );
  await phone.press("确认");
  await phone.pass(100);
  expect(phone.requests(REPLACE)[0]?.body).toEqual({
    sourceIotId: old.iotId,
    targetIotId: target.iotId,
    configIds: ["c0"],
  });
  // The refusal of c1 doesn't stop the run; c2 is still sent.
  expect(sent()).toEqual([["c0"], ["c1"], ["c2"]]);
  expect(phone.sees("配置失败!")).toBe(true);
  expect(phone.sees("失败原因: 设备离线")).toBe(true);
  expect(phone.loading).toBeUndefined();

  // The first retry is still refused, the second is let through.
  await phone.tap("重试");
  expect(phone.sees("配置失败!")).toBe(true);
  refused = "";
  await phone.tap("一键重试");
  await phone.pass(100);
  // The first run made three requests, so slice(3) leaves the retries: c1 twice, and neither c0
  // nor c2 again.
  expect(sent().slice(3)).toEqual([["c1"], ["c1"]]);
  expect(phone.sees("替换成功!")).toBe(true);
  expect(phone.sees("一键重试")).toBe(false);
});

test("a run goes on without its page, for the devices with which it began", async () => {
  const { phone, old } = await openReplacement();
  const { iotId } = phone.home.device("客厅灯");
  phone.answer(CONFIGS, { code: 200, message: "", result });
  phone.answer(REPLACE, () => ({ code: 200, message: "" }));
  // The run stands still at its first request while the user goes back and picks another source.
  const cloud = phone.hold(REPLACE);
  await phone.tap("新灯");
  await phone.tap("替换");
  await phone.press("确认");
  await phone.back();
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  await replace(phone, "客厅灯");
  await phone.tap("新灯");
  cloud.release();
  await phone.pass(100);
  const sources = () => phone.requests(REPLACE).map(({ body }) => body.sourceIotId);
  // All three requests name the old lamp, not the one that is now on the page.
  expect(sources()).toEqual([old.iotId, old.iotId, old.iotId]);
  expect(phone.loading).toBeUndefined();

  phone.answer(CONFIGS, { code: 200, message: "", result });
  await phone.tap("替换");
  await phone.press("确认");
  await phone.pass(100);
  // A new run then takes the new source for all of its requests.
  expect(sources().slice(3)).toEqual([iotId, iotId, iotId]);
});

test("a push to the result page carries out nothing that the user has refused", async () => {
  const { phone, sent } = await openReplacement();
  phone.answer(CONFIGS, { code: 200, message: "", result });
  await phone.tap("新灯");
  await phone.tap("替换");
  await phone.press("取消");
  // The page is opened directly, after the dialog was refused. The refused list must neither be
  // sent nor be shown.
  await phone.open("mine", { firstPage: "DeviceReplaceResult" });
  await phone.pass(1000);
  expect([sent(), phone.sees("设备替换中"), phone.sees("<b>场景</b>")]).toEqual([[], false, false]);
});

test("a replacement that is left and begun again is followed to its end", async () => {
  const { phone, sent } = await openReplacement();
  phone.answer(CONFIGS, () => ({ code: 200, message: "", result }));
  // Only c0 is refused, so the failure happens before the page is left and has to be remembered.
  phone.answer(REPLACE, ({ body }: CloudRequest) => ({ code: body.configIds[0] === "c0" ? 9201 : 200, message: "忙" }));
  const begin = async () => {
    await phone.tap("新灯");
    await phone.tap("替换");
    await phone.press("确认");
  };
  const first = phone.hold(REPLACE);
  await begin();
  // Set before the first answer is released, so that the run stops again at c1.
  const others = phone.hold(REPLACE);
  first.release();
  await phone.back();
  await phone.open("mine", { firstPage: "MineDevicesPage" });
  await replace(phone, "坏灯");
  // The same replacement is confirmed a second time while the first run still waits.
  await begin();
  expect(phone.sees("设备替换中")).toBe(true);
  others.release();
  await phone.pass(100);
  expect([phone.sees("配置失败!"), phone.sees("失败原因: 忙")]).toEqual([true, true]);
  // Three requests, not six: the second start joined the run that was under way.
  expect(sent()).toEqual([["c0"], ["c1"], ["c2"]]);
});
