import { icon, pale, svg } from "./draw/pen.mjs";

export const folder = "modules/GatewayScreenPanel/screen/images";

const slot = (x, y) =>
  `<rect x="${x}" y="${y}" width="28" height="22" rx="5" fill="none" stroke="#c9cdd6" stroke-width="1.5" stroke-dasharray="4 3" />`;

export const pictures = {
  trash_can: icon("trash", { color: pale, stroke: 1.6 }),
  // a wall screen with four empty places, above its keys
  list_empty: svg(
    140,
    140,
    `<ellipse cx="70" cy="122" rx="46" ry="5" fill="#e6e8ee" />
    <rect x="25" y="20" width="90" height="94" rx="13" fill="#dcdfe7" />
    <rect x="31" y="26" width="78" height="66" rx="8" fill="#fff" />
    ${slot(39, 34)}${slot(73, 34)}${slot(39, 62)}${slot(73, 62)}
    ${[39, 62, 85].map((x) => `<rect x="${x}" y="101" width="16" height="4" rx="2" fill="#fff" />`).join("")}`,
  ),
};
