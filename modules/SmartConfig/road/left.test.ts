/*
 * Leaves the adding of a device at an awkward moment, in a simulated phone and home, and checks
 * what the late answers still do. A test holds one call, walks a road up to it, moves the user
 * elsewhere, and only then releases the answer. Whether the device was bound shows in the
 * simulated world: it is still among the newcomers, or it is in the home. Time moves only through
 * `pass`, so the holds and waits must stay in their order.
 */
import { startPhone } from "../../../simulator/driver";
import type { Newcomer } from "../../../simulator/home/Newcomer";
import type { Product } from "../../../simulator/home/Product";
import { aircon } from "../../../simulator/home/products/aircon";
import { socketGateway } from "../../../simulator/home/products/gateway";
import { lock } from "../../../simulator/home/products/lock";
import { singleLamp } from "../../../simulator/home/products/singleLamp";
import { cloudSocket } from "../../../simulator/home/products/socket";
import { trackLight } from "../../../simulator/home/products/trackLight";

type Phone = Awaited<ReturnType<typeof startPhone>>;

/**
 * The call at which a road is held, shortly before it binds: the phone's location, or for a lock
 * that gets Wi-Fi the check of its token.
 */
const [LOCATION, PROOF] = ["RTNQVUtil.startLocation", "Qvaliiot.checkDeviceToken"];
/**
 * Milliseconds of simulated time, enough for a device to join and for its road to reach the held
 * call.
 */
const JOINED = 6000;

/**
 * One after another, as a tap may open the page that has the next target.
 */
const tapAll = async (phone: Phone, ...targets: string[]) => {
  for (const target of targets) await phone.tap(target);
};

/**
 * What is typed here is what must not be found under `WIFI_INFO` afterwards.
 */
const giveWifi = async (phone: Phone) => {
  await phone.type("请输入WiFi密码", "home2026");
  await phone.tap("下一步");
};

/**
 * The lock gets its code before time passes, so that it has it when the phone goes on.
 */
const typeCode = async (phone: Phone, newcomer: Newcomer) => {
  newcomer.code = phone.world.verificationCode;
  await phone.pass(1100);
  await phone.tap("下一步");
};

/** Up to the moment at which the device has joined and is about to be bound. */
const ROADS: [string, string, Product, (phone: Phone, newcomer: Newcomer) => Promise<unknown>][] = [
  ["the mesh", LOCATION, singleLamp, (phone) => phone.tap(singleLamp.name)],
  ["the bus", LOCATION, trackLight, (phone) => phone.tap(trackLight.name)],
  ["the gateway's units", LOCATION, aircon, (phone) => phone.tap(aircon.name)],
  ["the mesh and Wi-Fi", LOCATION, socketGateway, (phone) => phone.tap(socketGateway.name).then(() => giveWifi(phone))],
  ["a batch", LOCATION, singleLamp, (phone) => phone.tap("一键添加")],
  [
    "a QR code",
    LOCATION,
    cloudSocket,
    async (phone, newcomer) => {
      await tapAll(phone, "手动添加", "插座", cloudSocket.name, "已确认上述操作", "下一步");
      await giveWifi(phone);
      await phone.tap("下一步");
      await phone.pass(1000);
      // Comes last: the code is shown once the page has had a second after the tap.
      phone.iotPlatform.showQrCode(newcomer);
    },
  ],
  [
    "a lock's code",
    LOCATION,
    lock,
    async (phone, newcomer) => {
      await phone.tap(lock.name);
      await typeCode(phone, newcomer);
      // Without Wi-Fi this road is held at the location; the next row gives Wi-Fi and is held at
      // `PROOF`.
      await phone.tap("跳过");
    },
  ],
  [
    "a lock's code and Wi-Fi",
    PROOF,
    lock,
    async (phone, newcomer) => {
      await phone.tap(lock.name);
      await typeCode(phone, newcomer);
      await giveWifi(phone);
    },
  ],
];

/**
 * Roads leave different numbers of pages behind, so it goes back until another bundle is in front.
 */
const leave = async (phone: Phone) => {
  await phone.tap("返回");
  await phone.press("确定");
  while (phone.front === "SmartConfig") await phone.back();
};

/**
 * The same user signs in again, so it is the login that differs, not the account. The SMS code is
 * read only after it has been asked for.
 */
const signInAnew = async (phone: Phone) => {
  await tapAll(phone, "我的", "小林", "退出登录");
  await phone.pass(3000);
  await phone.type("手机号码", phone.world.user.mobileNo);
  await phone.tap("获取验证码");
  await phone.type("请输入验证码", phone.state.smsCode);
  await tapAll(phone, "我已阅读并同意", "登录/注册");
  await phone.pass(1000);
};

/**
 * `prepare` runs when the product is unpacked but before the app opens, so whatever it changes or
 * adds is there when the search starts.
 */
const begin = async (product: Product, prepare = (_phone: Phone, _newcomer: Newcomer) => {}) => {
  const phone = await startPhone();
  const newcomer = phone.world.unpack(product);
  prepare(phone, newcomer);
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  return { phone, newcomer };
};

