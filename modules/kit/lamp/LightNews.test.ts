/*
 * Replays short scripts of reports, writes, answers and pauses on one LightNews under fake time,
 * then compares what it has handed to its show callback. Writes are answered in the order they
 * were begun, so the place of a boolean in the script decides how long a write waits. The table
 * covers the length of a burst, the effect of taken and refused commands, and the coupling of
 * colour, white and mode.
 */
import type { ThingPropertyMap } from "../../base/host/types";
import type { Outcome } from "../../base/util/Outcome";
import { LightNews } from "./LightNews";

/** The lamp reports; a property is written; the oldest write that waits is answered; milliseconds pass. */
type Step = ThingPropertyMap | string | boolean | number;
const [taken, refused] = [true, false];

// A burst ends 5000 ms after its first report. In the fade row 300 comes at 0 and the command at
// 4000, so 400 opens a new burst that is due at 9000; the script ends at 8900 and nothing shows.
test.each<[string, Step[], ThingPropertyMap]>([
  ["nothing for five seconds", [{ BrightValue: 300 }, 4900], {}],
  ["then the last report", [{ BrightValue: 300 }, 3000, { BrightValue: 900 }, 2000], { BrightValue: 900 }],
  ["none from before a command that was taken", [{ BrightValue: 300 }, "BrightValue", taken, 5000], {}],
  ["one from before a refused command", [{ BrightValue: 300 }, "BrightValue", refused, 5000], { BrightValue: 300 }],
  ["none while a command waits", [{ BrightValue: 300 }, "BrightValue", 9000], {}],
  ["but at once after its refusal", [{ BrightValue: 300 }, "BrightValue", 9000, refused], { BrightValue: 300 }],
  ["one that came while it waited", ["BrightValue", { BrightValue: 300 }, taken, 5000], { BrightValue: 300 }],
  ["none that tells of a fade", [{ BrightValue: 300 }, 4000, "BrightValue", { BrightValue: 400 }, taken, 4900], {}],
  ["no white from before a colour", [{ AbsCtValue: 3000 }, "ColorHSV", taken, 5000], {}],
  ["a colour from before a brightness", [{ ColorHSV: 99 }, "BrightValue", taken, 5000], { ColorHSV: 99 }],
  ["no mode alone", [{ ColorMode: 1 }, 9000], {}],
  [
    "a mode with the next light",
    [{ ColorMode: 1 }, 9000, { BrightValue: 300 }, 5000],
    { ColorMode: 1, BrightValue: 300 },
  ],
  [
    "no mode from before a colour that waits",
    [{ ColorMode: 1 }, "AbsCtValue", { BrightValue: 300 }, 5000],
    { BrightValue: 300 },
  ],
])("of a lamp's reports the panel shows %s", async (_what, steps, expected) => {
  jest.useFakeTimers();
  const shown: ThingPropertyMap = {};
  const news = new LightNews((identifier, value) => (shown[identifier] = value));
  const answers: ((outcome: Outcome) => void)[] = [];
  for (const step of steps) {
    if (typeof step === "string")
      void news.runWrite(news.begin(), [step], () => new Promise<Outcome>((resolve) => answers.push(resolve)));
    else if (typeof step === "boolean")
      answers.shift()?.(step ? { ok: true, value: undefined } : { ok: false, failure: {} });
    else if (typeof step === "object")
      for (const [identifier, value] of Object.entries(step)) news.report(identifier, value);
    // Even 0 ms is needed: it lets the promise callbacks run, so runWrite has marked or dropped an
    // answered write before the next step.
    await jest.advanceTimersByTimeAsync(typeof step === "number" ? step : 0);
  }
  expect(shown).toEqual(expected);
});
