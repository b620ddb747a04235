// Renders the pictures of each table in art/ with Chromium; `npm run art base` renders one table. A table exports the
// folder its pictures go to, and their drawings by file name. Drawings are made with art/draw/pen.mjs, mostly from icons
// of one family: search their names in node_modules/@iconify-json/tabler/icons.json. The files are committed.
import { mkdirSync, readdirSync } from "node:fs";
import { chromium } from "@playwright/test";

/** File name endings and their pixels per unit. The plain size is a must: browsers and tests know no other. */
const forPhones = { "": 1, "@3x": 3 };

/** A table may ask for "jpg": soft light over a whole picture takes a tenth of the bytes. Browsers take a PNG as "ico". */
const FORMATS = { png: { omitBackground: true }, ico: { omitBackground: true, type: "png" }, jpg: { quality: 88 } };

const wanted = process.argv.slice(2);
const tables = readdirSync("art")
  .filter((file) => file.endsWith(".mjs"))
  .filter((file) => wanted.length === 0 || wanted.includes(file.replace(".mjs", "")));

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? "/usr/bin/chromium" });
for (const file of tables) {
  const { folder, pictures, scales = forPhones, format = "png" } = await import(`../art/${file}`);
  mkdirSync(folder, { recursive: true });
  for (const [ending, deviceScaleFactor] of Object.entries(scales)) {
    const page = await browser.newPage({ deviceScaleFactor });
    for (const [name, svg] of Object.entries(pictures)) {
      await page.setContent(`<body style="margin: 0">${svg}</body>`);
      await page.locator("body > svg").screenshot({ path: `${folder}/${name}${ending}.${format}`, ...FORMATS[format] });
    }
    await page.close();
  }
  console.log(`${folder}: ${Object.keys(pictures).length} pictures`);
}
await browser.close();
