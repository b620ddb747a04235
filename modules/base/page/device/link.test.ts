import { startPhone } from "../../../../simulator/driver";
import { linkReport } from "../../../../simulator/phone/events";
import { strings } from "../../resource/strings";

type Phone = Awaited<ReturnType<typeof startPhone>>;

/** The panel of a lamp that has lost its gateway: only the phone's own link reaches it. */
async function openLamp(prepare: (phone: Phone) => void = () => {}) {
  const phone = await startPhone({ home: (home) => void (home.device("客厅灯").online = false) });
  prepare(phone);
  await phone.open("main");
  await phone.open("SingleLamp", { iotId: phone.home.device("客厅灯").iotId });
  return phone;
}

const { location, ble } = strings.permissionAlert;
test.each([
  ["the location service", { location: false }, location],
  ["Bluetooth", { bluetooth: false }, ble],
])(
  "without %s there is no link: an alert leads to the settings, the banner to another try",
  async (_, off, message) => {
    const phone = await openLamp(({ state }) => void Object.assign(state, off));
    expect(phone.dialog).toMatchObject({ title: "系统提示", message });
    expect(phone.sees("设备连接失败，")).toBe(true);
    expect(phone.calls("Qvmesh.connectMeshDevice")).toEqual([]);

    await phone.press("开启");
    await phone.press("打开"); // in the system's settings
    await phone.tap("去重试");
    expect(phone.sees("设备连接中...")).toBe(true);
    await phone.pass(1000);
    expect(phone.sees("设备连接")).toBe(false);
  },
);

test("a link of which nothing is heard has failed after 30 seconds, and counts when it comes late", async () => {
  const phone = await openLamp((it) => it.hostAnswers("Qvmesh.connectMeshDevice", () => undefined));
  await phone.pass(29_000);
  expect(phone.sees("设备连接中...")).toBe(true);
  await phone.pass(1000);
  expect(phone.sees("设备连接失败，")).toBe(true);
  phone.raise(linkReport("connected"));
  await phone.pass(0);
  expect(phone.sees("设备连接")).toBe(false);
});

test.each([
  [403, ["当前已没有权限"], "main", false],
  [1004, ["网络不给力"], "SingleLamp", true],
  [500, ["系统罢工啦，请稍后再试"], "SingleLamp", false],
])("a panel that the cloud answers with %d", async (code, toasts, front, isWithoutNetwork) => {
  const phone = await openLamp((it) => it.answer("GET /v3/devices/:iotId/purpose", { code, message: "" }));
  expect([phone.toasts, phone.front, phone.sees("无网络")]).toEqual([toasts, front, isWithoutNetwork]);
});

test("a panel opened without a network can be loaded again", async () => {
  const phone = await openLamp((it) => void (it.state.network = false));
  phone.state.network = true;
  await phone.tap("重新加载");
  expect(phone.sees("绑定智能开关")).toBe(true);
});
