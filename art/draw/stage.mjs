// The round view into a room in which every device is shown: cool while it is off, warm while it is on.
import { downwards, outwards, svg } from "./pen.mjs";

/** Device bodies and their shades. */
export const body = { light: "#ffffff", shade: "#e8ecf3", edge: "#cfd6e2", dark: "#8590a5", ink: "#3b4558" };
/** What glows. */
export const glow = { white: "#fffdf6", pale: "#ffe9bf", warm: "#ffc866", deep: "#ff9d1f" };

const walls = {
  false: ["#d5dce9", "#b0bbcf"],
  true: ["#ffe2b0", "#ffbe63"],
  cold: ["#e3f2ff", "#a9d4ff"],
  fresh: ["#def6ee", "#a6e2cf"],
};

/** `on` is false, true, or the name of another wall. 250 units square, the round view's middle at (125, 125). */
export const stage = (on, inside) =>
  svg(
    250,
    250,
    `<defs>
      ${downwards("wall", ...walls[on])}
      ${downwards("body", body.light, body.shade)}
      ${downwards("metal", "#5b667b", body.ink)}
      ${downwards("lit", glow.white, glow.warm)}
      ${outwards("halo", "#ffffff", "#fff1cfcc", "#ffe2a000")}
      ${downwards("beam", "#fffdf2f2", "#fff0c8aa", "#ffe6ad00")}
      <filter id="soft" x="-30%" y="-30%" width="160%" height="170%"><feDropShadow dx="0" dy="5" stdDeviation="5" flood-color="${on === true ? "#a8661a" : "#36425c"}" flood-opacity=".2" /></filter>
      <filter id="blur" x="-60%" y="-60%" width="220%" height="220%"><feGaussianBlur stdDeviation="7" /></filter>
      <clipPath id="round"><circle cx="125" cy="125" r="112" /></clipPath>
    </defs>
    <g clip-path="url(#round)"><rect x="13" y="13" width="224" height="224" fill="url(#wall)" />${inside}</g>`,
  );

/** A small signal lamp. */
export const led = (x, y, on, r = 3) =>
  (on ? `<circle cx="${x}" cy="${y}" r="${r * 3}" fill="url(#halo)" />` : "") +
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${on ? glow.deep : body.edge}" />`;
