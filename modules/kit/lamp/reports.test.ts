/*
 * Checks which value the panel shows when the lamp's reports, a finger's commands and late answers
 * cross each other. The tests open a lamp, hold back what is to come late, let time pass and then
 * read the value on the page. Reports of brightness and colour wait for five seconds before they
 * show, which is why so many of the pauses are a little longer than that.
 */
import { light, offline, on, openLamp, type Options } from "../../../simulator/lampDriver";
import type { ThingPropertyMap } from "../../base/host/types";
import { hsvTo16StringToInt } from "../light/hsv";

describe("what the lamp reports", () => {
  test("brightness and colour come in bursts: five seconds after the first, the last one counts", async () => {
    const { phone, lamp } = await openLamp("客厅灯", on("客厅灯"));
    lamp.report({ BrightValue: 300 });
    await phone.pass(2000);
    lamp.report({ BrightValue: 900 });
    // 4.9 s after the first report the old 60 % still stands; at 5.1 s the 900 shows as 90 %. The
    // second report hasn't started the wait anew, or it would end only at 7 s.
    await phone.pass(2900);
    expect(phone.value("亮度")).toBe(60);
    await phone.pass(200);
    expect(phone.value("亮度")).toBe(90);
  });

  test("the panel shows the wheel of a light that somebody else has set, and keeps the user's choice otherwise", async () => {
    const { phone, lamp } = await openLamp("电视灯带", on("电视灯带"));
    const somebodySets = async (properties: ThingPropertyMap) => {
      lamp.write(properties);
      await phone.pass(5100);
    };
    await somebodySets({ ColorMode: 1 });
    expect(phone.value("色温")).toBe(49); // no light came with it
    // A colour turns the wheel to its coloured face, and its v is shown as the brightness: 50.
    await somebodySets({ ColorHSV: hsvTo16StringToInt({ h: 200, s: 80, v: 50 }) });
    expect([phone.value("颜色"), phone.value("亮度")]).toEqual([200, 50]);
    await somebodySets({ AbsCtValue: 4200 });
    expect(phone.value("色温")).toBe(49);

    // The user's own choice of face: a brightness reported afterwards says nothing of colour or
    // white, so it doesn't turn the wheel back.
    await phone.tap("切换到彩色盘");
    await somebodySets({ BrightValue: 300 });
    expect(phone.value("颜色")).toBe(200);
  });

  test("the thumb stays where a finger left it, though a lamp counts in whole hundreds of kelvin", async () => {
    const { phone, lamp } = await openLamp("电视灯带", on("电视灯带"));
    await phone.set("色温", 12);
    expect(light(lamp, "AbsCtValue")).toEqual([3100]); // 13 %
    await phone.pass(5100);
    expect(phone.value("色温")).toBe(12);
  });

  test.each([
    ["before the answer", 1000],
    ["after it", 0],
  ])("the wheel doesn't go back to a white through which the lamp has faded: told %s", async (_when, delay) => {
    const { phone, lamp } = await openLamp("电视灯带", on("电视灯带"));
    phone.answer("PUT /v1/dc/setDeviceProperty/:iotId", { code: 200 });
    const answer = phone.holdNext("PUT /v1/dc/setDeviceProperty/:iotId");
    // With 1000 ms the first reports overtake the answer; with 0 ms it is in before them.
    setTimeout(answer.release, delay);
    await phone.set("色温", 80);
    for (const AbsCtValue of [4500, 4800, 5100]) {
      lamp.report({ AbsCtValue });
      await phone.pass(500);
    }
    // Longer than the wait for a burst: by now the fade's last white would show if it counted as
    // news.
    await phone.pass(6000);
    expect(phone.value("色温")).toBe(80);
  });

  test("old news never undoes what a finger has set", async () => {
    const { phone, lamp } = await openLamp("客厅灯", on("客厅灯"));
    lamp.report({ BrightValue: 300 });
    // The answer stays out for the first six seconds, so the wait begun by the 300 ends while the
    // command is still open.
    const answer = phone.hold("PUT /v1/dc/setDeviceProperty/:iotId");
    await phone.set("亮度", 80);
    await phone.pass(6000);
    expect(phone.value("亮度")).toBe(80);
    answer.release();
    await phone.pass(6000);
    expect([phone.value("亮度"), ...light(lamp, "BrightValue")]).toEqual([80, 800]);
  });

  const onOverMesh: Options = {
    home(home) {
      const lamp = home.device("客厅灯");
      lamp.online = false;
      lamp.properties.set("PowerSwitch", 1);
    },
  };

  test.each([
    ["taken", 0],
    ["still on its way", 500],
  ])("nor does an older answer over the mesh, when what the finger has set is %s", async (_when, delay) => {
    const { phone, lamp } = await openLamp("客厅灯", onOverMesh);
    const power = phone.holdNext("Qvmesh.getDeviceProperties");
    await phone.pass(1000);
    // Properties are asked for one after the other, so this has to be in place before the first
    // answer is released and the next question goes out.
    const brightness = phone.holdNext("Qvmesh.getDeviceProperties");
    power.release();
    await phone.pass(100);
    const answer = phone.holdNext("Qvmesh.setDeviceProperties");
    setTimeout(answer.release, delay);
    await phone.set("亮度", 80);
    await phone.pass(100);
    // This was asked before the finger moved. With a delay of 500 ms its answer comes in ahead of
    // the command's own.
    brightness.release();
    await phone.pass(1000);
    expect([phone.value("亮度"), ...light(lamp, "BrightValue")]).toEqual([80, 800]);
  });

  test("nor does one from before somebody has switched the lamp at the wall", async () => {
    const { phone, lamp } = await openLamp("客厅灯", onOverMesh);
    const power = phone.holdNext("Qvmesh.getDeviceProperties");
    await phone.pass(1000);
    // The question held above was asked while the switch was at 1, and its answer is released only
    // after this 0.
    lamp.report({ PowerSwitch: 0 });
    await phone.pass(100);
    power.release();
    await phone.pass(1000);
    expect(phone.value("开关")).toBe(false);
  });

  test("nor does the record that is loaded again after a binding", async () => {
    const { phone } = await openLamp("客厅灯", on("客厅灯"));
    phone.answer("PUT /v1/dc/setDeviceProperty/:iotId", { code: 200 });
    const answer = phone.holdNext("PUT /v1/dc/setDeviceProperty/:iotId");
    await phone.set("亮度", 80);
    await phone.tap("绑定智能开关");
    await phone.nth(0).tap("玄关");
    for (const step of ["玄关灯", "完成"]) await phone.tap(step);
    answer.release();
    await phone.pass(100);
    // The record is loaded on opening and again after the binding, the second time with the
    // command for 80 % still unanswered.
    expect([phone.requests("GET /v3/devices/:iotId/purpose").length, phone.value("亮度")]).toEqual([2, 80]);
  });

  test("nor does it reach the next lamp", async () => {
    const { phone, lamp } = await openLamp("客厅灯", on("客厅灯"));
    lamp.report({ BrightValue: 300 });
    await phone.pass(1000);
    await phone.tap("返回");
    const next = phone.home.device("儿童房吊灯");
    await phone.open("SingleLamp", { iotId: next.iotId });
    // The first lamp's five seconds end within this time: 30 would be its report, 35 is the next
    // lamp's own brightness.
    await phone.pass(5000);
    expect(phone.value("亮度")).toBe(35);
  });

  test("what somebody else sets before the answer is in shows after it", async () => {
    const { phone, lamp } = await openLamp("电视灯带", on("电视灯带"));
    const answered = phone.hold("PUT /v1/dc/setDeviceProperty/:iotId");
    phone.answer("PUT /v1/dc/setDeviceProperty/:iotId", { code: 200 });
    await phone.set("亮度", 70);
    // 700 is the echo of the finger's 70 %; 300 comes from somebody else and has to win.
    for (const BrightValue of [700, 300]) lamp.report({ BrightValue });
    await phone.pass(1000);
    answered.release();
    await phone.pass(5000);
    expect(phone.value("亮度")).toBe(30);
  });

  test("once the phone is linked, the lamp is asked for one property at a time", async () => {
    const { phone } = await openLamp("床头灯带", offline("床头灯带"));
    await phone.pass(1000);
    const asked = phone.calls("Qvmesh.getDeviceProperties").map(([, query]) => Object.keys(query as object)[0]);
    expect(asked.join()).toBe(
      "PowerSwitch,ColorMode,ColorHSV,BrightValue,AbsCtValue,ThreeDimmerEnable,PowerSwitchSave,OnRampTime,OffRampTime",
    );
  });
});
