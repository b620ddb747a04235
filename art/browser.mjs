import { svg, theme } from "./draw/pen.mjs";

export const folder = "public";
export const format = "ico";
export const scales = { "": 2 };

/** The app's icon, as on the simulated phone's home screen. */
export const pictures = {
  favicon: svg(
    32,
    32,
    `<rect width="60" height="60" rx="16" fill="${theme}" />
    <path d="M30 13L12 28.5v18.5h12V36h12v11h12V28.5z" fill="#fff" stroke="#fff" stroke-width="3" stroke-linejoin="round" />`,
    "0 0 60 60",
  ),
};
