/*
 * Turns markup from the cloud into runs of text with an optional colour, and draws these as spans.
 * React sets the text itself, so no HTML of the source ever reaches the page.
 */
import * as React from "react";

interface Run {
  text: string;
  color?: string;
}

const ENTITIES: Record<string, string> = { amp: "&", lt: "<", gt: ">", quot: '"', apos: "'", nbsp: "\u00a0" };

/**
 * One pass only: "&amp;lt;" becomes "&lt;", not "<". Unknown names stay as they are.
 */
const plain = (text: string) => text.replace(/&(\w{1,8});/g, (all, name: string) => ENTITIES[name] ?? all);

/** Texts from the cloud may hold `br`, `div` and `font color`. Of every other tag only the text stays. */
export function parseMarkup(source: string): Run[] {
  const runs: Run[] = [];
  // The colours of the open `font` tags, innermost last. A tag without a readable colour repeats
  // the outer one, so that each closing tag takes off just its own.
  const colors: (string | undefined)[] = [];
  const add = (text: string) => {
    const color = colors.at(-1);
    const last = runs.at(-1);
    if (last && last.color === color) last.text += text;
    else if (text) runs.push({ text, color });
  };
  const startLine = () => {
    // Between "</div>" and "<div>" only the first adds a break, as the second finds it there.
    if (runs.length > 0 && !runs.at(-1)!.text.endsWith("\n")) add("\n");
  };
  // The last alternative takes a "<" that opens no tag as text, as in "1 < 2".
  for (const [, tag, rest = "", text = ""] of source.matchAll(/<(\/?[a-z][a-z0-9]*)([^<>]*)>|([^<]+|<)/gi)) {
    const name = tag?.toLowerCase();
    if (!name) add(plain(text));
    else if (name === "br") add("\n");
    else if (name === "div" || name === "/div") startLine();
    else if (name === "font")
      colors.push(/\bcolor\s*=\s*["']?(#[0-9a-f]{3,8}|[a-z]{1,20})\b/i.exec(rest)?.[1] ?? colors.at(-1));
    else if (name === "/font") colors.pop();
  }
  // The break that a closing `div` leaves at the very end would show as an empty line.
  const last = runs.at(-1);
  if (last) last.text = last.text.replace(/\n$/, "");
  return runs;
}

/** Its element keeps line breaks. */
export const Markup = ({ source }: { source: string }) =>
  parseMarkup(source).map(({ text, color }, i) => (
    <span key={i} style={{ color }}>
      {text}
    </span>
  ));
