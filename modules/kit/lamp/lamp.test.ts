/*
 * Drives the lamp panel through a simulated phone and compares three things: the writes that go
 * out, the properties that the simulated lamp ends up with, and what the panel shows. Controls are
 * found by their Chinese labels, so a changed label breaks these tests. Most tests begin with
 * openLamp, whose options prepare the home, then mix user actions with phone.pass, which lets
 * simulated time go by so that reports and delayed writes can land. Light groups have an opener of
 * their own, because their state arrives as a mesh event that names the group's address.
 */
import { act } from "@testing-library/react-native";
import { startPhone } from "../../../simulator/driver";
import { light, offline, on, openLamp, type Options } from "../../../simulator/lampDriver";
import { RestingFinger } from "../../../simulator/RestingFinger";
import { hsvTo16StringToInt } from "../light/hsv";

describe("power", () => {
  test("a tap switches the lamp through the cloud, and the panel follows what the lamp reports", async () => {
    const { phone, lamp, written } = await openLamp("客厅灯");
    await phone.tap("开关");
    expect(written()).toEqual([{ identifier: "PowerSwitch", value: 1 }]);
    expect(light(lamp, "PowerSwitch")).toEqual([1]);
    expect(phone.value("开关")).toBe(true);

    lamp.report({ PowerSwitch: 0 }); // somebody presses the switch on the wall
    await phone.pass(100);
    expect(phone.value("开关")).toBe(false);
  });

  test("a lamp that the cloud can't reach is switched over the phone's own mesh", async () => {
    const { phone, lamp } = await openLamp("客厅灯", offline("客厅灯"));
    expect(phone.sees("设备连接中")).toBe(true);
    await phone.pass(1000);
    expect(phone.sees("设备连接中")).toBe(false);

    await phone.tap("开关");
    // The mesh call names the lamp by its deviceName, whereas the cloud's path takes the iotId.
    expect(phone.calls("Qvmesh.setDeviceProperties")).toEqual([[lamp.deviceName, { PowerSwitch: 1 }]]);
    expect(phone.value("开关")).toBe(true);

    lamp.report({ PowerSwitch: 0 });
    await phone.pass(100);
    expect(phone.value("开关")).toBe(false);
  });

  test("an answer that comes after somebody else has switched the lamp again says nothing new", async () => {
    const { phone, lamp } = await openLamp("客厅灯");
    const answered = phone.hold("PUT /v1/dc/setDeviceProperty/:iotId");
    phone.answer("PUT /v1/dc/setDeviceProperty/:iotId", { code: 200 });
    await phone.tap("开关");
    // The 1 agrees with the tap and the 0 is somebody else's change. Both arrive before the held
    // answer, so an answer that simply repeated the tap's wish would wrongly show the lamp as on.
    for (const PowerSwitch of [1, 0]) lamp.report({ PowerSwitch });
    await phone.pass(100);
    expect(phone.value("开关")).toBe(false);
    answered.release();
    await phone.pass(100);
    expect(phone.value("开关")).toBe(false);
  });

  test("it shows at once, and is taken back when the lamp refuses", async () => {
    const { phone } = await openLamp("客厅灯");
    phone.answer("PUT /v1/dc/setDeviceProperty/:iotId", { code: 9201, message: "设备离线" });
    const held = phone.hold("PUT /v1/dc/setDeviceProperty/:iotId");
    await phone.tap("开关");
    // The refusal is still held back here, so this true can only come from the tap itself.
    expect(phone.value("开关")).toBe(true);
    held.release();
    await phone.pass(100);
    expect(phone.value("开关")).toBe(false);
  });

  test("whoever comes back to the app sees what the lamp has done meanwhile", async () => {
    const { phone, lamp } = await openLamp("客厅灯");
    phone.background();
    // With the app in the background and no network, the report can't arrive as it happens. The
    // panel has to catch up after its return.
    phone.state.network = false;
    lamp.report({ PowerSwitch: 1, BrightValue: 300 });
    await phone.pass(60_000);
    phone.state.network = true;
    phone.foreground();
    await phone.pass(5100);
    // The lamp counts brightness in thousandths and the panel in percent: 300 is shown as 30.
    expect([phone.value("开关"), phone.value("亮度")]).toEqual([true, 30]);
  });

  test("the plug is pulled: the panel says that the device isn't connected", async () => {
    const { phone, lamp } = await openLamp("客厅灯");
    lamp.setPower(false);
    await phone.pass(100);
    expect(phone.sees("设备未连接")).toBe(true);
  });
});

