// Renders the pictures of every table in art/ to NAME.png and NAME@3x.png; `npm run art base` renders one table.
// The plain size is a must: the browser and the tests know no other.
import { mkdirSync, readdirSync } from "node:fs";
import { chromium } from "@playwright/test";

const wanted = process.argv.slice(2);
const tables = readdirSync("art")
  .filter((file) => file.endsWith(".mjs") && file !== "pen.mjs")
  .filter((file) => wanted.length === 0 || wanted.includes(file.replace(".mjs", "")));

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium" });
for (const file of tables) {
  const { folder, pictures } = await import(`../art/${file}`);
  mkdirSync(folder, { recursive: true });
  for (const [deviceScaleFactor, suffix] of [
    [1, ""],
    [3, "@3x"],
  ]) {
    const page = await browser.newPage({ deviceScaleFactor });
    for (const [name, svg] of Object.entries(pictures)) {
      await page.setContent(`<body style="margin: 0">${svg}</body>`);
      await page.locator("svg").screenshot({ path: `${folder}/${name}${suffix}.png`, omitBackground: true });
    }
    await page.close();
  }
  console.log(`${folder}: ${Object.keys(pictures).length} pictures`);
}
await browser.close();
