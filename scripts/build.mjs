// Makes one folder per platform for the host app: Hermes bytecode, with pictures where each system looks for them.
// `npm run build android` makes only that one.
import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, rmSync, statSync } from "node:fs";
import { join } from "node:path";

const all = [
  { platform: "android", bundle: "index.android.bundle", pictures: "res" }, // res/drawable-*
  { platform: "ios", bundle: "main.jsbundle", pictures: "." }, // assets/
];
const platforms = all.filter(({ platform }) => platform === (process.argv[2] ?? platform));

for (const { platform, bundle, pictures } of platforms) {
  const folder = join("dist", platform);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  const where = ["--bundle-output", join(folder, bundle), "--assets-dest", join(folder, pictures)];
  const how = ["--platform", platform, "--entry-file", "index.ts", "--dev", "false", "--bytecode"];
  execFileSync("expo", ["export:embed", ...how, ...where], {
    stdio: ["ignore", "inherit", "inherit"],
    env: { ...process.env, EXPO_OFFLINE: "1" },
  });
}

for (const { platform, bundle } of platforms) {
  const folder = join("dist", platform);
  const pictures = readdirSync(folder, { recursive: true }).filter((file) => /\.(png|jpe?g|gif|webp)$/.test(file));
  const megabytes = statSync(join(folder, bundle)).size / 1e6;
  console.log(`${folder}: ${bundle} ${megabytes.toFixed(2)} MB, ${pictures.length} pictures`);
}
