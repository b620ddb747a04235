/*
 * Turns the items saved for one element into the few words that its card shows. `hasCard` picks
 * the one item that stands for the element; `actionSummary` then takes it with the element's whole
 * block and hands both to the function for its kind of device. Conditions on lights can use
 * `lightSummary` directly. Nothing here changes an item or the block passed in.
 */
import { hsv2Hex, int10ToHsv } from "../../kit/light/hsv";
import { color_perToControl } from "../../kit/light/scales";
import * as known from "../model/constants";
import { isLight, kindOf, elementNumber } from "../model/devices";
import { type Item, numberOf, textOf, valueOf } from "../model/items";
import { strings } from "../resource";

// What a card says of its element's items. A value that is missing leaves its line out.

export interface Summary {
  lines: string[];
  /** The colour of a dot before the first line. */
  dot?: string;
}

const words = strings.CreatManualScene;

/**
 * Drops the number of a loop, so "PowerSwitch_2" and "PowerSwitch" are the same property from here
 * on.
 */
const nameOf = ({ params }: Item) => textOf(params.propertyName).replace(/_\d+$/, "");
const isPower = (item: Item) => nameOf(item) === known.ONOFFELEMENT;
const descriptionOf = ({ params }: Item) => textOf(params.description).trim();
/**
 * Only the value 1 counts as on, whether saved as number or text.
 */
const onOff = (item: Item) => words.listCycleTimeState(Number(valueOf(item)) === 1);
const summary = (...lines: (string | undefined)[]): Summary => ({ lines: lines.filter((line) => !!line) as string[] });

const numberIn = (block: readonly Item[], property: string) => numberOf(block.find((it) => nameOf(it) === property));

/**
 * Zero is a value and gets its words; only undefined leaves the line out.
 */
const worded = (number: number | undefined, word: (number: number) => string) =>
  number === undefined ? undefined : word(number);

/** The other items of an element are shown on the card of this one. */
export function hasCard(item: Item): boolean {
  // A light is represented by its power item and a sheer curtain by its position, while each
  // action of a plain device has its own card. Delays and scenes to run get none.
  const kind = kindOf(item.params);
  if (item.uri === "c_event") return true;
  if (item.uri === "c_device") return isLight(item.params) ? isPower(item) : kind !== undefined;
  if (item.uri !== "a_device" || !kind) return false;
  return kind === "plain" || (kind === "sheerCurtain" ? nameOf(item) === known.CurtainPosition : isPower(item));
}

function getShowValue(item: Item): string | undefined {
  // Brightness is saved in thousandths: 200 gives "20%". Values below 10 would be cut to 0 and are
  // shown as "1%".
  const range = { lower: known.COLOR_MIN, upper: known.COLOR_MAX };
  return (
    worded(numberIn([item], known.LIGHTELEMENT), (value) => `${Math.trunc(value / 10) || 1}%`) ??
    worded(numberIn([item], known.TEMPERELEMENT), (value) => `${color_perToControl(value / 1000, range)}K`)
  );
}

/** "50%" of "亮度50%". The name of a loop's property ends in the loop's number, which is no part of the value. */
function figureOf(item: Item): string | undefined {
  if (!descriptionOf(item)) return getShowValue(item);
  const figure = descriptionOf(item).replace(/[\u4e00-\u9fa5]/g, "");
  // Without a loop number this is expected to be empty, and then the figure stays whole. For loop
  // 2, "270%" becomes "70%".
  const loop = elementNumber(item.params.propertyName).slice(1);
  return figure.startsWith(loop) ? figure.slice(loop.length) : figure;
}

/** Also of a colour lamp as a condition: its mode is a bare number, and it has its white twice. */
export function lightSummary(power: Item, block: readonly Item[]): Summary {
  // The absolute white is left out only if the relative one is there to speak for it; alone, it is
  // shown.
  const hasWhite = block.some((item) => nameOf(item) === known.TEMPERELEMENT);
  const unsaid = [known.ONOFFELEMENT, known.ColorMode, hasWhite && known.AbsCtValue];
  const values = block.filter((item) => !unsaid.includes(nameOf(item)));
  // Descending by name, which puts ColorTemperature before BrightValue: "5400K 70%". The sort
  // works in place, but on the array that `filter` has just made.
  const figures = values.sort((a, b) => nameOf(b).localeCompare(nameOf(a))).map(figureOf);
  return summary(figures.filter(Boolean).join(" "), onOff(power));
}

function rgbSummary(power: Item, block: readonly Item[]): Summary {
  // A lamp that is switched off shows just that, even if colour or brightness were saved with it.
  if (Number(valueOf(power)) !== 1) return summary(onOff(power));
  // Mode 0 and a missing mode both go on to the white branch below.
  if (numberIn(block, known.ColorMode)) {
    const color = int10ToHsv(numberIn(block, known.ColorHSV) ?? 100);
    if (!color) return { lines: [onOff(power)], dot: "#ffffff" };
    // The dot has the colour at full brightness, so that a dim one stays recognisable; the line
    // tells the real brightness.
    return { lines: [words.brightness(color.v)], dot: hsv2Hex({ ...color, v: 100 }) };
  }
  // Unlike in `getShowValue`, the decimal is kept: 555 gives 55.5.
  const white = summary(
    worded(numberIn(block, known.LIGHTELEMENT), (value) => words.brightness(value / 10)),
    worded(numberIn(block, known.AbsCtValue), (kelvin) => `${kelvin}K`),
  );
  // With neither brightness nor white saved, the card falls back to on or off.
  return white.lines.length > 0 ? white : summary(onOff(power));
}

function unitSummary(_power: Item, block: readonly Item[]): Summary {
  const line = (...names: string[]) =>
    block
      .filter((item) => names.includes(nameOf(item)))
      .map(descriptionOf)
      .join(" ")
      .trim();
  // Within a line the descriptions keep the order of the block, not that of the names given here.
  // A line without any item is dropped.
  return summary(line("DeviceMode", "DeviceWindSpeed"), line(known.ONOFFELEMENT, "Temperature"));
}

const sheerSummary = (_position: Item, block: readonly Item[]) =>
  summary(
    worded(numberIn(block, known.CurtainPosition), words.opening),
    worded(numberIn(block, known.FlipAngle), words.angle),
  );

function plainSummary(item: Item): Summary {
  const { pId, dataType, propertyValue } = item.params;
  // The saved description goes first; words are made from the number only when it is empty.
  if (nameOf(item) === known.CurtainPosition)
    return summary(descriptionOf(item) || worded(numberIn([item], known.CurtainPosition), words.position));
  // Compared as text, so a saved 1 and "1" find the same entry. A value that isn't listed leaves
  // the card without a line.
  if (Number(pId) === known.PRODUCT_ID.CAMERA)
    return summary(known.CAMER_VALUE_LIST.find(({ value }) => `${value}` === textOf(propertyValue))?.name);
  // A switch is worded by its value, whatever its description says. Anything else shows its
  // description, or the bare value if that is empty.
  const isOnOff = dataType === known.DATATYPE.BOOL || isPower(item);
  return summary(isOnOff ? onOff(item) : descriptionOf(item) || textOf(propertyValue));
}

const SUMMARIES = {
  plain: plainSummary,
  light: lightSummary,
  rgbLight: rgbSummary,
  unit: unitSummary,
  sheerCurtain: sheerSummary,
};

/**
 * A device of unknown kind is described as a plain one.
 */
export const actionSummary = (item: Item, block: readonly Item[]): Summary =>
  SUMMARIES[kindOf(item.params) ?? "plain"](item, block);