/** A light group that is off, and that only the mesh reaches. The phone has linked, and has asked for its state. */
async function openGroup() {
  const { phone, lamp: group } = await openLamp("氛围灯组", {
    home: (home) => {
      // The group and both of its lamps are offline, so that the tap has to take the way over the
      // mesh.
      for (const name of ["氛围灯组", "电视灯带", "床头灯带"]) home.device(name).online = false;
      home.device("电视灯带").properties.set("PowerSwitch", 0);
    },
  });
  await phone.pass(1000);
  /** One of its lamps tells the group's state. */
  const report = async (State: 0 | 1) => {
    // The report carries the group's address, not that of the lamp that speaks. deviceName is
    // text, and the message needs a number.
    const result = { LampGroupState: { GroupAddress: [{ address: Number(group.deviceName) }], State } };
    phone.raise({
      event: "qv_mesh_event",
      type: "",
      message: { type: "propertie", mac: "A1:B2:C3:D4:E5:F6", result },
    });
    await phone.pass(100);
  };
  return { phone, group, report };
}

test("a light group gets one message for all its lamps, and any of them tells its state", async () => {
  const { phone, group, report } = await openGroup();
  expect(phone.calls("Qvmesh.getGroupMessage")).toEqual([["", Number(group.deviceName), { LampGroupState: 0 }]]);
  await phone.tap("开关");
  // The list holds exactly one message, sent to the group's address. A message for each lamp would
  // fail here, even if both lamps came on.
  expect(phone.calls("Qvmesh.sendGroupMessage")).toEqual([["", Number(group.deviceName), { PowerSwitch: 1 }]]);
  expect(["电视灯带", "床头灯带"].flatMap((name) => light(phone.home.device(name), "PowerSwitch"))).toEqual([1, 1]);

  // This wait matters: a report that comes right after a tap may answer an older question and is
  // ignored, as the next test shows.
  await phone.pass(2000);
  await report(0);
  expect(phone.value("开关")).toBe(false);
});

test("a light group's answers to a question from before a tap undo nothing; what it tells later counts", async () => {
  const { phone, report } = await openGroup();
  await report(1);
  expect(phone.value("开关")).toBe(true);
  await phone.tap("开关");
  // one lamp after the other
  await report(1);
  // Both lamps of the group may still answer the old question, so ignoring just the first stale
  // report would not be enough.
  await report(1);
  expect(phone.value("开关")).toBe(false);
  await phone.pass(2000);
  // The same report that was ignored above counts now, because two seconds have passed since the
  // tap.
  await report(1);
  expect(phone.value("开关")).toBe(true);
});

