import { glyph, red, theme } from "./pen.mjs";
import { body, glow, led, stage } from "./stage.mjs";

/** A round detector on the ceiling, seen from below at an angle. */
const detector = (mark, color) =>
  stage(
    false,
    `<circle filter="url(#soft)" cx="125" cy="125" r="66" fill="url(#body)" />
    <circle cx="125" cy="125" r="50" fill="#fff" stroke="${body.edge}" stroke-width="1.5" />
    ${Array.from({ length: 24 }, (_, i) => `<rect x="123.5" y="64" width="3" height="7" rx="1.5" fill="${body.edge}" transform="rotate(${i * 15} 125 125)" />`).join("")}
    ${glyph(mark, { x: 125, y: 122, size: 50, color, stroke: 3 })}
    ${led(125, 161, true, 2.5)}`,
  );

export const gas = detector("flame", theme);
export const smoke = detector("alarm-smoke", body.dark);
export const siren = detector("urgent", red);
export const motion = detector("walk", theme);

export const water = stage(
  false,
  `<ellipse cx="125" cy="180" rx="86" ry="20" fill="#8ec9ff" opacity=".55" /><ellipse cx="125" cy="178" rx="60" ry="13" fill="#5fb2ff" opacity=".5" />
  <rect filter="url(#soft)" x="73" y="112" width="104" height="60" rx="24" fill="url(#body)" />
  ${glyph("droplet", { x: 125, y: 142, size: 36, color: "#3f9dff", stroke: 3 })}
  <path d="M125 46 c14 20 20 28 20 37 a20 20 0 0 1 -40 0 c0 -9 6 -17 20 -37 Z" fill="#5fb2ff" />`,
);

export const sos = stage(
  false,
  `<rect filter="url(#soft)" x="65" y="65" width="120" height="120" rx="26" fill="url(#body)" />
  <circle cx="125" cy="125" r="42" fill="${red}" /><circle cx="125" cy="125" r="42" fill="none" stroke="#fff" stroke-width="4" opacity=".35" />
  <text x="125" y="135" text-anchor="middle" font-family="Noto Sans CJK SC, sans-serif" font-size="27" font-weight="700" fill="#fff">SOS</text>`,
);

export const door = stage(
  false,
  `<rect x="0" y="0" width="112" height="250" fill="#c9d1de" /><rect x="112" y="0" width="6" height="250" fill="#aab4c5" />
  <rect filter="url(#soft)" x="58" y="74" width="44" height="102" rx="13" fill="url(#body)" />
  <rect filter="url(#soft)" x="130" y="92" width="26" height="66" rx="9" fill="url(#body)" />
  ${led(80, 96, true, 3.5)}
  ${[172, 186, 200].map((x, i) => `<path d="M${x} ${112 - i * 6} q${8 + i * 2} ${13 + i * 6} 0 ${26 + i * 12}" fill="none" stroke="${glow.deep}" stroke-width="4.5" stroke-linecap="round" opacity="${1 - i * 0.3}" />`).join("")}`,
);

export const climate = stage(
  false,
  `<rect filter="url(#soft)" x="61" y="61" width="128" height="128" rx="28" fill="url(#body)" />
  <rect x="75" y="75" width="100" height="100" rx="18" fill="#eaf0e8" />
  <text x="125" y="126" text-anchor="middle" font-family="Noto Sans CJK SC, sans-serif" font-size="38" font-weight="500" fill="${body.ink}">24°</text>
  ${glyph("droplet", { x: 106, y: 151, size: 18, color: "#3f9dff", stroke: 2 })}
  <text x="118" y="158" font-family="Noto Sans CJK SC, sans-serif" font-size="19" fill="${body.dark}">52%</text>`,
);
