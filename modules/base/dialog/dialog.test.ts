/*
 * Checks how replies and fault codes become words for the user, and how questions and the loading
 * indicator behave. The verdicts and the test for emptiness are plain tables of input and result.
 * The tests on the screen each get a new simulated phone and fake timers, so delayed work goes on
 * only when `pass` moves the time.
 */
import { Phone } from "../../../simulator/phone/Phone";
import { ErrorCode } from "./ErrorCode";
import { ModalUtil } from "./ModalUtil";
import { withLoading } from "./withLoading";

const faults = [{ statusCode: 3, faultTypeName: "设备离线" }];

// With three devices, `a` passes because "0" parses to 0, and `b` ends the search with 3, which
// gives "b" + "离线". `c` has no fault, parses to NaN and would fail too, but comes later. A null
// entry is read as an empty record, so it fails without a name.
test.each([
  ["a text code is a success too", { code: "200", message: "" }, { code: 200, msg: "操作成功" }],
  ["a missing answer is a failure", undefined, { code: 100, msg: "操作失败" }],
  ["the cloud's words come first", { code: 500, message: "busy" }, { code: 100, msg: "busy" }],
  [
    "the first device that failed speaks for all",
    {
      code: 200,
      result: {
        detail: [
          { nickName: "a", fault: { statusCode: "0", faultTypeName: "ok" } },
          { nickName: "b", fault: { statusCode: 3, faultTypeName: "离线" } },
          { nickName: "c" },
        ],
      },
    },
    { code: 100, msg: "b离线" },
  ],
  [
    "a device without a verdict has failed",
    { code: 200, result: { detail: [{ nickName: "c" }] } },
    { code: 100, msg: "c" },
  ],
  [
    "a null entry fails too",
    { code: 200, result: { detail: [null, { nickName: "c", fault: { statusCode: 3 } }] } },
    { code: 100, msg: "" },
  ],
])("the verdict on a batch: %s", (_rule, reply, verdict) => {
  expect(ErrorCode.errorToastLine(reply)).toEqual(verdict);
});

test("empty is what has nothing to show", () => {
  const empty = [undefined, null, "", 0, false, [], "null", {}, { left: undefined }];
  // JSON drops `undefined` but keeps `null`, so `{ a: null }` is full; a Date isn't a plain
  // object, so its lack of keys doesn't count.
  const full = [" ", "0", 1, true, [0], { a: null }, new Date()];
  expect([...empty, ...full].map((value) => ErrorCode.isNull(value))).toEqual([
    ...empty.map(() => true),
    ...full.map(() => false),
  ]);
});

describe("on the phone's screen", () => {
  let phone: Phone;
  beforeEach(() => {
    jest.useFakeTimers();
    phone = new Phone(() => () => {}).install();
  });
  const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);

  test("a known fault is named with its device, an unknown one by the fallback, and codes compare by type", () => {
    for (const code of [3, "3"]) ErrorCode.errorToast(code, "客厅灯", "绑定失败", faults);
    // Code 9 with an empty fallback closes the indicator without a toast, so three calls leave two
    // toasts.
    ErrorCode.errorToast(9, "客厅灯", "", null);
    expect(phone.toasts).toEqual(["客厅灯设备离线", "绑定失败"]);
  });

  test("null counts as absent, among the faults and as a name", () => {
    ErrorCode.errorToast(3, null, null, [null, ...faults]);
    expect(phone.toasts).toEqual(["设备离线"]);
  });

  test("a question is answered by the button that the user presses", async () => {
    // The index is the button: 0 cancels with false, 1 confirms with true.
    for (const [button, answer] of [false, true].entries()) {
      const answered = ModalUtil.onTip("删除设备");
      phone.screen.answer(phone.dialog!, button);
      expect(await answered).toBe(answer);
    }
    const name = ModalUtil.onInputTip("灯", "名称", "确认");
    phone.screen.answer(phone.dialog!, 0, "客厅灯");
    expect(await name).toBe("客厅灯");
  });

  test("the indicator closes also when the work fails, but not under the work that follows at once", async () => {
    await expect(withLoading("1", () => Promise.reject(new Error("no")))).rejects.toThrow("no");
    // This work starts right after the failed one and lasts 1000 ms. At 999 its text must still
    // show, so the earlier close may not hit it; 10 ms more carry it past its end.
    const next = withLoading("2", () => new Promise((resolve) => setTimeout(resolve, 1000)));
    await pass(999);
    expect(phone.loading).toBe("2");
    await pass(10);
    await next;
    expect(phone.loading).toBeUndefined();
  });
});