describe("light modes", () => {
  const dusk = { id: "dusk", name: "黄昏", colorTemperature: 3700, brightness: 0.25 };
  const withDusk: Options = {
    home: (home) => {
      for (const name of ["客厅灯", "电视灯带"]) {
        // rgbValue is eight hex digits: 00c8 is hue 200, 50 is saturation 80 and 32 is brightness
        // 50.
        home.device(name).properties.set("PowerSwitch", 1);
        home.device(name).savedLights.push(dusk, { id: "sea", name: "海", rgbValue: "00c85032" });
      }
    },
  };

  test("a built-in one sets the lamp, and its tile shows that it shines", async () => {
    const { phone, lamp, written } = await openLamp("客厅灯", on("客厅灯"));
    await phone.tap("阅读");
    // Only the mode's number is written. The lamp itself then goes to 800, which the panel shows
    // as 80.
    expect(written()).toEqual([{ identifier: "Lighting", value: 2 }]);
    expect(light(lamp, "BrightValue")).toEqual([800]);
    expect([phone.value("亮度"), phone.toasts]).toEqual([80, ["执行成功"]]);
  });

  test("a saved one is written in the lamp's own scales", async () => {
    const { phone, written } = await openLamp("客厅灯", withDusk);
    expect(phone.sees("海")).toBe(false); // a colour is nothing for a white lamp
    await phone.tap("黄昏");
    // This lamp takes its temperature on a scale of its own: 3700 kelvin becomes 259, shown as 26.
    // The brightness of 0.25 becomes 250.
    expect(written()).toEqual([
      { identifier: "ColorTemperature", value: 259 },
      { identifier: "BrightValue", value: 250 },
    ]);
    expect(phone.value("色温")).toBe(26);
  });

  test("a colour lamp takes kelvin and colours", async () => {
    const { phone, lamp, written } = await openLamp("电视灯带", withDusk);
    await phone.tap("海");
    // Without this pause the second mode would count as a quick tap and wait its turn.
    await phone.pass(1000);
    await phone.tap("黄昏");
    // A colour goes out as one number with its brightness inside, while a white light needs two
    // writes. The kelvin value stays 3700 here, unlike on the white lamp.
    expect(written()).toEqual([
      { identifier: "ColorHSV", value: hsvTo16StringToInt({ h: 200, s: 80, v: 50 }) },
      { identifier: "AbsCtValue", value: 3700 },
      { identifier: "BrightValue", value: 250 },
    ]);
    expect(light(lamp, "ColorMode")).toEqual([0]);
  });

  test("of quick taps on a colour lamp the first and the last run, but not on the next lamp", async () => {
    const { phone, written } = await openLamp("电视灯带", withDusk);
    for (const name of ["阅读", "温馨", "观影"]) await phone.tap(name);
    await phone.pass(800);
    // The first tap writes 2 at once. The second is replaced by the third while it waits, so only
    // 4 follows.
    expect(written()).toEqual([2, 4].map((value) => ({ identifier: "Lighting", value })));
    await phone.pass(800);
    // This tap runs at once and is the third write. The one after it is still waiting when the
    // page closes and must be dropped, or a fourth write would appear.
    await phone.tap("阅读");
    await phone.tap("温馨");
    await phone.tap("返回");
    await phone.open("RGBLamp", { iotId: phone.home.device("床头灯带").iotId });
    await phone.pass(2000);
    expect(written()).toHaveLength(3);
  });

  test("a lamp that is off runs none", async () => {
    const { phone, written } = await openLamp("客厅灯");
    await phone.tap("阅读");
    expect(written()).toEqual([]);
  });
});

test("another wheel changes nothing on the lamp, until brightness or colour are set", async () => {
  const colorful = on("电视灯带", { ColorMode: 1, ColorHSV: hsvTo16StringToInt({ h: 120, s: 100, v: 90 }) });
  const { phone, written } = await openLamp("电视灯带", colorful);
  await phone.tap("切换到色温盘");
  expect(written()).toEqual([]);
  // The first setting on the white wheel has to write the temperature too, since the lamp is still
  // showing a colour.
  await phone.set("亮度", 50);
  expect(written()).toEqual([
    { identifier: "AbsCtValue", value: 4200 },
    { identifier: "BrightValue", value: 500 },
  ]);
  await phone.tap("切换到彩色盘");
  await phone.set("亮度", 5);
  // Hue 120 and saturation 100 have survived the visit to the white wheel. The 5 goes into the
  // colour's last part, not into BrightValue.
  expect(written().at(-1)).toEqual({ identifier: "ColorHSV", value: hsvTo16StringToInt({ h: 120, s: 100, v: 5 }) });
});

test("a colour's brightness, too, is back on the fine slider when the panel is next opened", async () => {
  const { phone, lamp } = await openLamp("阳台洗墙灯", on("阳台洗墙灯", { ColorMode: 1 }));
  await phone.set("亮度", 35);
  await phone.back();
  await phone.open("RGBLamp", { iotId: lamp.iotId });
  // ColorMode is still 1, so neither the new brightness nor the second opening has turned the
  // colour into white light.
  expect([phone.value("亮度"), ...light(lamp, "ColorMode")]).toEqual([35, 1]);
});

test("a lamp that has never told a colour gives the first one at full brightness", async () => {
  // A ColorHSV of 0 also has brightness 0. Keeping that part would make the first chosen colour
  // black, so 100 is expected instead.
  const { phone, lamp } = await openLamp("电视灯带", on("电视灯带", { ColorHSV: 0 }));
  await phone.tap("切换到彩色盘");
  await phone.set("颜色", { h: 200, s: 80 });
  expect([light(lamp, "ColorHSV"), phone.value("亮度")]).toEqual([
    [hsvTo16StringToInt({ h: 200, s: 80, v: 100 })],
    100,
  ]);
});

