// Prints the median of each number in measures.mjs, and in brackets its range. `npm run bench -- drag` runs only what is called so.
import { execFileSync, spawn } from "node:child_process";
import { chromium } from "@playwright/test";
import { measures } from "./measures.mjs";

const RUNS = 9;
const port = 20000 + (process.pid % 10000);
const wanted = measures.filter(({ name }) => name.includes(process.argv[2] ?? ""));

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
    for (let i = 0; i < runs; i++) {
      // a context of its own: nothing is cached
      const context = await browser.newContext({ baseURL, viewport: { width: 375, height: 812 }, hasTouch: true });
      found.push(await run(await context.newPage()));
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
