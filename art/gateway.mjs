/*
 * Draws three icons of the gateway's pages and a Wi-Fi sign in three strengths. Its variants come
 * from one function and differ only in their colour and in how many waves carry it.
 */
import { green, icon, pale, svg, theme } from "./draw/pen.mjs";

export const folder = "modules/kit/gateway/resource/images";

/** The sign of Wi-Fi on a disc: its dot and so many of its three waves have the colour. */
function signal(waves, color) {
  // The arc's ends lie at 45° to either side above (70, 94), which makes it a quarter circle. For
  // i = 1 the radius is 32 and the reach about 22.6, so it runs from (47.4, 71.4) to (92.6, 71.4).
  // Waves from number `waves` on stay grey.
  const wave = (i) => {
    const reach = (17 + 15 * i) * Math.SQRT1_2;
    const radius = reach * Math.SQRT2;
    return `<path d="M${70 - reach} ${94 - reach}A${radius} ${radius} 0 0 1 ${70 + reach} ${94 - reach}" stroke="${i < waves ? color : "#e2e4ea"}" />`;
  };
  return svg(
    140,
    140,
    `<circle cx="70" cy="70" r="70" fill="${color}" opacity=".12" /><circle cx="70" cy="70" r="56" fill="#fff" />
    <g fill="none" stroke-width="7" stroke-linecap="round">${[0, 1, 2].map(wave).join("")}</g><circle cx="70" cy="93" r="5.5" fill="${color}" />`,
  );
}

export const pictures = {
  sub_device_manage: icon("sitemap", { size: 32, color: theme, stroke: 2.1 }),
  icon_fail: icon("wifi-off", { size: 20, color: theme, stroke: 1.7 }),
  icon_next: icon("chevron-right", { size: 15, color: "#fff", stroke: 1.4 }),
  pic_wifi: signal(3, green),
  pic_wifi_2: signal(2, theme),
  pic_wifi_1: signal(1, pale),
};
