// Measures the built program. `npm run bench` runs everything, `npm run bench -- browser` the measures named so.
import { execFileSync } from "node:child_process";
import { readdirSync, readFileSync } from "node:fs";
import { gzipSync } from "node:zlib";

const kilobytes = (bytes) => `${(bytes / 1000).toFixed(0)} kB`;

/** Name → what it finds, as text. */
const measures = {
  "browser bundle": () => {
    const folder = "dist/web/_expo/static/js/web";
    const files = readdirSync(folder).map((file) => readFileSync(`${folder}/${file}`));
    const total = (sizeOf) => kilobytes(files.reduce((sum, file) => sum + sizeOf(file), 0));
    return `${total((file) => file.length)}, gzip ${total((file) => gzipSync(file).length)}`;
  },
  "android bytecode": () => kilobytes(readFileSync("dist/android/index.android.bundle").length),
};

const wanted = process.argv[2] ?? "";
for (const script of ["build", "build:web"])
  execFileSync("npm", ["run", script], { stdio: ["ignore", "ignore", "inherit"] });
for (const [name, measure] of Object.entries(measures)) {
  if (name.includes(wanted)) console.log(`${name.padEnd(40)} ${measure()}`);
}
