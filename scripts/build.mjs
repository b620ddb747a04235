// Makes one folder per platform for the host app: Hermes bytecode, with pictures where each system looks for them.
// `npm run build android` makes only that one. With `--plain`, the same JavaScript before it becomes bytecode goes to
// dist/plain, for `npm run shipped`.
import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, rmSync, statSync } from "node:fs";
import { join } from "node:path";

const all = [
  { platform: "android", bundle: "index.android.bundle", pictures: "res" }, // res/drawable-*
  { platform: "ios", bundle: "main.jsbundle", pictures: "." }, // assets/
];

function embed(platform, ...options) {
  execFileSync(
    "expo",
    ["export:embed", "--platform", platform, "--entry-file", "index.ts", "--dev", "false", ...options],
    {
      stdio: ["ignore", "inherit", "inherit"],
      env: { ...process.env, EXPO_OFFLINE: "1" },
    },
  );
}

if (process.argv[2] === "--plain") {
  mkdirSync("dist/plain", { recursive: true });
  for (const { platform } of all) embed(platform, "--minify", "false", "--bundle-output", `dist/plain/${platform}.js`);
  process.exit();
}

const platforms = all.filter(({ platform }) => platform === (process.argv[2] ?? platform));

for (const { platform, bundle, pictures } of platforms) {
  const folder = join("dist", platform);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  embed(platform, "--bytecode", "--bundle-output", join(folder, bundle), "--assets-dest", join(folder, pictures));
}

for (const { platform, bundle } of platforms) {
  const folder = join("dist", platform);
  const pictures = readdirSync(folder, { recursive: true }).filter((file) => /\.(png|jpe?g|gif|webp)$/.test(file));
  const megabytes = statSync(join(folder, bundle)).size / 1e6;
  console.log(`${folder}: ${bundle} ${megabytes.toFixed(2)} MB, ${pictures.length} pictures`);
}
