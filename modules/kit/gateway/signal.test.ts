/*
 * Follows a report to what the user sees: `rssiOf` makes it a reading or nothing, and percentage,
 * grade and picture are all derived from that.
 */
import { images } from "./resource/images";
import { getWIFIQuality, getWIFIQualityImage, getWIFIQualityText, rssiOf } from "./signal";

// -60 and -70 still get the better grade, -71 no longer does. -20 would give 160% and -120 would
// give -40%, so both are clamped. The number 0 is no reading, the text "0" is one.
test.each([
  [-20, "100%", "信号良好", images.WIFIPIC],
  ["0", "100%", "信号良好", images.WIFIPIC],
  ["-55", "90%", "信号良好", images.WIFIPIC],
  [-60, "80%", "信号良好", images.WIFIPIC],
  [-65.25, "69.5%", "信号一般", images.WIFIPIC2],
  [-70, "60%", "信号一般", images.WIFIPIC2],
  [-71, "58%", "信号弱", images.WIFIPIC1],
  [-120, "0%", "信号弱", images.WIFIPIC1],
  [0, "", "", images.WIFIPIC1],
  ["", "", "", images.WIFIPIC1],
  [" ", "", "", images.WIFIPIC1],
  ["strong", "", "", images.WIFIPIC1],
  [undefined, "", "", images.WIFIPIC1],
])("a reported signal of %p is %p, %p", (reported, percent, grade, picture) => {
  const rssi = rssiOf(reported);
  expect([getWIFIQuality(rssi), getWIFIQualityText(rssi)]).toEqual([percent, grade]);
  expect(getWIFIQualityImage(rssi)).toEqual(picture());
});