// Each way of moving on meets each road: 2 × 8 = 16 cases.
describe.each([
  ["in another home", (phone: Phone) => tapAll(phone, "我的家", "新房")],
  ["for another login", signInAnew],
])("a device that was left on its way isn't bound %s", (_where, goOn) => {
  test.each(ROADS)("by %s", async (_road, step, product, add) => {
    const { phone, newcomer } = await begin(product);
    // Must come before `add`, or the call would be answered at once and the device bound before
    // the user leaves.
    const late = phone.hold(step);
    await add(phone, newcomer);
    await phone.pass(JOINED);
    // Shows that the road did get as far as the held call. A road that stopped earlier would pass
    // the last check for the wrong reason.
    expect(phone.calls(step)).toHaveLength(1);
    await leave(phone);
    await goOn(phone);
    late.release();
    await phone.pass(JOINED);
    // A device that is still a newcomer wasn't bound. A missing `WIFI_INFO` counts the same as an
    // empty one.
    expect([phone.world.newcomers.includes(newcomer), phone.stored.get("WIFI_INFO") ?? ""]).toEqual([true, ""]);
  });
});

// The rows are picked by their names, so a row that is renamed in `ROADS` must be renamed here
// too, or its case drops out.
test.each(ROADS.filter(([road]) => ["a QR code", "a lock's code and Wi-Fi"].includes(road)))(
  "who signs out while a device is being bound by %s leaves no Wi-Fi behind",
  async (_road, _step, product, add) => {
    const { phone, newcomer } = await begin(product);
    // Here the binding itself is under way and may succeed, so only the stored Wi-Fi is checked.
    const late = phone.hold("Qvaliiot.bindDevice");
    await add(phone, newcomer);
    await phone.pass(JOINED);
    expect(phone.calls("Qvaliiot.bindDevice")).toHaveLength(1);
    await leave(phone);
    await signInAnew(phone);
    late.release();
    await phone.pass(JOINED);
    expect(phone.stored.get("WIFI_INFO") ?? "").toBe("");
  },
);

test("nor is it while only the cloud knows of the other home", async () => {
  const { phone, newcomer } = await begin(singleLamp);
  const late = phone.hold(LOCATION);
  await phone.tap(singleLamp.name);
  await phone.pass(JOINED);
  await leave(phone);
  // The answer to the switch is never released: the phone has asked for the new home but has heard
  // nothing back when the location arrives.
  phone.holdNext("POST /v1/families/:familyId/switch");
  await tapAll(phone, "我的家", "新房");
  late.release();
  await phone.pass(JOINED);
  expect(phone.world.newcomers).toContain(newcomer);
});

test("a home of which the phone has only learned meanwhile is no other home", async () => {
  const phone = await startPhone();
  const newcomer = phone.world.unpack(singleLamp);
  // Held before the app opens, so the lamp is chosen while the phone doesn't know its home yet.
  // Learning it at 500 ms, during the adding, mustn't look like a move.
  const home = phone.hold("GET /v2/user_extras");
  await phone.open("main");
  await phone.open("SmartConfig");
  await phone.pass(1100);
  await phone.tap(singleLamp.name);
  await phone.pass(500);
  home.release();
  await phone.pass(JOINED);
  expect(phone.home.devices).toContain(newcomer.device);
});

// The times are those at which the phone learns of the new home: 500 ms falls during the adding,
// 6000 ms after the lamp has joined the old mesh.
test.each([
  ["on its way", 500],
  ["in the last home's mesh", JOINED],
])(
  "a device that is %s when the phone learns of another home isn't bound, and can be added there",
  async (_where, ms) => {
    const phone = await startPhone();
    const newcomer = phone.world.unpack(singleLamp);
    await phone.open("main");
    await phone.tap("我的家");
    // Held only after `main` has opened, so that the phone already has the old home and goes on
    // with it after the switch.
    const home = phone.hold("GET /v2/user_extras");
    await phone.tap("新房");
    await phone.back();
    await phone.open("SmartConfig");
    await phone.pass(1100);
    await phone.tap(singleLamp.name);
    await phone.pass(ms);
    home.release();
    await phone.pass(500);
    // Still a newcomer, even if it has joined the old mesh; from there it has to leave before it
    // can join another.
    expect(phone.world.newcomers).toContain(newcomer);
    newcomer.leave(); // by hand, as the page says
    await tapAll(phone, "重新连接", "已确认上述操作", "下一步");
    await phone.pass(JOINED);
    expect(phone.home.devices).toContain(newcomer.device);
  },
);

// Both calls are listed in the order in which they were made. The last must be the cancelling one,
// or the phone would go on adding after the page has closed.
test("fast bind goes on by itself: it is called off also after a failure", async () => {
  const { phone } = await begin(singleLamp, (_, newcomer) =>
    Object.assign(newcomer, { isBlinking: true, whenAdded: "fails" }),
  );
  await phone.tap(singleLamp.name);
  await phone.pass(JOINED);
  await phone.tap("返回");
  expect(phone.sequence("Qvwlink.addDevices", "Qvwlink.cancelAddDevices").at(-1)).toBe("Qvwlink.cancelAddDevices");
});

// `begin` unpacks one lamp and `prepare` two more, hence three results. `family` opens on top, so
// the batch's pages aren't closed by hand. The wait of 4 × 6000 ms leaves a batch that still ran
// time to add a lamp.
test("a batch under another bundle ends with the user's stay in the home", async () => {
  const { phone } = await begin(singleLamp, ({ world }) => [1, 2].map(() => world.unpack(singleLamp)));
  await phone.tap("一键添加");
  await phone.pass(1500);
  await phone.open("family");
  await phone.tap("新房");
  await phone.pass(4 * JOINED);
  expect(phone.world.newcomers.map(({ hasJoined }) => hasJoined)).toEqual([false, false, false]);
});
