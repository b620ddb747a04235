/*
 * Takes a simulated iPhone from adding a lamp to saving its name.
 */
import { TextInput } from "react-native";
import { startPhone } from "../../../simulator/driver";
import { singleLamp } from "../../../simulator/home/products/singleLamp";

test("on an iPhone no limit cuts the pinyin of a name off, and at most 20 of its units are saved, in whole characters", async () => {
  const phone = await startPhone({ platform: "ios" });
  phone.world.unpack(singleLamp);
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap("筒灯");
  await phone.pass(5000);
  await phone.tap("去设置");
  expect(phone.view.findByType(TextInput).props.maxLength).toBeUndefined();
  // Makes 6 × 3 + 1 = 19 UTF-16 units. The emoji takes two, so it would end at 21: it is dropped
  // whole, and 号 after it.
  const name = "阅读灯".repeat(6) + "二";
  await phone.type("请输入设备名称", `${name}💡号`);
  await phone.tap("确定");
  expect(phone.requests("PUT /v1/devices/update/extras/:iotId")[0]?.body.nickName).toBe(name);
});
