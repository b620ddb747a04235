import { downwards, glyph, grey, ink, svg, theme } from "./pen.mjs";
import { body } from "./stage.mjs";

/** A phone holds its QR code before the lens of a device; how far apart they are is part of the picture. */
export const showCode = svg(
  375,
  189,
  `<defs>
    ${downwards("body", body.light, body.shade)}
    <filter id="soft" x="-30%" y="-30%" width="160%" height="170%"><feDropShadow dx="0" dy="4" stdDeviation="5" flood-color="#36425c" flood-opacity=".2" /></filter>
  </defs>
  <path d="M157 58 L238 84 V104 L157 130 Z" fill="${theme}" opacity=".16" />
  <rect filter="url(#soft)" x="68" y="20" width="84" height="148" rx="16" fill="${body.ink}" />
  <rect x="74" y="26" width="72" height="136" rx="11" fill="#fff" />
  ${glyph("qrcode", { x: 110, y: 94, size: 62, color: ink, stroke: 4 })}
  <rect filter="url(#soft)" x="238" y="52" width="84" height="84" rx="20" fill="url(#body)" />
  <circle cx="280" cy="94" r="19" fill="${body.ink}" />
  <circle cx="280" cy="94" r="10" fill="#5b667b" />
  <circle cx="276" cy="90" r="3.5" fill="#fff" opacity=".8" />
  <circle cx="308" cy="66" r="3.5" fill="${theme}" />
  <path d="M166 150 H228 M172 145 L166 150 L172 155 M222 145 L228 150 L222 155" fill="none" stroke="${grey}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round" />
  <text x="197" y="172" text-anchor="middle" font-family="Noto Sans CJK SC, sans-serif" font-size="13" fill="${grey}">10–20 cm</text>`,
);
