// Takes the two pictures of the README, from the browser's build.
import { spawn } from "node:child_process";
import { chromium } from "@playwright/test";

/** Addresses on the phone, in the order in which they stand side by side. */
const SCREENS = ["main", "电视灯带", "客厅梦幻帘", "客厅轨道灯", "入户门锁", "main/LightBoxListPage"];
const PHONE = { width: 375, height: 812 };
/** Time for a panel to load, link and come to rest. */
const SETTLED_MS = 3000;

/**
 * The process number gives a port from 20000 to 29999, so runs side by side seldom collide: 123456
 * leads to 23456.
 */
const port = 20000 + (process.pid % 10000);
const baseURL = `http://127.0.0.1:${port}`;
const server = spawn("expo", ["serve", "dist/web", "--port", port], { stdio: "ignore" });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium" });

async function pictureOf(address, options, path) {
  const page = await browser.newPage({ baseURL, locale: "zh-CN", ...options });
  await page.goto(`/#${address}`, { waitUntil: "networkidle" });
  await page.waitForTimeout(SETTLED_MS);
  const guide = page.getByRole("dialog").getByRole("button");
  // `isVisible` answers at once without waiting, so a dialog must have appeared within SETTLED_MS
  // to be closed here.
  if (await guide.isVisible()) {
    await guide.click();
    await guide.waitFor({ state: "hidden" });
  }
  // Without a `path` nothing is written to disk, and the picture lives on only in the returned
  // base64 text.
  const picture = await page.screenshot({ path });
  await page.close();
  return picture.toString("base64");
}

try {
  // `fetch` rejects until the server listens; after that any response ends the loop, even one with
  // an error status.
  while (!(await fetch(baseURL).catch(() => false))) await new Promise((next) => setTimeout(next, 100));
  await pictureOf("客厅梦幻帘", { viewport: { width: 1440, height: 900 } }, "docs/desk.png");

  const phones = [];
  for (const address of SCREENS) phones.push(await pictureOf(address, { viewport: PHONE, hasTouch: true }));
  // Six screens give 2520 pixels, enough for the 2418 they fill: 6 × 375, five gaps and two
  // paddings of 24.
  const sheet = await browser.newPage({ viewport: { width: SCREENS.length * 420, height: 900 } });
  await sheet.setContent(`
    <style>
      main { display: inline-flex; gap: 24px; padding: 24px; background: #1f2633 }
      img { border-radius: 28px }
    </style>
    <main>${phones.map((png) => `<img src="data:image/png;base64,${png}">`).join("")}</main>`);
  await sheet.locator("main").screenshot({ path: "docs/panels.png" });
} finally {
  // Also after a failure, since an open browser or server would outlive the pictures and keep the
  // script from ending.
  await browser.close();
  server.kill();
}
