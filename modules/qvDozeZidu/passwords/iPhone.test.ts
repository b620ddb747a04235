/*
 * Checks that on iOS the body of a text message follows `&`, and that a nickname with a space, `&`
 * and `#` arrives whole.
 */
import { startAtLock, tapAll, WOKEN } from "../../../simulator/lockDriver";

test("on an iPhone the text message has its own address, and holds the whole text", async () => {
  const { phone, lock } = await startAtLock({ platform: "ios", before: ({ device }) => (device.nickName = "A&B #1") });
  // an import would load the program before the phone is an iPhone
  const { simulated } = require("../../base/phone/index.web") as typeof import("../../base/phone/index.web");
  await tapAll(phone, "分享密码", "一次性密码", "添加", "点击生成");
  await phone.pass(WOKEN);
  await tapAll(phone, "分享", "短信");
  // The class excludes those three characters, so a text that isn't encoded fails to match and
  // leaves the body empty.
  const [, body = ""] = /^sms:&body=([^&# ]+)$/.exec(simulated.opened.at(-1) ?? "") ?? [];
  expect(decodeURIComponent(body)).toContain(
    `A&B #1设备的一次性类型密码，密码是${lock.keys.oneTime.at(-1)!.secret}，请下载`,
  );
});
