// Of the commands for one light the newest counts, property by property. Colour and white are one.
import { light, openLamp } from "../../../simulator/lampDriver";

type TestPhone = Awaited<ReturnType<typeof openLamp>>["phone"];

/**
 * Both strings name the call whose answer is held, and the choice between them also decides
 * whether the simulated lamp is online.
 */
const CLOUD = "PUT /v1/dc/setDeviceProperty/:iotId";
const MESH = "Qvmesh.setDeviceProperties";
/**
 * One white and one colour, so that a pair of commands can cross between the two. For the living
 * room lamp 3700 K lies 700 of 2700 K above 3000 K, which gives 259 thousandths and shows as 26.
 * In the packed colour c8 is the hue 200 and the last byte, 32, is the brightness 50.
 */
const modes = [
  { id: "dusk", name: "黄昏", colorTemperature: 3700, brightness: 0.25 },
  { id: "sea", name: "海", rgbValue: "00c85032" },
];

interface Case {
  name: string;
  transport: typeof CLOUD | typeof MESH;
  /** What shines before. */
  mode?: string;
  older: (phone: TestPhone) => Promise<void>;
  newer: (phone: TestPhone) => Promise<void>;
  /** What the lamp gives in the end, and what its panel shows. */
  gives: Record<string, number>;
  /**
   * Keyed by the label on the panel, in percent or degrees of hue, whereas `gives` is keyed by
   * property in the lamp's own units: a brightness of 35 here is 350 there.
   */
  shows: Record<string, number>;
}

test.each<[string, Case]>([
  [
    "a brightness after a built-in mode",
    {
      name: "客厅灯",
      transport: CLOUD,
      older: (phone) => phone.tap("阅读"),
      newer: (phone) => phone.set("亮度", 35),
      gives: { BrightValue: 350, ColorTemperature: 556 },
      shows: { 亮度: 35, 色温: 56 },
    },
  ],
  [
    "a brightness after a saved mode",
    {
      name: "客厅灯",
      transport: CLOUD,
      older: (phone) => phone.tap("黄昏"),
      newer: (phone) => phone.set("亮度", 35),
      gives: { BrightValue: 350, ColorTemperature: 259 },
      shows: { 亮度: 35, 色温: 26 },
    },
  ],
  [
    "a brightness after a saved colour",
    {
      name: "电视灯带",
      transport: CLOUD,
      older: (phone) => phone.tap("海"),
      // A colour carries its brightness in its last byte, so 0x32 becomes 0x23, which is 35, and
      // the hue stays. No BrightValue is expected.
      newer: (phone) => phone.set("亮度", 35),
      gives: { ColorMode: 1, ColorHSV: 0x00c85023 },
      shows: { 颜色: 200, 亮度: 35 },
    },
  ],
  [
    "the colour that a fine step of brightness follows, for which a colour has none,",
    {
      name: "阳台洗墙灯",
      transport: CLOUD,
      older: (phone) => phone.tap("海"),
      newer: (phone) => phone.tap("调亮"),
      gives: { ColorMode: 1, ColorHSV: 0x00c85032 },
      shows: { 亮度: 50 },
    },
  ],
  [
    "a brightness after a saved white that follows a colour",
    {
      name: "电视灯带",
      transport: MESH,
      mode: "海",
      older: (phone) => phone.tap("黄昏"),
      // Only the brightness of the saved white is replaced. Its 3700 K must still reach the lamp,
      // since a newer command overtakes an older one just for the properties it sets itself.
      newer: (phone) => phone.set("亮度", 35),
      gives: { ColorMode: 0, AbsCtValue: 3700, BrightValue: 350 },
      shows: { 亮度: 35 },
    },
  ],
  [
    "a white after a saved colour",
    {
      name: "电视灯带",
      transport: CLOUD,
      older: (phone) => phone.tap("海"),
      newer: (phone) => phone.set("色温", 12),
      gives: { ColorMode: 0, AbsCtValue: 3100 },
      shows: { 色温: 12 },
    },
  ],
  [
    "a colour after a saved white",
    {
      name: "电视灯带",
      transport: MESH,
      older: (phone) => phone.tap("黄昏"),
      newer: async (phone) => {
        await phone.tap("切换到彩色盘");
        await phone.set("颜色", { h: 200, s: 80 });
      },
      gives: { ColorMode: 1 },
      shows: { 颜色: 200 },
    },
  ],
  [
    "the second of two brightnesses after a change from colour to white",
    {
      name: "电视灯带",
      transport: MESH,
      mode: "海",
      // The older action is made of two steps, and only the first call over the mesh is held. The
      // 30 and the 80 both follow while that answer is still out.
      older: async (phone) => {
        await phone.tap("切换到色温盘");
        await phone.set("亮度", 30);
      },
      newer: (phone) => phone.set("亮度", 80),
      gives: { ColorMode: 0, BrightValue: 800 },
      shows: { 亮度: 80 },
    },
  ],
])("%s waits for no answer, and stays when the older command is answered", async (_what, row) => {
  const { name, transport, mode, older, newer, gives, shows } = row;
  const { phone, lamp } = await openLamp(name, {
    home(home) {
      const device = home.device(name);
      device.online = transport === CLOUD;
      device.properties.set("PowerSwitch", 1);
      device.savedLights.push(...modes);
    },
  });
  await phone.pass(1000);
  // The starting mode has to be finished before an answer is held, or the hold would catch this
  // command instead of the older one.
  if (mode) await phone.tapSlowly(mode);
  const given = () => light(lamp, ...Object.keys(gives));
  const shown = () => Object.keys(shows).map((label) => phone.value(label));

  // Set before the older command, because it catches the next call on that transport.
  const answer = phone.holdNext(transport);
  await older(phone);
  await newer(phone);
  // Checked before the release: the lamp must already give the newer values while the older
  // command has no answer.
  expect(given()).toEqual(Object.values(gives));
  answer.release();
  // The first look comes just after the late answer. The second lies beyond the 5000 ms of a
  // burst, so a report left over from the older command would have shown by then.
  for (const time of [100, 6000]) {
    await phone.pass(time);
    expect([given(), shown()]).toEqual([Object.values(gives), Object.values(shows)]);
  }
});

