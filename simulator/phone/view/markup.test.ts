/*
 * Checks which line breaks, texts and colours `parseMarkup` keeps, and that scripts, images and
 * further styles don't get through.
 */
import { parseMarkup } from "./markup";

test.each([
  ["a line<br>and the next", "a line\nand the next"],
  ["<div>one</div><div>two</div>", "one\ntwo"],
  ["<script>x</script><img src=x onerror=y>&lt;b&gt; 1 < 2", "x<b> 1 < 2"],
])("%s", (source, text) => {
  // One run is expected, since neighbours of the same colour merge. `toEqual` passes over its
  // undefined `color`.
  expect(parseMarkup(source)).toEqual([{ text }]);
});

test("only a colour gets through to a span's style", () => {
  const source = `a <font color="#FE3824">b</font> <font color="red;background:url(x)">c</font>`;
  expect(parseMarkup(source)).toEqual([
    { text: "a " },
    { text: "b", color: "#FE3824" },
    { text: " " },
    { text: "c", color: "red" },
  ]);
});
