/*
 * Breaks a lamp's page on purpose and checks each way out of the error page: trying again, going
 * back, and going back twice in a row.
 */
import { startPhone } from "../../../simulator/driver";

test("a page that can't be drawn leaves its bundle alone: the user tries again, or goes back", async () => {
  const logged = jest.spyOn(console, "error").mockImplementation();
  const phone = await startPhone();
  const purpose = { elementId: "PowerSwitch", status: "ONLINE", purposeName: { no: "text" }, properties: {} };
  // `purposeName` is an object where a text belongs, and React throws when it has to draw one.
  const breakNext = () => phone.answer("GET /v3/devices/:iotId/purpose", { code: 200, message: "", result: purpose });
  const { iotId } = phone.home.device("客厅灯");
  await phone.open("main");

  breakNext();
  await phone.open("SingleLamp", { iotId });
  expect(phone.sees("页面出错了")).toBe(true);
  expect(logged.mock.calls.join()).toContain("ErrorUtils");
  await phone.tap("重试");
  expect(phone.sees("客厅灯")).toBe(true);

  await phone.back();
  breakNext();
  await phone.open("SingleLamp", { iotId });
  await phone.tap("返回");
  expect(phone.front).toBe("main");

  // while the host is still closing the bundle, a second request would close the one below
  breakNext();
  await phone.open("SingleLamp", { iotId });
  const close = jest.fn();
  phone.hostAnswers("RTNQVBundleManager.closeBundle", close);
  await phone.tap("返回");
  await phone.tap("返回");
  expect(close).toHaveBeenCalledTimes(1);
});