test.each([
  ["before", ["阅读", "温馨"], { BrightValue: 800, ColorTemperature: 556 }],
  ["before", ["黄昏", "阅读"], { BrightValue: 250, ColorTemperature: 259 }],
  ["after", ["阅读", "温馨"], { BrightValue: 800, ColorTemperature: 556 }],
])(
  "of two quick light modes the second is refused, %s the first is answered: %p, and the first one shines",
  async (when, [first, second], gives) => {
    const { phone, lamp } = await openLamp("客厅灯", {
      home(home) {
        home.device("客厅灯").properties.set("PowerSwitch", 1);
        home.device("客厅灯").savedLights.push(...modes);
      },
    });
    const older = phone.holdNext(CLOUD);
    await phone.tap(first!);
    // The first mode's request is already held, so this refusal falls to the second one.
    phone.answer(CLOUD, { code: 400 });
    // In the "after" row the refusal is held as well, and the first mode is answered while the
    // second still waits. A mode that waits doesn't hide an older command, see
    // `LightNews.isHidden`.
    const refusal = when === "after" ? phone.holdNext(CLOUD) : undefined;
    await phone.tap(second!);
    older.release();
    await phone.pass(100);
    refusal?.release();
    await phone.pass(100);
    // One success toast is expected for the two taps: the refused mode adds none of its own.
    expect([light(lamp, ...Object.keys(gives)), phone.toasts]).toEqual([Object.values(gives), ["执行成功"]]);
    expect([phone.value(first!), phone.value(second!)]).toEqual([true, false]);
  },
);

test("a refused light mode leaves the white as it is, also under a brightness that was set meanwhile", async () => {
  const { phone, lamp } = await openLamp("客厅灯", {
    home: (home) => home.device("客厅灯").properties.merge({ PowerSwitch: 1, ColorTemperature: 500 }),
  });
  phone.answer(CLOUD, { code: 400 });
  const refusal = phone.holdNext(CLOUD);
  await phone.tap("阅读");
  // The brightness goes out while the mode is unanswered. It has to survive the refusal as 350,
  // while the white falls back on the 500 from before, shown as 50, and not on that of the refused
  // mode.
  await phone.set("亮度", 35);
  refusal.release();
  await phone.pass(100);
  expect(light(lamp, "ColorTemperature", "BrightValue")).toEqual([500, 350]);
  expect([phone.value("色温"), phone.value("亮度")]).toEqual([50, 35]);
});