test("a light that makes no sense leaves the panel as it is", async () => {
  const { phone, written } = await openLamp("电视灯带", {
    home: (home) => {
      const lamp = home.device("电视灯带");
      // 2 ** 32 is one more than eight hex digits can hold, and the saved mode below has two
      // digits instead of eight. Neither can be read as a colour.
      lamp.properties.merge({ PowerSwitch: 1, ColorMode: 1, ColorHSV: 2 ** 32 });
      lamp.savedLights.push({ id: "broken", name: "坏了", rgbValue: "12" });
    },
  });
  expect(phone.value("亮度")).toBe(100);
  await phone.tap("坏了");
  expect([written(), phone.toasts]).toEqual([[], []]);
});

describe("a light worth keeping", () => {
  test("it is saved under a name, and its tile shows that it shines", async () => {
    const { phone, lamp } = await openLamp("电视灯带", on("电视灯带"));
    await phone.set("亮度", 35);
    await phone.tap("收藏灯光");
    // Confirming without a name only brings the request for one; the sheet stays open for the
    // typing that follows.
    await phone.tap("确认");
    expect(phone.toasts).toEqual(["请输入模式名称"]);
    await phone.type("请输入收藏光色名称", "黄昏");
    await phone.tap("确认");
    expect(lamp.savedLights).toMatchObject([{ name: "黄昏", colorTemperature: 4200, brightness: 0.35 }]);
    // The space at the end belongs to the expected text.
    expect([phone.toasts.at(-1), phone.sees("黄昏")]).toEqual(["收藏成功 ", true]);

    // The same light is turned down at this tap already, before a name is asked for.
    await phone.tap("收藏灯光");
    expect(phone.toasts.at(-1)).toBe("该灯光模式已存在");
  });

  test("a colour is saved as eight digits", async () => {
    const { phone, lamp } = await openLamp("电视灯带", on("电视灯带", { ColorMode: 1 }));
    await phone.tap("收藏灯光");
    await phone.type("请输入收藏光色名称", "晚霞");
    await phone.tap("确认");
    // 001e is hue 30, 50 is saturation 80 and 64 is brightness 100, all in hex.
    expect(lamp.savedLights).toMatchObject([{ name: "晚霞", rgbValue: "001e5064" }]);
  });
});

test("the guide to the second wheel comes at each opening until it has been tapped away", async () => {
  const phone = await startPhone({ stored: { isFirstOpenRGB: "" } });
  const { iotId } = phone.home.device("电视灯带");
  // The first page opened never closes, so another one has to lie beneath the panel for the way
  // back to work.
  await phone.open("mine");
  await phone.open("RGBLamp", { iotId });
  await phone.tap("色温盘试试");
  expect(phone.stored.get("isFirstOpenRGB")).toBe("NO");
  await phone.tap("返回");
  await phone.open("RGBLamp", { iotId });
  expect(phone.sees("色温盘试试")).toBe(false);
});

test("the guide that comes so late that it covers the settings can be tapped away", async () => {
  const phone = await startPhone({ stored: { isFirstOpenRGB: "" } });
  // The guide depends on this stored value. Holding the answer back until the settings are open
  // makes the guide appear late, on top of them.
  const late = phone.hold("RTNQVUtil.getStringForKey");
  await phone.open("RGBLamp", { iotId: phone.home.device("电视灯带").iotId });
  await phone.tap("更多");
  late.release();
  await phone.pass(1000);
  const guide = phone.screens.at(-1)!.getByText("色温盘试试", { includeHiddenElements: true });
  act(() => new RestingFinger().tap(guide));
  // The settings must still be there: the tap closes the guide and not the page under it.
  expect(phone.sees("更多设置")).toBe(true);
});

test("a visitor uses the lamp, and changes nothing about it", async () => {
  const { phone, lamp } = await openLamp("电视灯带", {
    home: (home) => {
      home.role = 2;
      home.device("电视灯带").properties.set("PowerSwitch", 1);
    },
  });
  expect([phone.sees("绑定智能开关"), phone.sees("明亮")]).toEqual([false, true]);
  await phone.set("亮度", 20);
  expect(light(lamp, "BrightValue")).toEqual([200]);
  // The tap fails because the page has no such button at all, not because the button is disabled.
  await expect(phone.tap("收藏灯光")).rejects.toThrow("0 × 收藏灯光");
});
