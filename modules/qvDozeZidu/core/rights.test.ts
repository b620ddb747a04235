import { act, fireEvent } from "@testing-library/react-native";
import { PASSWORDS } from "../../../simulator/home/lock/furnishLocks";
import { LINKED, startAtLock, type TestPhone, WOKEN } from "../../../simulator/lockDriver";
import { qvDozeZidu } from "..";

// Nobody gets to the lock who doesn't belong, whichever way he comes.

test("who has a lock only shared to him can't put it on his own Wi-Fi", async () => {
  const { phone } = await startAtLock({ name: "邻居家门锁", before: ({ device }) => (device.online = false) });
  expect([phone.sees("蓝牙直连"), phone.sees("去连接")]).toEqual([true, false]);
});

/** Presses all that the front page shows, but for the way out. Answers the texts that have stood on it. */
async function pressAll(phone: TestPhone): Promise<string[]> {
  const texts = phone.texts;
  const controls = () => phone.view.findAll(({ type, props }) => typeof type === "string" && props.accessibilityRole);
  for (const control of controls())
    if (controls().includes(control) && control.props.accessibilityLabel !== "返回") {
      fireEvent.press(control);
      await phone.pass(50);
      if (phone.dialog) await phone.press(phone.dialog.buttons[0]!.text);
      texts.push(...phone.texts);
    }
  return texts;
}

/** What the phone has told a lock since, by either road. */
const toldSince = (phone: TestPhone, start: number) =>
  phone.history.slice(start).flatMap(({ operation, args: [, service, message] }) => {
    if (operation === "Qvaliiot.invokeService") return [String(service)];
    if (operation === "Qvaliiot.setProperties") return Object.keys(service as object);
    return operation === "Qvbluetooth.sendMessageWithMac" ? Object.keys(message as object) : [];
  });

/** For the camera, which everybody may use. */
const FOR_ALL = ["WakeUp", "StreamVideoQuality"];

test.each([
  ["a visitor", "工作室门锁", FOR_ALL],
  ["somebody to whom it is only shared", "邻居家门锁", [...FOR_ALL, "SetTempPassword"]],
])("no inner page that a push names lets %s command the lock, or shows its passwords", async (_who, name, allowed) => {
  const { phone, lock } = await startAtLock({ name });
  const { iotId } = lock.device;
  const [user] = lock.records.users;
  const findings: unknown[] = [];
  const { DozeZiduDetailPage: _home, ...inner } = qvDozeZidu.definition.pages;
  const depth = phone.screens.length;
  for (const targetPage of Object.keys(inner)) {
    const start = phone.history.length;
    await phone.open("qvDozeZidu", { targetPage, iotId, userId: user!.id, CmdValue: "Volume" });
    await phone.pass(LINKED);
    const texts = await pressAll(phone);
    await phone.pass(WOKEN);
    const told = toldSince(phone, start).filter((command) => !allowed.includes(command));
    const secrets = Object.values(PASSWORDS).filter((secret) => texts.includes(secret));
    if (told.length + secrets.length > 0) findings.push([targetPage, ...told, ...secrets]);
    if (phone.screens.length > depth) act(() => phone.bundles.closeBundle());
  }
  expect(findings).toEqual([]);
});
