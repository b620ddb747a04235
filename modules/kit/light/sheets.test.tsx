/*
 * Checks how a light travels between a saved mode, the controls and the sheets. The first tests
 * are pure: `settingOf` turns a mode into fractions and `modeBodyOf` turns these back. The others
 * draw `LightModal` and `InputModal`, work them by role and text, and compare what the callbacks
 * were told. `said` collects these calls in order, so it shows both which control spoke and that a
 * reset kept silent.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { pick, slide } from "../../../simulator/finger";
import { colors } from "../../base/resource/colors";
import { InputModal } from "./InputModal";
import { LightModal } from "./LightModal";
import { type LightSetting, modeBodyOf, settingOf } from "./setting";

const kelvinRange = { lower: 2700, upper: 5700 };
const tap = (text: string) => fireEvent.press(screen.getByText(text));
const control = (name: string) => screen.getByRole("adjustable", { name });

const saved = { id: 1, name: "夜读", selectedIcon: "", unSelectIcon: "" };

test("a saved mode that nobody touches stays as it is", () => {
  // 31 values from 2700 to 5700 K, the whole range in steps of 100. Fractions keep three decimals,
  // so the way back relies on the step: 2800 K becomes 0.033, which is 2799 K, and the nearest
  // multiple of 100 is 2800 again.
  const kelvins = Array.from({ length: 31 }, (_, i) => ({ colorTemperature: 2700 + 100 * i, brightness: 0.55 }));
  for (const light of [{ rgbValue: "012c6437" }, ...kelvins]) {
    const setting = settingOf({ ...saved, ...light }, kelvinRange);
    expect(modeBodyOf(setting, "夜读", { ...kelvinRange, step: 100 })).toEqual({ ...light, name: "夜读" });
  }
});

test("a colour that can't be read opens as white", () => {
  expect(settingOf({ ...saved, rgbValue: "12c6437" }, kelvinRange)).toEqual({ h: 0, s: 0, v: 100 });
});

const said: unknown[][] = [];
// Emptied in place, because the callbacks in `sheet` push into this very array.
beforeEach(() => void (said.length = 0));

const sheet = (start: LightSetting, hasWheel = true, visible = true) => (
  <LightModal
    visible={visible}
    start={start}
    hasWheel={hasWheel}
    kelvinRange={kelvinRange}
    onColor={(light) => said.push(["colour", light])}
    onLight={(light) => said.push(["brightness", light])}
    onCancel={() => {}}
    onSure={(light) => said.push(["sure", light])}
  />
);

test("each control keeps what the other has set, also when the page is drawn anew", () => {
  render(sheet({ h: 300, s: 100, v: 50 }));
  pick(control("颜色"), { h: 120, s: 100 });
  // The start is a new object with equal values; it must not undo the hue of 120 that was just
  // picked.
  screen.rerender(sheet({ h: 300, s: 100, v: 50 }));
  slide(control("亮度"), 55);
  tap("确认");
  expect(said).toEqual([
    ["colour", { h: 120, s: 100, v: 50 }],
    ["brightness", { h: 120, s: 100, v: 55 }],
    ["sure", { h: 120, s: 100, v: 55 }],
  ]);
});

test("the ring's sheet goes back to the start without telling the lamp, and opens on the next mode", () => {
  const start = { temperature: 0.5, brightness: 0.5 };
  render(sheet(start, false));
  // The ring moves in steps of 50 / 3000, rounded to 0.01667. The stop nearest to 80 % is the
  // 48th, hence the 0.80016 expected below.
  slide(control("色温"), 80);
  slide(control("亮度"), 0);
  expect(screen.getByText("1%")).toBeVisible();
  // a dark theme's own colour can't be read on the button
  expect(screen.getByText("恢复默认")).toHaveStyle({ color: colors.colorFontMain });
  tap("恢复默认");
  tap("确认");
  const next = { temperature: 1, brightness: 0.2 };
  // Closed with the old start and then opened with the next one, as a page does between two modes.
  screen.rerender(sheet(start, false, false));
  screen.rerender(sheet(next, false));
  tap("确认");
  expect(said.map(([what]) => what)).toEqual(["colour", "brightness", "sure", "sure"]);
  expect(said.slice(1).map(([, light]) => light)).toEqual([{ temperature: 0.80016, brightness: 0.01 }, start, next]);
});

test("the dialog for a name keeps what was typed until it is confirmed", () => {
  const onSure = jest.fn();
  const dialog = (visible: boolean) => <InputModal visible={visible} onCancel={() => {}} onSure={onSure} />;
  const field = () => screen.getByPlaceholderText("请输入收藏光色名称");
  render(dialog(true));
  fireEvent.changeText(field(), " 夜读 ");
  tap("取消");
  screen.rerender(dialog(false));
  screen.rerender(dialog(true));
  tap("确认");
  expect(onSure).toHaveBeenCalledWith(" 夜读 ");
  expect(field().props.value).toBe("");
});
