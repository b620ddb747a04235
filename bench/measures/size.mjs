/*
 * Measures the size of the scripts that the first page requests, plain and gzipped, and of the
 * Android bundle, which it builds itself.
 */
import { execFileSync } from "node:child_process";
import { readFileSync, statSync } from "node:fs";
import { gzipSync } from "node:zlib";

const sum = (numbers) => numbers.reduce((total, number) => total + number, 0);

/** @type {import("../run.mjs").Measure[]} */
export const measures = [
  {
    name: "size",
    runs: 1,
    async run(page) {
      const scripts = [];
      // Must be listening before the page opens, or the first scripts would be missed. Sizes come
      // from the files under `dist/web`, not from the responses.
      page.on("request", (request) => {
        if (request.resourceType() === "script")
          scripts.push(readFileSync(`dist/web${new URL(request.url()).pathname}`));
      });
      await page.goto("/#客厅灯", { waitUntil: "networkidle" });
      // Blocks until the build is done and throws if it fails, so an old bundle isn't measured.
      execFileSync("npm", ["run", "build", "android"], { stdio: ["ignore", "ignore", "inherit"] });
      return {
        "kB script until the first page stands": sum(scripts.map((script) => script.length)) / 1000,
        "kB of it on the way, with gzip": sum(scripts.map((script) => gzipSync(script).length)) / 1000,
        "kB Android bytecode": statSync("dist/android/index.android.bundle").size / 1000,
      };
    },
  },
];
