// Prints the median of each number, and in brackets its range. Every file in measures/ exports a list `measures`.
// `npm run bench -- drag` runs only what is called so; `--slow 4` slows the CPU four times, to about a cheap phone's;
// `--runs 1` runs each measure once.
import { execFileSync, spawn } from "node:child_process";
import { readdirSync } from "node:fs";
import { parseArgs } from "node:util";
import { chromium } from "@playwright/test";

/**
 * `run` gets a fresh page and answers numbers under their names, unit included.
 * @typedef {{ name: string, runs?: number, run: (page: import("@playwright/test").Page) => Promise<Record<string, number>> }} Measure
 */

const RUNS = 9;
const port = 20000 + (process.pid % 10000);
const { values: options, positionals } = parseArgs({
  options: { slow: { type: "string", default: "1" }, runs: { type: "string" } },
  allowPositionals: true,
});

const folder = new URL("measures/", import.meta.url);
const files = await Promise.all(readdirSync(folder).map((file) => import(new URL(file, folder))));
const wanted = files.flatMap((file) => file.measures).filter(({ name }) => name.includes(positionals[0] ?? ""));

function summary(numbers) {
  const sorted = numbers.toSorted((a, b) => a - b).map(Math.round);
  const median = String(sorted[sorted.length >> 1]).padStart(8);
  return sorted.length > 1 ? `${median} (${sorted[0]} to ${sorted.at(-1)})` : median;
}

// as users get it: the log takes a quarter of a tap's time
process.env.EXPO_PUBLIC_RELEASE = "true";
console.log("Building…");
execFileSync("npm", ["run", "build:web"], { stdio: ["ignore", "ignore", "inherit"] });
const server = spawn("expo", ["serve", "dist/web", "--port", port], { stdio: "ignore" });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium" });

try {
  const baseURL = `http://127.0.0.1:${port}`;
  while (!(await fetch(baseURL).catch(() => false))) await new Promise((next) => setTimeout(next, 100));
  for (const { name, run, runs = RUNS } of wanted) {
    const found = [];
    for (let i = 0; i < Number(options.runs ?? runs); i++) {
      // a context of its own: nothing is cached
      const context = await browser.newContext({ baseURL, viewport: { width: 375, height: 812 }, hasTouch: true });
      const page = await context.newPage();
      const devTools = await context.newCDPSession(page);
      await devTools.send("Emulation.setCPUThrottlingRate", { rate: Number(options.slow) });
      found.push(await run(page));
      await context.close();
    }
    console.log(`\n${name}`);
    for (const what of Object.keys(found[0])) {
      console.log(summary(found.map((each) => each[what])), what);
    }
  }
} finally {
  await browser.close();
  server.kill();
}
