/*
 * Checks which texts count as no name and which hold an emoji: "🤣" is U+1F923, above the range's
 * end at U+1F77F, so it doesn't count.
 */
import { Util } from "./nameRules";

test.each([
  [undefined, true],
  ["", true],
  ["   ", true],
  [" a ", false],
  ["\t", false],
  ["\u3000", false],
])("%j is no name: %s", (text, isNull) => expect(Util.isNull(text)).toBe(isNull));

test.each([
  ["😀", true],
  ["我家😀", true],
  ["🤣", false],
  ["☀", true],
  ["a☀", false],
  ["©", true],
  ["a©", false],
  ["1\u20e3", true],
  ["儿童房", false],
])("%s holds an emoji: %s", (text, isEmoji) => expect(Util.isEmojiCharacter(text)).toBe(isEmoji));
