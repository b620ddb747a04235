/*
 * Checks the simulated catalogue against the app: numbers are unique, a batch takes one of each
 * product it can add, and each product can also be added by hand, named and opened. The last test
 * runs once per product and follows the pages that its `netType` calls for.
 */
import { startPhone } from "../../simulator/driver";
import { catalogue } from "../../simulator/home/catalogue";

const products = Object.values(catalogue).flatMap((kinds) =>
  Object.entries(kinds).flatMap(([kind, ofKind]) => ofKind.map((product) => ({ kind, product, name: product.name }))),
);

test.each(["productKey", "globalProductId"] as const)("each product has a %s of its own", (number) => {
  const numbers = products.map(({ product }) => product[number]);
  // A number used twice makes the list longer than its set, and the difference names it.
  expect(numbers).toEqual([...new Set(numbers)]);
});

test("one of each product that a batch can take is added in one go", async () => {
  const phone = await startPhone();
  const newcomers = products
    .filter(({ product }) => ["mesh", "wifi"].includes(product.netType))
    .map(({ product }) => phone.world.unpack(product));
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap("一键添加");
  await phone.type("请输入WiFi密码", "home2026");
  await phone.tap("下一步");
  for (const _ of newcomers) await phone.pass(6000);
  expect([phone.sees("添加成功!"), phone.sees("添加失败"), phone.toasts]).toEqual([true, false, []]);
  // Filtering instead of counting shows in a failure which devices are missing.
  expect(newcomers.filter(({ device }) => !phone.home.devices.includes(device))).toEqual([]);
});

test.each(products)("$name is added from the catalogue, and its card opens its panel", async ({ kind, product }) => {
  const phone = await startPhone();
  await phone.open("main");
  await phone.tap("设备");
  await phone.open("SmartConfig");
  await phone.tap("手动添加");
  await phone.nth(-1).tap(kind);
  await phone.tap(product.name);

  const newcomer = phone.world.unpack(product);
  // A lock is found by its code, so it has to get the one that the app has just obtained before
  // the search begins.
  if (product.netType === "lock") {
    newcomer.code = phone.world.verificationCode;
    await phone.pass(1100);
  } else await phone.tap("已确认上述操作");
  await phone.tap("下一步");
  if (product.netType !== "mesh") {
    await phone.type("请输入WiFi密码", "home2026");
    await phone.tap("下一步");
  }
  if (product.netType === "cloud") {
    await phone.tap("下一步");
    await phone.pass(3000);
    // Here the device comes in by the code it is shown, which must wait until that page is open.
    phone.iotPlatform.showQrCode(newcomer);
  }
  await phone.pass(10_000);
  await phone.tap("去设置");
  await phone.pass(1000);
  await phone.type("请输入设备名称", "新来的");
  await phone.tap("书房");
  await phone.tap("确定");
  await phone.pass(1000);
  expect([phone.front, phone.toasts]).toEqual(["main", ["更新成功"]]);

  await phone.tap("书房");
  await phone.nth(0).tap("新来的详情");
  await phone.pass(6000);
  // Still the one toast from saving: opening the panel must add none.
  expect([phone.front, phone.toasts]).toEqual([product.bundle, ["更新成功"]]);
  expect(phone.texts.filter((text) => /加载中|失败|出错|undefined|NaN/.test(text))).toEqual([]);
});
