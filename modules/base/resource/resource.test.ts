/*
 * Checks the shared resource tables by value: lengths and notch detection on simulated phones,
 * then pictures and one order text. Each simulated phone gets a freshly loaded table, while
 * pictures and texts are imported once.
 */
import { images } from "./images";
import { strings } from "./strings";

/** The table as it stands on a phone of this kind. */
function dimensOn(platform: "ios" | "android", width: number, height: number, fontScale = 1) {
  // Without the reset, `require` would return the table cached for an earlier phone.
  jest.resetModules();
  // Unlike `jest.mock`, `doMock` isn't hoisted, so it can use the arguments; it must precede the
  // `require`.
  jest.doMock("../phone/platform", () => ({ platform, readScreen: () => ({ width, height, fontScale }) }));
  return (require("./dimens") as typeof import("./dimens")).dimens;
}

// Text takes the smaller ratio to 375 x 812: at 414 x 896, 896/812 gives 17.655, not 17.664.
// Enlargement is divided out: 16 / 1.5 = 10.667.
test.each([
  { phone: "375 x 812", width: 375, height: 812, fontScale: 1, spacing: 16, bar: 44, text: 16 },
  { phone: "375 x 812, text enlarged", width: 375, height: 812, fontScale: 1.5, spacing: 16, bar: 44, text: 10.667 },
  {
    phone: "414 x 896: text follows the height",
    width: 414,
    height: 896,
    fontScale: 1,
    spacing: 17.664,
    bar: 48.552,
    text: 17.655,
  },
  {
    phone: "360 x 780: text follows the width",
    width: 360,
    height: 780,
    fontScale: 1,
    spacing: 15.36,
    bar: 42.266,
    text: 15.36,
  },
])("lengths of the design on $phone", ({ width, height, fontScale, spacing, bar, text }) => {
  const dimens = dimensOn("android", width, height, fontScale);
  expect(dimens.scale(16)).toBeCloseTo(spacing, 3);
  expect(dimens.scaleHeight(44)).toBeCloseTo(bar, 3);
  expect(dimens.fontSize16).toBeCloseTo(text, 3);
});

test.each([
  ["ios", 375, 812, true],
  ["ios", 414, 896, true],
  ["ios", 393, 852, true],
  ["ios", 375, 667, false],
  ["ios", 812, 375, false],
  ["android", 360, 780, false],
] as const)("%s %i x %i has a notch: %s", (os, width, height, notch) => {
  const dimens = dimensOn(os, width, height);
  expect(dimens.isIphoneX).toBe(notch);
  // Sides come sorted even for 812 x 375, which still counts as without notch.
  expect([dimens.screenWidth, dimens.screenHeight]).toEqual([Math.min(width, height), Math.max(width, height)]);
});

test("every picture is there", () => {
  // Entries must be called: a function is itself truthy.
  for (const picture of Object.values(images)) expect(picture()).toBeTruthy();
});

test("an order is summed up with the time of its creation", () => {
  expect(strings.order.orderSummary("2024-03-05 08:09:07", "门锁", "7天循环", 12.5)).toBe(
    "在2024年03月05日08时09分07秒，给门锁设备购买了7天循环服务，支付了12.5元",
  );
});
