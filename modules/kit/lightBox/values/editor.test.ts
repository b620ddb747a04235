/*
 * Drives the value editor through a simulated phone: each test opens it on a slot's values,
 * touches its controls and compares what is saved. `edit` does the setup and returns the phone
 * with `open` and `savedAfter`, while `onTrack` and `onRing` turn positions on the controls into
 * touch points.
 */
import { startAtSchemes, thingValues } from "../../../../simulator/schemeDriver";
import { scale } from "../../../base/resource/dimens";
import { hsvTo16StringToInt as packed } from "../../light/hsv";

/** The editor is open on the tile of the last of these values. */
async function edit(values: Record<string, number>) {
  const { phone, configureSlots, save } = await startAtSchemes();
  await configureSlots({ deviceThingProperties: thingValues(values) });
  const open = () => phone.tap(Object.keys(values).at(-1)!);
  await open();
  // The editor is answered first and the scheme saved after, so the numbers include what the
  // answer did. Only the third item of each saved entry is kept.
  const savedAfter = async (answer = "确认") => {
    await phone.tap(answer);
    return (await save()).map(([, , value]) => value);
  };
  return { phone, open, savedAfter };
}

/**
 * The track is 300 wide before scaling, so 50 percent is `scale(150)`.
 */
const onTrack = (percent: number) => ({ x: scale(3 * percent), y: 0 });
/** From the centre of the ring, whose radius is 120. */
const onRing = (x: number, y: number) => ({
  x: scale(120) + scale(x),
  y: scale(120) + scale(y),
});

// An empty path touches nothing, and 333 survives although it is no multiple of the step of 50.
// The same 3 percent gives 50 as a first touch but 0 at the end of a drag.
test.each([
  [[], 333],
  [[3], 50],
  [[50, 3], 0],
  [[50, 6], 50],
  [[50, 96], 1000],
  [[50, 140], 1000],
])(
  "a finger at %j percent of the track sets the brightness to %i, and leaves the hidden switch",
  async (path, value) => {
    const { phone, savedAfter } = await edit({ PowerSwitch: 1, BrightValue: 333 });
    if (path.length > 0) await phone.drag("亮度", path.map(onTrack));
    expect(await savedAfter()).toEqual([1, value]);
  },
);

// Angles run clockwise from the top, so a point to the right is hue 90 and one to the left 270.
// The hole still gives a direction, with saturation 0; the exact centre has none and leaves hue
// 200 and saturation 30 as they were.
test.each([
  ["on the rim", onRing(120, 0), { h: 90, s: 100 }],
  ["beyond it", onRing(-200, 0), { h: 270, s: 100 }],
  ["halfway", onRing(0, -85), { h: 0, s: 50 }],
  ["in the hole", onRing(10, 0), { h: 90, s: 0 }],
  ["at the very centre", onRing(0, 0), { h: 200, s: 30 }],
])("a colour is the ring's, touched %s, with the slider's brightness", async (_, point, color) => {
  const { phone, savedAfter } = await edit({ ColorHSV: packed({ h: 200, s: 30, v: 80 }) });
  expect([phone.value("RGB色彩"), phone.value("亮度")]).toEqual([200, 80]);
  await phone.drag("RGB色彩", [point]);
  await phone.drag("亮度", [onTrack(50)]);
  expect(await savedAfter()).toEqual([packed({ ...color, v: 50 })]);
});

// The bottom of the ring is the cold end, 5700 K. A quarter turn is half the range: 2700 + 0.5 *
// 3000 = 4200 K, which is 500 on the lamp's scale.
test("the white ring tells its kelvin only under a finger, and hands back the lamp's own scale", async () => {
  const { phone, savedAfter } = await edit({ ColorTemperature: 0 });
  const finger = await phone.touch("色温", onRing(0, 100));
  expect(phone.sees("5700K")).toBe(true);
  await finger.move(onRing(-100, 0));
  expect(phone.sees("4200K")).toBe(true);
  await finger.lift();
  expect(phone.sees("K")).toBe(false);
  expect(await savedAfter()).toEqual([500]);
});

test("only its buttons close the editor, and what was cancelled is gone at the next opening", async () => {
  const { phone, open, savedAfter } = await edit({ PowerSwitch: 1 });
  await phone.tap("状态");
  await phone.back();
  expect(phone.value("状态")).toBe(false);
  await phone.tap("取消");
  await open();
  expect(phone.value("状态")).toBe(true);
  await phone.tap("状态");
  expect(await savedAfter()).toEqual([0]);
});

// `translateValueName` returns nothing for it, so just the two buttons are drawn.
test("an unknown property has no control, and keeps its value", async () => {
  const { phone, savedAfter } = await edit({ FlipAngle: 45 });
  expect(phone.texts).toEqual(["取消", "确认"]);
  expect(await savedAfter()).toEqual([45]);
});
